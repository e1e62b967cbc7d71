import { goodsCalls, type StoreGoodsQuery } from '../../app/core/calls/goods'
import { GOODS_CATEGORY } from '../../app/core/types/category'
import type { PlayType } from '../../app/core/types/goods'
import { endRelation } from '../agency/lifecycle'
import { answers, type Handler, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { manages, requireRight } from '../enterprises/roles'
import { rulesOf } from '../freight/rules'
import { findTemplate } from '../freight/templates'
import { attend } from '../trade/shares'
import { hasApplied, maySeeSource, requireStockRight, sourceForSpecs, visibleGoods } from './access'
import { byInterest } from './browsing'
import { categoriesOf, countCategories } from './categories'
import { plazaSources } from './plaza'
import { asksForChanged, goodsInStates, goodsOnSale, isOnSale } from './query'
import { showGoods, showSource } from './show'
import { sourcesFor } from './sourceQuery'
import { specGroups } from './specifications'
import { findGoods, findSource, type StoredGoods } from './store'

const shown =
  ({ world, visitor }: Context) =>
  (goods: StoredGoods) =>
    showGoods(world, goods, visitor)

/** One goods record; a draft is only for those who manage the shop. */
export const showVisibleGoods = (context: Context, eventCode?: string) =>
  shown(context)(visibleGoods(context.world, context.visitor, eventCode))

/** Those who manage a shop see its goods in every state, others those on sale. */
const listedGoods = ({ world, visitor }: Context, query: Received<StoreGoodsQuery>): StoredGoods[] => {
  if (query.draft === '1') requireRight(world, visitor, query.storeCode, 'goods')
  const found = goodsInStates(world, query)
  return manages(world, visitor, query.storeCode, 'goods')
    ? found
    : found.filter(goods => isOnSale(world, goods))
}

const joining =
  (play: PlayType): Handler =>
  ({ eventCode }, { world, user }) => {
    const goods = findGoods(world, eventCode)
    if (goods.typeCode !== play) refuse('商品玩法不符', 'event.type.error')
    attend(world, user.id, goods)
    return null
  }

/** Cards ask for one, and go on with the size that the answer names. */
const FEWEST_CARD_GOODS = 10

export const goodsEndpoints = answers(goodsCalls, {
  eventFastPage: (query, context) => pageOf(goodsOnSale(context.world, query), query, shown(context)),

  /** A kind of recommendation that is no kind of goods recommends the best sellers. */
  recommend_event_page({ recommendType, ...query }, context) {
    const sold = goodsOnSale(context.world, { ...query, sortType: 'hot', sortOrder: 'desc' })
    if (!recommendType) return pageOf(byInterest(context.world, context.visitor, sold), query, shown(context))
    const ofKind = sold.filter(
      ({ productCode }) => findSource(context.world, productCode).typeCode === recommendType,
    )
    return pageOf(ofKind.length ? ofKind : sold, query, shown(context))
  },

  eventFastHomePage(query, context) {
    if (!query.storeCode && !query.merchantCode) refuse('缺少企业编码')
    return pageOf(goodsOnSale(context.world, query), query, shown(context))
  },

  eventStorePage(query, context) {
    if (!asksForChanged(query)) return pageOf(listedGoods(context, query), query, shown(context))
    const { world, user } = context
    const storeCode = query.storeCode || enterpriseOwnedBy(world, user.id)?.code
    const isManaged = manages(world, user, storeCode, 'goods')
    return pageOf(isManaged ? goodsInStates(world, { ...query, storeCode }) : [], query, shown(context))
  },

  internalRewardEventPage: (query, context) => {
    const pageLimit =
      query.pageLimit && Number(query.pageLimit) < FEWEST_CARD_GOODS
        ? String(FEWEST_CARD_GOODS)
        : query.pageLimit
    return pageOf(
      goodsOnSale(context.world, { ...query, typeCodes: '["inreward"]' }),
      { ...query, pageLimit },
      shown(context),
    )
  },

  eventType_eventTypeListget(query, context) {
    const { storeCode = '', excludeEmpty } = query
    const own = categoriesOf(context.world, storeCode, GOODS_CATEGORY)
    return countCategories(own, listedGoods(context, query), excludeEmpty === '1')
  },

  getEventProductInfo: ({ eventCode }, context) => showVisibleGoods(context, eventCode),

  originalEvent_attend: joining('original'),
  rebateEvent_attend: joining('universalRebate'),
  inRewardEvent_attend: joining('inreward'),

  productPage: (query, { world, visitor }) =>
    pageOf(
      query.isChannel === '1' && !query.statuses
        ? plazaSources(world, visitor, query)
        : sourcesFor(world, query).filter(source => maySeeSource(world, visitor, source)),
      query,
      source => ({ ...showSource(world, source), agented: hasApplied(world, visitor, source.code) }),
    ),

  productSpecList: ({ productCode }, { world, visitor }) =>
    specGroups(sourceForSpecs(world, visitor, productCode).skus),

  productAgentCancelAll({ agentCode = '', storeCode = '' }, { world, user }) {
    requireStockRight(world, user, agentCode)
    endRelation(world, agentCode, storeCode, 'agent')
    return null
  },

  logisics_detail_info({ code }, { world }) {
    const template = findTemplate(world, code)
    return { ...template, chargerDetailList: rulesOf(template) }
  },
})
