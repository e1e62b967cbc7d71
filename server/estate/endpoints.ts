import type { GoodsEvent, PlayType } from '../../app/core/types/goods'
import { estateCalls } from '../../app/RealEstate/calls'
import type { Handler } from '../core/answers'
import { answers } from '../core/answers'
import { sorted } from '../core/filters'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { showVisibleGoods } from '../goods/endpoints'
import { goodsOnSale } from '../goods/query'
import { showGoods } from '../goods/show'
import { findSource, goodsStore } from '../goods/store'

const attachments = (world: World) =>
  [...goodsStore(world).sources.values()].flatMap(source =>
    source.draft ? [] : (source.orderRealEstateAttach ?? []),
  )

const houseTypes = (world: World) => attachments(world).flatMap(one => one.estateUnitInfos ?? [])

const detail =
  (play: PlayType): Handler<{ eventCode: string }, GoodsEvent> =>
  ({ eventCode }, context) => {
    const goods = showVisibleGoods(context, eventCode)
    return goods.typeCode === play ? goods : refuse('商品不存在')
  }

export const estateEndpoints = answers(estateCalls, {
  getProjectList(query, { world, visitor }) {
    const { code: storeCode } = findEnterprise(world, query.storeCode)
    const projects = goodsOnSale(world, { storeCode, productTypeCode: 'estate' }).filter(
      one => findSource(world, one.productCode).orderRealEstateAttach,
    )
    return pageOf(
      sorted(projects, one => Number(findSource(world, one.productCode).orderRealEstateAttach?.id)),
      query,
      goods => showGoods(world, goods, visitor),
    )
  },

  getSurrounding: ({ id }, { world }) =>
    attachments(world)
      .flatMap(one => one.estateSurroundingInfos ?? [])
      .find(one => one.id === id) ?? refuse('周边信息不存在'),

  getLayoutDetail: ({ id }, { world }) =>
    houseTypes(world).find(one => one.id === id) ?? refuse('户型不存在'),

  getOtherLayoutDetail: (query, { world }) =>
    pageOf(
      houseTypes(world).filter(one => one.estateCode === query.estateCode && one.id !== query.id),
      query,
    ),

  getProjectDetail: ({ id }, { world }) =>
    attachments(world).find(one => one.id === id)?.estateExpandModules ?? refuse('项目不存在'),

  getGoodDetailOriginal: detail('original'),
  getGoodDetailRebateevent: detail('universalRebate'),
  getGoodDetailInternal: detail('inreward'),
})
