import { MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import type { MemberCardRecord } from '../../core/types/member'

export interface MemberCardTheme {
  color: string
  titleBarColor: string
  growthValueText: string
  /** The two ends of the card's gradient. */
  ground: [string, string]
}

export const memberCardThemes: Record<string, MemberCardTheme | undefined> = {
  blue: {
    color: '#ffffff',
    titleBarColor: '#fff',
    growthValueText: '#FFFFFF60',
    ground: ['#4F8BFF', '#1F4FD8'],
  },
  blackGold: {
    color: '#EDDBB9',
    titleBarColor: '#fff',
    growthValueText: '#EDDBB960',
    ground: ['#4A443B', '#1D1B18'],
  },
  lavender: {
    color: '#ffffff',
    titleBarColor: '#fff',
    growthValueText: '#FFFFFF60',
    ground: ['#9C86F0', '#6247C9'],
  },
  golden: {
    color: '#333333',
    titleBarColor: '#37424D',
    growthValueText: '#33333360',
    ground: ['#F8E7BF', '#DDB876'],
  },
  black: {
    color: '#ffffff',
    titleBarColor: '#fff',
    growthValueText: '#FFFFFF60',
    ground: ['#4B505A', '#1B1D22'],
  },
}

const PLAIN: MemberCardTheme = {
  color: '#ffffff',
  titleBarColor: '#fff',
  growthValueText: '#ffffff',
  ground: ['#66707F', '#37424D'],
}

export const themeOf = ({ remarks }: MemberCardRecord): MemberCardTheme => memberCardThemes[remarks] ?? PLAIN

/** How far a member has come in his level. At the highest one there is no `next`. */
export interface Growth {
  percent: number
  next?: { level: number; missing: number }
}

export const growthOf = ({
  vipLevelInfo: level,
  nextVipLevelInfo: next,
  growthValue,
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
