import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { EXPIRED, type GoodsKind, OFF_SHELF, ON_SHELF } from '../../app/core/types/source'
import { LIFETIME } from '../../app/goods/publish/rules/goodsValues'
import type { SentSku } from '../../app/goods/publish/rules/typedSku'
import { supplyCalls } from '../../app/goods/supply/calls'
import { endAgenciesOfSource } from '../agency/lifecycle'
import { offerToAgents } from '../agency/offering'
import { watchEnd } from '../agency/sourceEnds'
import { agenciesOfSource, goodsOfAgency } from '../agency/store'
import { tellAgents } from '../agency/tellAgents'
import { answers } from '../core/answers'
import { among } from '../core/filters'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { entryOf, listIn, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { pushCounters } from '../goods/pushCounters'
import { showGoods } from '../goods/show'
import { deleteSource, managedSource, setSourceStatus } from '../goods/sourceEndpoints'
import { current, goodsStore } from '../goods/store'
import {
  deadlineIn,
  placeIn,
  requireInForce,
  requirePublic,
  templateIn,
  writeOffDaysIn,
} from '../publishing/fields'
import { addSource } from '../publishing/newGoods'
import { ADDRESS_TYPES } from '../publishing/publish'
import { changeSourceSkus } from '../publishing/skuLog'
import { fenIn, knownSkusIn, newSkusIn, penaltyIn, stockIn, weightIn } from '../publishing/skus'
import {
  commissionsIn,
  flagIn,
  requireBranchEarnings,
  sourceCategoriesIn,
  sourceFieldsIn,
  suggestedIn,
} from './fields'
import { letGoodsFollow } from './follow'

/** Each handler checks everything before it changes anything. */
export const supplyEndpoints = answers(supplyCalls, {
  productNew: once(
    world => goodsStore(world).sources.values(),
    (request, { world, user }) => {
      const { storeCode = '' } = request
      requireRight(world, user, storeCode, 'sources')
      if (request.draft !== '1') requirePublic(world, storeCode)
      const addressType = entryOf(ADDRESS_TYPES, request.typeCode) ?? refuse('请选择配送途径')
      const typeCode = request.typeCode as GoodsKind
      const isDeposit = typeCode === 'deposit'
      const isForAgents = request.sourceType === 'agent'
      const fields = sourceFieldsIn(world, storeCode, request)
      const template =
        typeCode === 'logistics' ? templateIn(world, storeCode, request.logistictempCode) : null
      const sent = recordsIn<SentSku>(request.skus)
      const draft = flagIn(request.draft)
      const source = addSource(world, {
        ...fields,
        ...placeIn(request),
        skus: newSkusIn(sent, { template, isDeposit, returnAble: fields.returnAble }).map((sku, i) => ({
          ...sku,
          ...(isForAgents && { suggestedPrice: suggestedIn(sent[i], sku.price) }),
          ...commissionsIn(sent[i]),
        })),
        categoryCodes: sourceCategoriesIn(world, storeCode, request.categoryCodes),
        attachSpecList: undefined,
        sourceType: isForAgents ? 'agent' : 'self_sell',
        typeCode,
        addressType,
        logistictempCode: template?.code,
        autoFinishTime: typeCode === 'service' ? writeOffDaysIn(request.autoFinishTime) : 0,
        startTime: world.now(),
        endTime: isDeposit ? deadlineIn(world, request.endTime) : world.now() + LIFETIME,
        unit: '件',
        delayHours: 48,
        status: draft ? OFF_SHELF : ON_SHELF,
        draft,
        storeCode,
      })
      offerToAgents(world, source, 'newProduct')
      pushCounters(world, storeCode)
      return { code: source.code }
    },
  ),

  /** Prices belong to the price request alone, also where this one repeats them. */
  updateProductInfo(request, context) {
    const { world } = context
    const source = managedSource(context, request.productCode)
    const { storeCode, typeCode } = source
    const isDelivered = typeCode === 'logistics'
    const template = isDelivered ? templateIn(world, storeCode, request.logistictempCode) : null
    const figures = knownSkusIn(source, request.skus).map(sku => ({
      ...(typeof sku.url === 'string' && { url: sku.url }),
      ...(isDelivered && { weight: weightIn(sku.weight, template) }),
      ...commissionsIn(sku),
    }))
    Object.assign(source, {
      ...sourceFieldsIn(world, storeCode, request),
      ...(request.categoryCodes && {
        categoryCodes: sourceCategoriesIn(world, storeCode, request.categoryCodes),
      }),
      ...(isDelivered && { logistictempCode: template?.code }),
      ...(typeCode === 'service' && { autoFinishTime: writeOffDaysIn(request.autoFinishTime) }),
      ...(typeCode === 'deposit' && { endTime: deadlineIn(world, request.endTime) }),
    })
    for (const [i, sku] of source.skus.entries()) Object.assign(sku, figures[i])
    // An ended source comes back with its new deadline.
    if (source.status === EXPIRED && source.endTime > world.now())
      setSourceStatus(world, source, source.draft ? OFF_SHELF : ON_SHELF)
    watchEnd(world, source)
    tellAgents(world, source, 'updateProductInfo')
    letGoodsFollow(world, source)
    return null
  },

  updateProductStock({ productCode, skus }, context) {
    const source = managedSource(context, productCode)
    const stocks = knownSkusIn(source, skus).map(sku => ({ stock: stockIn(sku.stock) }))
    changeSourceSkus(context.world, source, stocks)
    return null
  },

  updateProductPrice({ productCode, skus }, context) {
    const source = managedSource(context, productCode)
    const sent = knownSkusIn(source, skus)
    const prices = sent.map(sku => ({ price: fenIn(sku.price, '出厂价', 1) }))
    const figures = sent.map((sku, i) => ({
      ...(source.sourceType === 'agent' && { suggestedPrice: suggestedIn(sku, prices[i].price) }),
      ...(source.typeCode === 'deposit' && { damagePrice: penaltyIn(sku, 1) }),
      ...commissionsIn(sku),
    }))
    for (const [i, sku] of source.skus.entries()) Object.assign(sku, figures[i])
    changeSourceSkus(context.world, source, prices)
    letGoodsFollow(context.world, source)
    return null
  },

  updateProductSelfToAgent({ productCode, skus, autoAgent, returnAble }, context) {
    const { world } = context
    const source = managedSource(context, productCode)
    requireInForce(world, source.storeCode)
    if (source.sourceType !== 'self_sell') refuse('该货源已发布到货源广场', 'product.offered')
    const prices = knownSkusIn(source, skus).map((sku, i) => suggestedIn(sku, source.skus[i].price))
    if (source.isLockInrewardBonus)
      for (const [i, sku] of source.skus.entries()) requireBranchEarnings(prices[i], sku)
    for (const [i, sku] of source.skus.entries()) sku.suggestedPrice = prices[i]
    Object.assign(source, {
      sourceType: 'agent',
      autoAgent: flagIn(autoAgent),
      returnAble: flagIn(returnAble),
    })
    offerToAgents(world, source, 'selfToAgentProduct')
    pushCounters(world, source.storeCode)
    return null
  },

  updateProductAgentToSelf({ productCode }, context) {
    const { world } = context
    const source = managedSource(context, productCode)
    if (source.sourceType === 'self_sell') refuse('该货源未开放代理', 'agency.not.offered')
    source.sourceType = 'self_sell'
    for (const sku of source.skus) sku.suggestedPrice = undefined
    endAgenciesOfSource(world, source.code)
    pushCounters(world, source.storeCode)
    return null
  },

  productsSelectCancel({ productCodes }, context) {
    const sources = [...new Set(listIn(productCodes))].map(code => managedSource(context, code))
    if (!sources.length) refuse('请选择仓储')
    for (const source of sources) deleteSource(context.world, source)
    return null
  },

  getAgentEventPage(query, context) {
    const { world, user } = context
    const source = managedSource(context, query.productCode)
    const agents = agenciesOfSource(world, source.code, AGENCY_ACCEPTED).filter(
      one => one.agentCode !== query.storeCodeExc,
    )
    return pageOf(agents, query, agency => {
      const agent = findEnterprise(world, agency.agentCode)
      return {
        agentCode: agent.code,
        agentName: agent.name,
        agentUrls: agent.headimg ? [agent.headimg] : [],
        storeUrls: agent.bgUrls ?? [],
        productCode: source.code,
        events: goodsOfAgency(world, agency)
          .filter(goods => among(query.statuses, current(world, goods).status))
          .map(goods => showGoods(world, goods, user)),
      }
    })
  },
})
