import { BUSINESS_PARTNER, type ClerkRole, MANAGEMENT, SHARED_PARTNER } from '../../core/types/card'
import type { GoodsEvent } from '../../core/types/goods'
import { fen2yuan } from '../../core/utils/money'
import { playSkus } from '../skuMap'
import { commissions } from '../skuSelection'

type Role = ClerkRole | -1

/** An amount in yuan, or from the lowest to the highest. */
const range = (least: number, most: number): string =>
  least < most ? `${fen2yuan(least, true)}-${fen2yuan(most, true)}` : fen2yuan(least, true)

export interface CommissionTexts {
  /** Commissions of the shared partner, and of the business partner above him. */
  bonus: string
  managerBonus?: string
  /** What the viewer earns by selling himself. */
  own?: string
  /** What a business partner earns when those below him sell. */
  below?: string
}

export const commissionTexts = (role: ClerkRole, event: GoodsEvent): CommissionTexts => {
  const { minBonus, maxBonus, minManagerBonus, maxManagerBonus } = commissions(event)
  const bonus = range(minBonus, maxBonus)
  if (role === SHARED_PARTNER) return { bonus }
  const managerBonus = range(minManagerBonus, maxManagerBonus)
  if (role === MANAGEMENT) return { bonus, managerBonus, own: bonus }
  const earnsBoth = minBonus > 0 && minManagerBonus > 0
  return { bonus, managerBonus, own: earnsBoth ? `${bonus} + ¥ ${managerBonus}` : bonus, below: managerBonus }
}

/** The most that somebody can earn by sharing the goods, in fen. */
export const shareReward = (event: GoodsEvent, role: Role): number => {
  if (event.typeCode !== 'inreward') return 0
  const most = (field: 'bonus' | 'managerBonus') =>
    Math.max(0, ...playSkus(event).map(sku => sku[field] ?? 0))
  if (role === SHARED_PARTNER) return most('bonus')
  const managerBonus = role === BUSINESS_PARTNER ? most('managerBonus') : 0
  return managerBonus && managerBonus + most('bonus')
}
