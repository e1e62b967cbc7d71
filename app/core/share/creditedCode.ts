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

/** Not of the enterprise. */
const STRANGER = -1

const failed = (): null => {
  toast('分享失败，请稍后再试！')
  return null
}

const isLive = (type?: string) => type === 'pushLive' || type === 'pullLive'

/**
 * The sharer's role in the enterprise. Lists of goods do not know it, so the platform is asked where partners earn.
 * Undefined when it does not answer.
 */
const roleOf = async (
  options: Pick<ShareOptions, 'isStaff' | 'merchantCode' | 'activityType'> & { type?: string },
): Promise<number | undefined> => {
  const { isStaff = STRANGER, merchantCode, activityType, type } = options
  const isPaid = activityType === 'inreward' || isLive(type)
  if (options.isStaff !== undefined || !isPaid || !merchantCode || !d.user) return isStaff
  const { success, data } = await clerk_apply_check_status(merchantCode, d.user.id)
  return success ? data : undefined
}

/**
 * The user code that a share is credited to: the sharer's own for the enterprise's people, else that of the
 * content's owner. Null, after a message, when a live room's owner cannot be found out.
 */
export const creditedCode = async (options: ShareOptions): Promise<string | null> => {
  const { type, data, userId, relationSelectStore } = options
  const role = await roleOf(options)
  // The platform pays nobody for the code of a stranger, but a partner would lose her commission to the owner's.
  if (role === undefined || isOneOf([SHARED_PARTNER, BUSINESS_PARTNER, MANAGEMENT], role)) return ownCode()
  if (!isLive(type)) return (await codeOf(userId)) ?? ownCode()
  if (relationSelectStore != null) return ownCode()
  return (await codeOf(data?.merchantUserId)) ?? failed()
}

/**
 * The user code that a link to goods carries: the sharer's own, except that internal commissions go to the
 * enterprise's owner when the sharer is none of its partners. Null, after a message, when it is not known.
 */
export const referrerCode = async (
  goods: Pick<ShareOptions, 'activityType' | 'isStaff' | 'userId' | 'merchantCode'>,
): Promise<string | null> => {
  if (goods.activityType !== 'inreward') return ownCode()
  const role = await roleOf(goods)
  if (role === undefined || isOneOf([SHARED_PARTNER, BUSINESS_PARTNER], role)) return ownCode() || failed()
  return (await codeOf(goods.userId)) || failed()
}
