import { GOODS_CATEGORY } from '../../app/core/types/category'
import type { PlayType } from '../../app/core/types/goods'
import type { GoodsEventRequest } from '../../app/goods/publish/calls'
import { locksOf } from '../../app/goods/publish/rules/locks'
import type { Received } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { requireSellable } from '../goods/shelf'
import { findSource, type StoredSource } from '../goods/store'
import { tellPartners } from '../goods/tellPartners'
import { categoriesIn, deadlineIn, placeIn, templateIn, textsIn } from './fields'
import { addGoods, tellMissingTraffic } from './newGoods'
import { pickupIn } from './pickup'
import { changeSourceSkus } from './skuLog'
import { knownSkusIn, offerSkusIn, type ReceivedSku, stockIn, weightIn } from './skus'
import { changeSourceTerms } from './sourceTerms'

type Request = Received<GoodsEventRequest>

/** What the owner of a source has fixed for an enterprise that sells it under a play type. */
export const sellerLocks = (world: World, source: StoredSource, storeCode: string, play: PlayType) =>
  locksOf({
    ...source,
    isOwn: source.storeCode === storeCode,
    isBranchStore: findEnterprise(world, storeCode).merchantType === 'branchStore',
    play,
  })

/** Refuses another price than a fixed one, and puts fixed commissions in place of those that were sent. */
const underLocks = (source: StoredSource, sent: ReceivedSku[], hasCommissionLock: boolean): ReceivedSku[] =>
  source.skus.map(({ suggestedPrice, sharePartnerBonus, causePartnerBonus }, i) => {
    if ((source.isLockSku || hasCommissionLock) && Number(sent[i].price) !== suggestedPrice)
      refuse('零售价已经被厂家锁定，不可更改', 'sku.locked')
    return hasCommissionLock
      ? { ...sent[i], bonus: sharePartnerBonus, managerBonus: causePartnerBonus }
      : sent[i]
  })

/** The owner's form also sets the stock, and for delivered goods the template and the weights. */
const takeOwnFigures = (world: World, source: StoredSource, sent: ReceivedSku[], templateCode?: string) => {
  const stocks = sent.map(sku => ({ stock: stockIn(sku.stock) }))
  if (templateCode !== undefined) {
    const template = templateIn(world, source.storeCode, templateCode)
    const weights = sent.map(sku => ({ weight: weightIn(sku.weight, template) }))
    changeSourceTerms(world, source, { logistictempCode: template?.code }, weights)
  }
  changeSourceSkus(world, source, stocks)
}

/** Builds goods on a source that exists: the enterprise's own, or one whose agent it is. */
export const publishSource = (request: Request, context: Context, play: PlayType): { code: string } => {
  const { world } = context
  const { storeCode = '' } = request
  const source = findSource(world, request.productCode)
  requireSellable(world, storeCode, source.code)
  if (source.typeCode === 'estate') refuse('房地产项目请到PC端进行相关操作')

  const isOwn = source.storeCode === storeCode
  const isCollected = source.typeCode === 'logistics' && request.addressType === 'merchant'
  const addressType = isCollected ? 'merchant' : source.addressType
  const received = knownSkusIn(source, request.skus)
  const sent = isOwn
    ? received
    : underLocks(source, received, sellerLocks(world, source, storeCode, play).hasCommissionLock)
  const fields = {
    ...textsIn(request),
    ...offerSkusIn(source.skus, sent, play, !isOwn),
    ...(source.address && { address: source.address, lng: source.lng, lat: source.lat }),
    ...(addressType === 'merchant' && pickupIn(request)),
    ...placeIn(request),
    categoryCodes: categoriesIn(world, storeCode, GOODS_CATEGORY, request.categoryCodes),
    endTime: Math.min(deadlineIn(world, request.endTime), source.endTime),
  }
  const isDelivered = source.typeCode === 'logistics' && !isCollected
  if (isOwn) takeOwnFigures(world, source, sent, isDelivered ? request.logistictempCode : undefined)

  const goods = addGoods(world, {
    ...fields,
    typeCode: play,
    draft: request.draft === '1' ? 1 : 0,
    addressType,
    storeCode,
    productCode: source.code,
  })
  tellPartners(world, goods, 'newEvent', context.user)
  tellMissingTraffic(context, goods)
  return { code: goods.code }
}
