import { GOODS_CATEGORY, SOURCE_CATEGORY } from '../../app/core/types/category'
import type { PlayType } from '../../app/core/types/goods'
import { type GoodsKind, ON_SHELF } from '../../app/core/types/source'
import { type GoodsEventRequest, publishCalls } from '../../app/goods/publish/calls'
import { LIFETIME } from '../../app/goods/publish/rules/goodsValues'
import type { SentSku } from '../../app/goods/publish/rules/typedSku'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { once } from '../core/once'
import { entryOf, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { requireRight } from '../enterprises/roles'
import { requireSelfSelling } from '../goods/access'
import { specCatalogue } from '../goods/specifications'
import { goodsStore } from '../goods/store'
import { tellPartners } from '../goods/tellPartners'
import {
  categoriesIn,
  deadlineIn,
  placeIn,
  requirePublic,
  templateIn,
  textsIn,
  writeOffDaysIn,
} from './fields'
import { addGoods, addSource, tellMissingTraffic } from './newGoods'
import { pickupIn } from './pickup'
import { publishSource } from './publishSource'
import { newSkusIn, offerSkusIn } from './skus'

export const ADDRESS_TYPES = {
  logistics: 'user',
  service: 'merchant',
  virtual: 'none',
  deposit: 'none',
} as const

type Publish = (request: Received<GoodsEventRequest>, context: Context) => { code: string }

const publishing =
  (play: PlayType): Publish =>
  (request, context) => {
    const { world, user } = context
    const { storeCode = '' } = request
    requireRight(world, user, storeCode, 'goods')
    if (request.draft !== '1') requirePublic(world, storeCode)
    if (request.productCode) return publishSource(request, context, play)
    requireSelfSelling(world, storeCode)

    const addressType = entryOf(ADDRESS_TYPES, request.productTypeCode) ?? refuse('请选择商品途径')
    const kind = request.productTypeCode as GoodsKind
    const { title, ...texts } = textsIn(request)
    const endTime = deadlineIn(world, request.endTime)
    const template = kind === 'logistics' ? templateIn(world, storeCode, request.logistictempCode) : null
    const returnAble = request.returnAble === '0' ? 0 : 1
    const sent = recordsIn<SentSku>(request.skus)
    const skus = newSkusIn(sent, { template, isDeposit: kind === 'deposit', returnAble })
    const offer = offerSkusIn(skus, sent, play)
    const categoryCodes = categoriesIn(world, storeCode, GOODS_CATEGORY, request.categoryCodes)

    const source = addSource(world, {
      ...texts,
      name: title,
      categoryCodes: categoriesIn(world, storeCode, SOURCE_CATEGORY, request.productCategoryCodes),
      skus,
      attachSpecList: undefined,
      sourceType: 'self_sell',
      typeCode: kind,
      addressType,
      logistictempCode: template?.code,
      autoFinishTime: kind === 'service' ? writeOffDaysIn(request.autoFinishTime) : 0,
      startTime: world.now(),
      // The source outlasts its goods, so that they can be published again.
      endTime: Math.max(endTime, world.now() + LIFETIME),
      returnAble,
      autoAgent: 0,
      hidden: 0,
      isLockSku: 0,
      isLockInrewardBonus: 0,
      unit: '件',
      delayHours: 48,
      status: ON_SHELF,
      draft: 0,
      storeCode,
    })
    const goods = addGoods(world, {
      ...texts,
      ...offer,
      ...(kind === 'service' && pickupIn(request)),
      ...placeIn(request),
      title,
      typeCode: play,
      categoryCodes,
      draft: request.draft === '1' ? 1 : 0,
      endTime,
      addressType,
      storeCode,
      productCode: source.code,
    })
    tellPartners(world, goods, 'newEvent', user)
    tellMissingTraffic(context, goods)
    return { code: goods.code }
  }

const publishingSource =
  (play: PlayType): Publish =>
  (request, context) =>
    request.productCode ? publishing(play)(request, context) : refuse('请选择货源')

/** The start of the offer is the minute in which a request is sent, and makes it no other one. */
const publishingOnce = (publish: Publish): Publish => {
  const publishNew = once(world => goodsStore(world).events.values(), publish)
  return ({ startTime, ...request }, context) => publishNew(request, context)
}

export const publishEndpoints = answers(publishCalls, {
  newSkuOriginalEvent: publishingOnce(publishing('original')),
  newSkuRebateEvent: publishingOnce(publishing('universalRebate')),
  newSkuInternalRewardEvent: publishingOnce(publishing('inreward')),
  newSkuAgentOriginalEvent: publishingOnce(publishingSource('original')),
  newSkuAgentRebateEvent: publishingOnce(publishingSource('universalRebate')),
  newAgentSkuInternalRewardEvent: publishingOnce(publishingSource('inreward')),
  addOriginalSku: publishingOnce(publishing('original')),
  addRebateSku: publishingOnce(publishing('universalRebate')),
  addInternalSku: publishingOnce(publishing('inreward')),
  specList: () => specCatalogue,
})
