import { toast } from '../toast'
import type { NotificationState } from './types'

/** A page cannot open the browser's settings; it can only ask, and only once. */
export const notificationState: NotificationState = {
  isAllowed: async () => globalThis.Notification?.permission === 'granted',
  async change() {
    if (globalThis.Notification?.permission === 'default') await Notification.requestPermission()
    else toast('请在浏览器的网站设置中更改通知权限')
  },
}
