import { w1 } from '../../../component/screenScale'
import type { GoodsEvent } from '../../../core/types/goods'
import { fen2yuan } from '../../../core/utils/money'

/** An amount in yuan as a text, or the number 0 for none. */
type Amount = string | 0

export interface Bonus {
  orgiolBonus: Amount
  orgiolManageBonus: Amount
  stringBonus: Amount
  stringManageBonus: Amount
  hasBonusPrice: Amount
}

type Offer = Pick<GoodsEvent, 'typeCode' | 'inRewardEventProduct'>

const yuan = (fen: number): Amount => (fen ? fen2yuan(fen) : 0)

/** The lowest commissions of an offer, as a partner of this role reads them. */
export const hasBonus = ({ goodsData, role = 0 }: { goodsData: Offer; role?: number }): Bonus => {
  const skus = (goodsData.typeCode === 'inreward' && goodsData.inRewardEventProduct) || []
  const groups = [...new Map(skus.map(sku => [sku.skuProperties, sku])).values()]
  const paying = groups.filter(group => group.bonus)
  const counted = paying.length ? paying : groups
  const lowest = (field: 'bonus' | 'managerBonus') =>
    yuan(counted.length ? Math.min(...counted.map(group => group[field] ?? 0)) : 0)
  const [partner, manager] = [lowest('bonus'), lowest('managerBonus')]
  return {
    orgiolBonus: partner,
    orgiolManageBonus: manager,
    stringBonus: role === 1 && partner && manager ? `${partner} + ${manager}` : partner,
    stringManageBonus: role === 1 || (role === 2 && partner) ? manager : 0,
    hasBonusPrice: manager || partner,
  }
}

const COMMISSION_HEIGHTS = [14, 56, 42]

/** The height of an offer's tile. `showsBonus` is false for viewers who see no commissions. */
export const itemHeight = (goodsData: Offer, role?: number, showsBonus = true): number =>
  w1((showsBonus && hasBonus({ goodsData, role }).hasBonusPrice ? COMMISSION_HEIGHTS[role ?? 1] : 0) + 212) +
  32
