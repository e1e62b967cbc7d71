import { emitHostEvent } from './hostEvents'
import { hostModule } from './hostModule'
import { notificationState } from './notificationState'

const report = () =>
  notificationState.isAllowed().then(
    isAllowed => isAllowed !== undefined && emitHostEvent('SystemMsgStatusReturn', String(isAllowed)),
    error => console.warn(`the notification state could not be read: ${error}`),
  )

/** The answer comes later, as the host event `SystemMsgStatusReturn`. */
export const NotificationsUtilsModule = hostModule('NotificationsUtilsModule', {
  NativeMethod: (_method: 'getNotification', _text: string): void => void report(),
})

export const OpenSettings = hostModule('OpenSettings', {
  openMsgSettings: (callback: () => void): void =>
    void notificationState.change().then(report, report).then(callback),
})
