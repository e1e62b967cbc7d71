import { GOODS_CATEGORY } from '../../app/core/types/category'
import { DELETED, EXPIRED, OFF_SHELF, ON_SHELF } from '../../app/core/types/source'
import { editCalls, type GoodsEditRequest } from '../../app/goods/publish/calls'
import { locksOf } from '../../app/goods/publish/rules/locks'
import { answers, type Received } from '../core/answers'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { requireStockRight } from '../goods/access'
import { requireSellable, setGoodsStatus, submitForReview } from '../goods/shelf'
import { findGoods, findSource, type StoredGoods, type StoredSource } from '../goods/store'
import {
  categoriesIn,
  deadlineIn,
  placeIn,
  requireInForce,
  templateIn,
  textsIn,
  writeOffDaysIn,
} from './fields'
import { priceChanged } from './priceChanged'
import { changeSourceSkus, unseenChanges } from './skuLog'
import { knownSkusIn, offerSkusIn, penaltyIn, type ReceivedSku, stockIn, weightIn } from './skus'
import { changeSourceTerms } from './sourceTerms'

type Offer = Pick<StoredGoods, 'onshelfSkus' | 'playSkus'>

const requireLocksKept = (world: World, goods: StoredGoods, source: StoredSource, next: Offer) => {
  const { isEditable, hasCommissionLock } = locksOf({
    ...source,
    isOwn: source.storeCode === goods.storeCode,
    isBranchStore: findEnterprise(world, goods.storeCode).merchantType === 'branchStore',
    play: goods.typeCode,
  })
  const differs = (read: (offer: Offer) => unknown[]) => String(read(goods)) !== String(read(next))
  const hasNewPrice = differs(({ onshelfSkus }) => onshelfSkus.map(sku => sku.price))
  const hasNewBonus = differs(({ playSkus }) => playSkus.map(sku => [sku.bonus ?? 0, sku.managerBonus ?? 0]))
  if (hasCommissionLock && (hasNewPrice || hasNewBonus)) refuse('总店已锁定分佣金额和零售价', 'sku.locked')
  if (!isEditable && hasNewPrice) refuse('零售价已经被厂家锁定，不可更改', 'sku.locked')
}

/** Takes what an enterprise's own goods say about their source. All is checked before anything is changed. */
const editSource = (
  world: World,
  source: StoredSource,
  request: Received<GoodsEditRequest>,
  sent: ReceivedSku[],
) => {
  const returnAble = request.returnAble === '0' ? 0 : 1
  const template = templateIn(world, source.storeCode, source.logistictempCode ?? '')
  const autoFinishTime = request.autoFinishTime
    ? writeOffDaysIn(request.autoFinishTime)
    : source.autoFinishTime
  const stocks = sent.map(sku => ({ stock: stockIn(sku.stock) }))
  const figures = sent.map(sku => ({
    ...(sku.weight !== undefined && { weight: weightIn(sku.weight, template) }),
    ...(source.typeCode === 'deposit' && { damagePrice: penaltyIn(sku, returnAble) }),
  }))
  changeSourceTerms(world, source, { returnAble, autoFinishTime }, figures)
  changeSourceSkus(world, source, stocks)
}

/** Ended goods come back with their new deadline, but not past a review that they had failed. */
const renew = (world: World, goods: StoredGoods) => {
  goods.isTimeoutReaded = 0
  if (goods.currentAuditEventSub) submitForReview(world, goods)
  else setGoodsStatus(world, goods, goods.draft ? OFF_SHELF : ON_SHELF)
}

export const editEndpoints = answers(editCalls, {
  updateProductInfo(request, { world, user }) {
    const goods = findGoods(world, request.eventCode)
    const { storeCode, productCode } = goods
    requireRight(world, user, storeCode, 'goods')
    if (goods.status === DELETED) refuse('商品不存在', 'event.unknown')
    if (!goods.draft) requireInForce(world, storeCode)
    requireSellable(world, storeCode, productCode)

    const source = findSource(world, productCode)
    const isOwn = source.storeCode === storeCode
    // Goods end with their source at the latest. Where nobody else sells from it, it lasts as long as they do.
    const movesSource = isOwn && source.sourceType === 'self_sell'
    const lastEnd = movesSource ? Number.POSITIVE_INFINITY : source.endTime
    const sent = knownSkusIn(source, request.skus)
    const fields = {
      ...textsIn(request),
      ...placeIn(request),
      ...offerSkusIn(source.skus, sent, goods.typeCode, !isOwn),
      categoryCodes: categoriesIn(world, storeCode, GOODS_CATEGORY, request.categoryCodes),
      endTime:
        request.endTime || goods.status === EXPIRED
          ? Math.min(deadlineIn(world, request.endTime), lastEnd)
          : goods.endTime,
    }
    requireLocksKept(world, goods, source, fields)
    if (isOwn) editSource(world, source, request, sent)
    else if (source.returnAble) goods.returnAble = request.returnAble === '0' ? 0 : undefined
    if (movesSource) source.endTime = Math.max(source.endTime, fields.endTime)
    const prices = () => String(goods.onshelfSkus.map(sku => sku.price))
    const formerPrices = prices()
    Object.assign(goods, fields, { modifiedTime: world.now() })
    // It says why the goods left the shelf, and an edit that leaves the reason is refused.
    if (goods.memo) goods.memo = '点“更多”可重新上架'
    if (goods.status === EXPIRED) renew(world, goods)
    if (prices() !== formerPrices) priceChanged(world, goods, user)
    return null
  },

  updateLogisticTemp({ productCode, logistictempCode, skus }, { world, user }) {
    const source = findSource(world, productCode)
    requireStockRight(world, user, source.storeCode)
    if (source.typeCode !== 'logistics') refuse('只有物流商品可以设置运费模板')
    const template = templateIn(world, source.storeCode, logistictempCode)
    const sent = knownSkusIn(source, skus)
    const stocks = sent.map(sku => ({ stock: stockIn(sku.stock) }))
    const weights = sent.map(sku => ({ weight: weightIn(sku.weight, template) }))
    changeSourceTerms(world, source, { logistictempCode: template?.code }, weights)
    changeSourceSkus(world, source, stocks)
    return null
  },

  getSkulogOnshelfList({ storeCode, productCode }, { world, user }) {
    requireRight(world, user, storeCode, 'goods')
    return unseenChanges(world, storeCode, productCode)
  },
})
