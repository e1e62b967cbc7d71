import type { GoodsCoupon } from '../../app/core/types/coupon'
import type { GoodsEvent, PlaySku } from '../../app/core/types/goods'
import { plainKey } from '../../app/product/skuMap'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { goodsStore, type StoredGoods } from '../goods/store'
import { earnings } from './pricing'

/** Somebody takes part in an offer, and may have got a discount for it. */
export interface Share {
  userId: string
  eventCode: string
  coupon?: GoodsCoupon
  /** What each SKU then came down by. */
  discounts: Pick<PlaySku, 'skuProperties' | 'discountPrice'>[]
  isUsed: boolean
  createdTime?: number
}

export const shares = piece(() => [] as Share[])

/** Lets a person take part in an offer after sharing it; each offer once. */
export const attend = (world: World, userId: string, goods: StoredGoods): Share => {
  const all = shares(world)
  if (all.some(share => share.userId === userId && share.eventCode === goods.code)) {
    refuse('您已参与过该商品', 'duplicate_error')
  }
  const value = Math.max(0, ...goods.playSkus.map(({ discountPrice }) => discountPrice))
  const coupon: GoodsCoupon = {
    id: `${goods.code}-${userId}`,
    name: '分享优惠',
    value,
    operation: 'add_and_multiply',
  }
  const share = {
    userId,
    eventCode: goods.code,
    coupon: value ? coupon : undefined,
    discounts: goods.playSkus.map(({ skuProperties, discountPrice }) => ({ skuProperties, discountPrice })),
    isUsed: false,
    createdTime: world.now(),
  }
  all.push(share)
  goods.attendNum += 1
  return share
}

const unusedShares = (world: World, userId: string, eventCode: string) =>
  shares(world).filter(share => !share.isUsed && share.userId === userId && share.eventCode === eventCode)

/** The discounts that a person can use on a SKU of an offer. None takes off more than its shop earns. */
export const shareCoupons = (
  world: World,
  userId: string,
  event: GoodsEvent,
  skuProperties: string,
  commission: number,
): GoodsCoupon[] =>
  unusedShares(world, userId, event.code).flatMap(({ coupon, discounts }) => {
    const sku = discounts.find(one => plainKey(one.skuProperties) === plainKey(skuProperties))
    const value = Math.min(sku?.discountPrice ?? 0, earnings(event, skuProperties, commission))
    return coupon && value ? [{ ...coupon, value }] : []
  })

/** The discounts that a person has for a product, whoever offers it. */
export const productCoupons = (world: World, userId: string, productCode: string): GoodsCoupon[] =>
  [...goodsStore(world).events.values()]
    .filter(goods => goods.productCode === productCode)
    .flatMap(({ code }) => unusedShares(world, userId, code))
    .flatMap(({ coupon }) => coupon ?? [])

export const markShares = (world: World, coupons: GoodsCoupon[], isUsed: boolean): void => {
  const ids = new Set(coupons.map(({ id }) => id))
  for (const share of shares(world)) if (share.coupon && ids.has(share.coupon.id)) share.isUsed = isUsed
}
