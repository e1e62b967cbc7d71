import { permissions } from '../../core/native/permissions'
import { RequestPermission } from '../../core/native/requestPermission'

/** Whether a scanner may use the camera. After a refusal the user is shown the way to the settings. */
export const askForCamera = async (): Promise<boolean> => {
  const refused = await permissions.ask(['camera'])
  if (refused.length) RequestPermission.checkCameraPermissions()
  return !refused.length
}
