import { sessionCalls } from '../calls/session'
import { service } from '../service'
import { toast } from '../toast'
import { MANAGEMENT, SHARED_PARTNER } from '../types/card'
import type { ShareOptions } from '../types/share'
import { ownCode } from './sharer'

const { personalInfo } = service({ personalInfo: sessionCalls.personalInfo })

const codeOf = async (userId = ''): Promise<string | null> => {
  const { success, data } = await personalInfo(userId)
  return success ? (data?.code ?? '') : null
}

export const isOfStaff = (role?: number): boolean =>
  role !== undefined && role >= SHARED_PARTNER && role <= MANAGEMENT

/**
 * The user code that a share is credited to: the sharer's own for the enterprise's people, else that of the
 * content's owner. Null, after a message, when a live room's owner cannot be found out.
 */
export const creditedCode = async (options: ShareOptions): Promise<string | null> => {
  const { type, data, userId, isStaff, relationSelectStore } = options
  if (isOfStaff(isStaff)) return ownCode()
  if (type !== 'pushLive' && type !== 'pullLive') return (await codeOf(userId)) ?? ownCode()
  if (relationSelectStore != null) return ownCode()
  const code = await codeOf(data?.merchantUserId)
  if (code === null) toast('分享失败,请稍后再试！')
  return code
}
