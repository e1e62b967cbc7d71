import type { State } from '../../core/store'
import type { GoodsCoupon, MemberSaving } from '../../core/types/coupon'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import type { Freight } from '../../core/utils/freight'
import { yuan2fen } from '../../core/utils/money'
import { isFlagSet } from '../../core/utils/values'
import { buyNowTotal } from '../buyNowTotal'
import { freightRefusal, productFreight } from '../productFreight'
import { selectionIn, sharesIn } from '../productState'
import { selectedSku } from '../skuSelection'
import { shareDiscount, type Total } from '../total'

export const memberKey = (event: GoodsEvent, { selectPropertiesStr }: SkuSelection): string =>
  event.onshelfCode + selectPropertiesStr

/** Whether the buyer's membership counts for the goods. */
export const isMemberOffer = ({ isVipStore, currentUserIsEventStoreVip, allowCoupon }: GoodsEvent): boolean =>
  isFlagSet(isVipStore) && isFlagSet(currentUserIsEventStoreVip) && allowCoupon !== 0

/** Every amount of an order that is being prepared, in fen. */
export interface OrderFigures extends Total {
  goods: number
  /** The province of the address; "" while there is none. */
  provinceCode: string
  freight: Freight
  /** Why the goods cannot be sent; "" when they can. */
  freightRefusal: string
  shares: GoodsCoupon[]
  shareDiscount: number
  member: MemberSaving | null
  couponDiscount: number
  usesBalance: boolean
}

/** Computes the order of the checkout with this key from the store; null while nothing is chosen. */
export const orderFigures = (state: State, event: GoodsEvent, checkout: string): OrderFigures | null => {
  const selection = selectionIn(state, event)
  if (!selection || !event.product) return null
  const shares = sharesIn(state, event) ?? []
  const goods = (selectedSku(event, selection)?.price ?? 0) * selection.buyNum
  const member: MemberSaving | null = isMemberOffer(event)
    ? (state.CouponCountReducer[memberKey(event, selection)] ?? null)
    : null
  const { provinceCode = '' } = state.LogisticsReducer[checkout] ?? {}
  const answer = state.LogisticsReducerTemple[checkout]
  const freight = productFreight(event, selection, provinceCode, answer)
  const usesBalance = state.UseBalanceReducer[event.code] === true
  const coupons = yuan2fen(member?.couponPriceYuan)
  const balance = usesBalance ? member?.allowDeductionBalance : 0
  return {
    ...buyNowTotal({ event, selection, shares, coupons, freight: freight.price, balance }),
    goods,
    provinceCode,
    freight,
    freightRefusal: freightRefusal(freight, answer),
    shares,
    shareDiscount: shareDiscount(shares, selection.buyNum, goods),
    member,
    couponDiscount: coupons,
    usesBalance,
  }
}

/** What is left to pay; null while there is an address to which the freight is not known. */
export const shownTotal = ({ provinceCode, freightRefusal, payPrice }: OrderFigures): number | null =>
  provinceCode && freightRefusal ? null : payPrice
