import { isProductionDomain } from '../../core/config'
import { IM_FAILURE, imLoginFailure, loginIm, NO_ACCOUNT } from '../../core/im'
import { loadSessions, restoreSessions } from '../../core/messenger/sessions'
import { d } from '../../core/state'
import { toast } from '../../core/toast'

/**
 * Shows the saved sessions, signs in to the messaging service and loads the present ones. Resolves to whether
 * that worked.
 */
export const connectAndLoad = async (options?: { rebuild: boolean }): Promise<boolean> => {
  await restoreSessions()
  if ((await loginIm()) !== IM_FAILURE) return loadSessions(options)
  // To try again would not help, and the user has been told.
  if (imLoginFailure() === NO_ACCOUNT) return false
  const isFull = !isProductionDomain && imLoginFailure() === 'user.auth.error'
  if (d.user) toast(isFull ? '测试服IM账号已达上限，无法使用' : '重新连接失败，请稍后刷新重试')
  return false
}
