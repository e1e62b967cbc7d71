import { cardCalls } from '../calls/cards'
import { sessionCalls } from '../calls/session'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import { BUSINESS_PARTNER, MANAGEMENT, SHARED_PARTNER } from '../types/card'
import type { ShareOptions } from '../types/share'
import { ownCode } from './sharer'

const { personalInfo, clerk_apply_check_status } = service({
  personalInfo: sessionCalls.personalInfo,
  clerk_apply_check_status: cardCalls.clerk_apply_check_status,
})

const codeOf = async (userId?: string): Promise<string | null> => {
  if (!userId) return null
  const { success, data } = await personalInfo(userId)
  return success ? (data?.code ?? '') : null
}

const isOneOf = (roles: number[], role?: number) => role !== undefined && roles.includes(role)

const failed = (): null => {
  toast('分享失败,请稍后再试！')
  return null
}

/** The sharer's role in the enterprise. Lists of goods do not know it, so the platform is asked. */
const roleOf = async ({ isStaff, merchantCode }: ShareOptions): Promise<number | undefined> => {
  if (isStaff !== undefined || !merchantCode || !d.user) return isStaff
  const { success, data } = await clerk_apply_check_status(merchantCode, d.user.id)
  return success ? data : undefined
}

/**
 * The user code that a share is credited to: the sharer's own for the enterprise's people, else that of the
 * content's owner. Null, after a message, when a live room's owner cannot be found out.
 */
export const creditedCode = async (options: ShareOptions): Promise<string | null> => {
  const { type, data, userId, relationSelectStore } = options
  if (isOneOf([SHARED_PARTNER, BUSINESS_PARTNER, MANAGEMENT], await roleOf(options))) return ownCode()
  if (type !== 'pushLive' && type !== 'pullLive') return (await codeOf(userId)) ?? ownCode()
  if (relationSelectStore != null) return ownCode()
  return (await codeOf(data?.merchantUserId)) ?? failed()
}

/**
 * The user code that a link to goods carries: the sharer's own, except that internal commissions go to the
 * enterprise's owner when the sharer is none of its partners. Null, after a message, when it is not known.
 */
export const referrerCode = async ({
  activityType,
  isStaff,
  userId,
}: Pick<ShareOptions, 'activityType' | 'isStaff' | 'userId'>): Promise<string | null> => {
  if (activityType !== 'inreward') return ownCode()
  if (isOneOf([SHARED_PARTNER, BUSINESS_PARTNER], isStaff)) return ownCode() || failed()
  return (await codeOf(userId)) || failed()
}
