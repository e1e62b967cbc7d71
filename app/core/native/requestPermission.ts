import { allowed } from '../permissionPrompt'
import { hostModule } from './hostModule'

/** The host application deals with a missing permission itself: it asks for it, or leads the user to it. */
export const RequestPermission = hostModule('RequestPermission', {
  checkContactsPermissions: (): void => void allowed(['contacts'], { brief: true }),
})
