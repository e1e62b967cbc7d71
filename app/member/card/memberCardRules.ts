import { MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import type { MemberCardRecord } from '../../core/types/member'
import { type MemberCardTheme, memberCardThemes, plainCardColors } from './memberCardThemes'

export const themeOf = ({ remarks }: MemberCardRecord): MemberCardTheme =>
  memberCardThemes[remarks] ?? plainCardColors

/** How far a member has come in his level. At the highest one there is no `next`. */
export interface Growth {
  percent: number
  next?: { level: number; missing: number }
}

export const growthOf = ({
  vipLevelInfo: level,
  nextVipLevelInfo: next,
  growthValue = 0,
}: MemberCardRecord): Growth | null => {
  if (!level || !next?.serialNum) return null
  if (next.serialNum === level.serialNum) return { percent: 100 }
  const span = level.finalVal - level.initVal
  const percent = span > 0 ? Math.floor(((growthValue - level.initVal) * 100) / span) : 100
  return {
    percent: Math.min(100, Math.max(0, percent)),
    next: { level: next.serialNum, missing: next.initVal - growthValue },
  }
}

/** Why a card's enterprise cannot be used; "" when it can. */
export const enterpriseRefusal = ({ storeStatus, storeHidden }: MemberCardRecord): string => {
  if (storeStatus === MERCHANT_STATUS_PSAA) return storeHidden === 0 ? '' : '企业已被下架'
  return storeStatus === MERCHANT_STATUS_PASTDUE ? '企业已过期' : '企业状态异常'
}
