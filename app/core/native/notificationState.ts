import { applicationId } from 'expo-application'
import { ActivityAction, startActivityAsync } from 'expo-intent-launcher'
import { getPermissionsAsync } from 'expo-notifications'
import type { NotificationState } from './types'

export const notificationState: NotificationState = {
  isAllowed: async () => (await getPermissionsAsync()).granted,
  async change() {
    const extra = { 'android.provider.extra.APP_PACKAGE': applicationId }
    await startActivityAsync(ActivityAction.APP_NOTIFICATION_SETTINGS, { extra })
  },
}
