interface Card {
  merchantCode?: string
  merchantStatus?: number | string | null
  status?: number | string | null
}

export interface Usability {
  accept: boolean
  /** Why the card may not be used; "" when it may. */
  discript: string
}

/** Refusals by the status of the card's enterprise. */
const OF_ENTERPRISE: Record<string, string> = {
  '-1': '名片所属企业待支付',
  '0': '名片所属企业已失效',
  '2': '名片所属企业审核中',
  '3': '名片所属企业已过期',
  '4': '名片所属企业被拒绝',
}
const OF_CARD: Record<string, string> = { '0': '名片已失效', '2': '名片待审核' }

const reason = (card?: Card | null): string => {
  if (!card) return '名片数据错误'
  if (card.merchantCode === 'temporary') return '临时名片'
  return OF_ENTERPRISE[String(card.merchantStatus)] ?? OF_CARD[String(card.status)] ?? ''
}

/** Whether a card may be shared and used. */
export const clerkStatus = (card?: Card | null): Usability => {
  const discript = reason(card)
  return { accept: !discript, discript }
}
