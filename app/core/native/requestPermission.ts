import { allowed, explainRefusal } from '../permissionPrompt'
import { hostModule } from './hostModule'
import { permissions } from './permissions'

/** The host application deals with a missing permission itself: it asks for it, or leads the user to it. */
export const RequestPermission = hostModule('RequestPermission', {
  /** Called after the user has refused the camera. */
  checkCameraPermissions: (): void => explainRefusal('camera', { brief: true }),
  checkContactsPermissions: (): void => void allowed(['contacts'], { brief: true }),
  checkContactsPermissionsIsAllow: (): void => void permissions.ask(['contacts']),
  /** The client asks for the permission when it looks for the position, so nothing is left to do. */
  checkLocationPermissions: (): void => {},
  checkAllPermissions: (): void => void permissions.ask(['camera', 'microphone', 'album', 'contacts']),
})
