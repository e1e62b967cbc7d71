import { isProductionDomain } from '../../core/config'
import { IM_FAILURE, imLoginFailure, loginIm, NO_ACCOUNT } from '../../core/im'
import { loadSessions, restoreSessions } from '../../core/messenger/sessions'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { toast } from '../../core/toast'

const FAILED = '重新连接失败，请稍后刷新重试'

/**
 * Shows the saved sessions, signs in to the messaging service and loads the present ones. Resolves to whether
 * that worked; the user is told if it did not.
 */
export const connectAndLoad = async (options?: { rebuild: boolean }): Promise<boolean> => {
  await restoreSessions()
  if ((await loginIm()) !== IM_FAILURE) {
    const session = sessionNumber()
    const isLoaded = await loadSessions(options)
    if (!isLoaded && d.user && isCurrent(session)) toast(FAILED)
    return isLoaded
  }
  // To try again would not help, and the user has been told.
  if (imLoginFailure() === NO_ACCOUNT) return false
  const isFull = !isProductionDomain && imLoginFailure() === 'user.auth.error'
  if (d.user) toast(isFull ? '测试服IM账号已达上限，无法使用' : FAILED)
  return false
}
