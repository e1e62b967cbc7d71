import { hostModule } from './hostModule'
import { permissions } from './permissions'

/** `openMsgSettings` of the same module stands in `notifications.ts`, so that a start does not load what that needs. */
export const OpenSettings = hostModule('OpenSettings', {
  /** Despite its name it opens the app's own page in the phone's settings. */
  openNetworkSettings: (_callback: () => void): void => permissions.openSettings(),
})
