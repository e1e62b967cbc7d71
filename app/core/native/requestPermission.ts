import { allowed, explainRefusal } from '../permissionPrompt'
import { hostModule } from './hostModule'

/** The host application deals with a missing permission itself: it asks for it, or leads the user to it. */
export const RequestPermission = hostModule('RequestPermission', {
  /** Called after the user has refused the camera. */
  checkCameraPermissions: (): void => explainRefusal('camera', { brief: true }),
  checkContactsPermissions: (): void => void allowed(['contacts'], { brief: true }),
})
