import { BUSINESS_PARTNER, SHARED_PARTNER } from '../types/card'
import type { GoodsEvent, PlaySku } from '../types/goods'
import { fen2yuan } from '../utils/money'

interface Earning {
  label: string
  /** Yuan; of a business partner two amounts. */
  amount: string
}

/** The two commissions that a sale brings: a shared partner gets one, a business partner may get both. */
const commission = ({ bonus, managerBonus }: PlaySku, role: number): string => {
  if (!bonus || (role !== SHARED_PARTNER && role !== BUSINESS_PARTNER)) return ''
  const own = fen2yuan(bonus)
  return role === BUSINESS_PARTNER && managerBonus ? `${own} + ${fen2yuan(managerBonus)}` : own
}

/**
 * What sharing goods brings to the sharer, and to the buyer whom it leads here: the amounts of the first SKU.
 * Only partners of the enterprise hear of its internal commissions.
 */
export const shareEarnings = (event: GoodsEvent, isPartner = false, role = SHARED_PARTNER): Earning[] => {
  const [rebate] = event.rebateEventProducts ?? []
  const [reward] = event.inRewardEventProduct ?? []
  const [original] = event.originalEventProducts ?? []
  const saved = (sku?: PlaySku) => Math.floor((sku?.discountPrice ?? 0) / 100)
  const earnings = {
    universalRebate: [
      { label: '分享成交赚佣', amount: rebate?.bonus ? fen2yuan(rebate.bonus) : '' },
      { label: '分享优惠', amount: String(saved(rebate) || '') },
    ],
    inreward: [{ label: '分享成交提成', amount: isPartner && reward ? commission(reward, role) : '' }],
    original: [{ label: '分享优惠', amount: String(saved(original) || '') }],
  }
  const all: Earning[] = earnings[event.typeCode as keyof typeof earnings] ?? []
  return all.filter(({ amount }) => amount)
}
