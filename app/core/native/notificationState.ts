import { applicationId } from 'expo-application'
import { ActivityAction, startActivityAsync } from 'expo-intent-launcher'
import { PermissionsAndroid, Platform } from 'react-native'
import type { NotificationState } from './types'

/** As an API level. Before it only the host application can tell that the user has turned them off. */
const ANDROID_13 = 33

export const notificationState: NotificationState = {
  isAllowed: async () =>
    Number(Platform.Version) < ANDROID_13
      ? undefined
      : PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS),
  async change() {
    const extra = { 'android.provider.extra.APP_PACKAGE': applicationId }
    await startActivityAsync(ActivityAction.APP_NOTIFICATION_SETTINGS, { extra })
  },
}
