import { directoryCalls, type MerchantQuery } from '../../app/core/calls/directory'
import { industry } from '../catalogue/industries'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { pageOf, sliceOf } from '../core/paging'
import { goodsOnSale } from '../goods/query'
import { showGoods } from '../goods/show'
import { findEnterprises, positionOf, showListed } from './query'

const list = (query: Received<MerchantQuery>, context: Context) =>
  sliceOf(findEnterprises(query, context), query).map(one =>
    showListed(context, one, positionOf(query, context)),
  )

export const directoryEndpoints = answers(directoryCalls, {
  merchantList: list,
  biz_recommend_merchant_list_filter: list,
  merchantLatLngList: list,
  merchantLatLngSearchList: list,
  merchantFilterList: list,
  merchantHotTypeList: (query, context) => list({ ...query, orderBy: 'hot', limit: '10' }, context),
  taskTagMerchantHomeList: () => ['food', 'fashion', 'catering', 'service'].map(industry),
  eventFastPageBefore: (query, { world, visitor }) =>
    pageOf(goodsOnSale(world, query), query, goods => showGoods(world, goods, visitor)),
})
