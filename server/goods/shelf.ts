import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import type { PlayType } from '../../app/core/types/goods'
import {
  DELETED,
  EXPIRED,
  IN_REVIEW,
  OFF_SHELF,
  ON_SHELF,
  type ShelfStatus,
  TAKEN_DOWN,
} from '../../app/core/types/source'
import { shelfCalls } from '../../app/goods/calls'
import { openAgency } from '../agency/store'
import { answers, type Handler } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { requireRight } from '../enterprises/roles'
import { requirePublic } from '../publishing/fields'
import { markChangesSeen } from '../publishing/skuLog'
import { requireSelfSelling } from './access'
import { pushCounters } from './pushCounters'
import { findGoods, findSource, goodsStore, type StoredGoods, type StoredSource } from './store'
import { tellPartners } from './tellPartners'

const REVIEW_TIME = 60_000

export const setGoodsStatus = (world: World, goods: StoredGoods, status: ShelfStatus): void => {
  goods.status = status
  goods.modifiedTime = world.now()
  pushCounters(world, goods.storeCode)
}

const passReview = (world: World, goods: StoredGoods) => {
  goods.currentAuditEventSub = undefined
  setGoodsStatus(world, goods, ON_SHELF)
}

/** Puts goods into review, which they pass by themselves after a minute. */
export const submitForReview = (world: World, goods: StoredGoods): void => {
  setGoodsStatus(world, goods, IN_REVIEW)
  world.after(REVIEW_TIME, () => goods.status === IN_REVIEW && passReview(world, goods), 'goodsReview')
}

/** Refuses an enterprise that may not offer this source now. */
export const requireSellable = (world: World, storeCode: string, productCode: string): void => {
  const source = findSource(world, productCode)
  if (source.status === EXPIRED) refuse('该商品的货源已过期', 'product.expired')
  if (source.status !== ON_SHELF) refuse('该商品的货源已下架', 'product.off')
  if (source.storeCode === storeCode) return requireSelfSelling(world, storeCode)
  if (openAgency(world, storeCode, productCode)?.status !== AGENCY_ACCEPTED)
    refuse('未获得该货源的代理权', 'agency.missing')
}

/** Whether an agent would keep nothing of some SKU, after the factory price, commissions and discount. */
export const earnsNothing = (goods: StoredGoods, source: StoredSource): boolean =>
  goods.storeCode !== source.storeCode &&
  goods.onshelfSkus.some(({ price }, i) => {
    const { discountPrice = 0, bonus = 0, managerBonus = 0 } = goods.playSkus[i]
    return price <= source.skus[i].price + discountPrice + bonus + managerBonus
  })

const managedGoods = ({ world, user }: Context, code?: string): StoredGoods => {
  const goods = findGoods(world, code)
  requireRight(world, user, goods.storeCode, 'goods')
  return goods.status === DELETED ? refuse('商品不存在', 'event.unknown') : goods
}

/** Answers the message for the seller. */
const putOn = (world: World, goods: StoredGoods): string => {
  requireSellable(world, goods.storeCode, goods.productCode)
  if (earnsNothing(goods, findSource(world, goods.productCode))) refuse('收益必须大于0，请先修改价格')
  goods.draft = 0
  goods.memo = undefined
  if (goods.status === TAKEN_DOWN) {
    submitForReview(world, goods)
    return '已提交审核，通过后自动上架'
  }
  setGoodsStatus(world, goods, ON_SHELF)
  return '上架成功'
}

const takeOff = (world: World, goods: StoredGoods): string => {
  // Goods that were taken down stay so: off the shelf they could go back on without a review.
  if (goods.status === ON_SHELF) setGoodsStatus(world, goods, OFF_SHELF)
  return '下架成功'
}

const cancelling =
  (play: PlayType): Handler =>
  ({ eventCode }, context) => {
    const goods = managedGoods(context, eventCode)
    if (goods.typeCode !== play) refuse('商品玩法不符', 'event.type.error')
    setGoodsStatus(context.world, goods, DELETED)
    return null
  }

export const shelfEndpoints = answers(shelfCalls, {
  eventUpdateStatus({ code, status }, context) {
    const goods = managedGoods(context, code)
    if (status !== '1' && status !== '2') refuse('状态不正确')
    if (goods.status === EXPIRED) refuse('商品已过期', 'pastDue')
    if (goods.status === IN_REVIEW) refuse('商品正在审核中', 'event.in.review')
    const isNew = status === '1' && goods.draft
    if (isNew) requirePublic(context.world, goods.storeCode)
    context.message = (status === '1' ? putOn : takeOff)(context.world, goods)
    if (isNew) tellPartners(context.world, goods, 'newEvent', context.user)
    return null
  },

  originalEventCancel: cancelling('original'),
  rebateEventCancel: cancelling('universalRebate'),
  inrewardEventCancel: cancelling('inreward'),
  rewardEventCancel: cancelling('reward'),
  discountEventCancel: cancelling('discount'),

  eventUpdateTimeOutReaded({ code }, context) {
    managedGoods(context, code).isTimeoutReaded = 1
    return null
  },

  setPriceChangedReaded({ onshelfCode, onshelfCodes }, context) {
    const all = [...goodsStore(context.world).events.values()]
    for (const code of listIn(onshelfCodes) ?? [onshelfCode])
      markChangesSeen(context.world, managedGoods(context, all.find(one => one.onshelfCode === code)?.code))
    return null
  },
})

export const shelfControls: Record<string, Control> = {
  /** {eventCode, status, reasonName}: 1 passes the goods, 4 takes them down. */
  goodsReview({ eventCode, status, reasonName = '不符合平台规范' }, world) {
    const goods = findGoods(world, eventCode)
    if (status === ON_SHELF) return passReview(world, goods)
    if (status !== TAKEN_DOWN) refuse('status is 1 or 4')
    goods.currentAuditEventSub = { reasonName, suggestion: '' }
    setGoodsStatus(world, goods, TAKEN_DOWN)
  },
}
