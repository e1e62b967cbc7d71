import type { Page } from '../core/call'
import { get, gives, params } from '../core/call'
import type { HouseType, ProjectModule, Surroundings } from '../core/types/estate'
import type { GoodsEvent } from '../core/types/goods'

const detail = (path: string) => get(`/order${path}`, params<{ eventCode: string }>, gives<GoodsEvent>)

export const estateCalls = {
  getProjectList: get(
    '/order/estate/list',
    params<{ index: number; limit: number; storeCode: string }>,
    gives<Page<GoodsEvent>>,
  ),
  getSurrounding: get('/order/estate/surrounding/details', params<{ id: string }>, gives<Surroundings>),
  getLayoutDetail: get('/order/estate/unit/details', params<{ id: string }>, gives<HouseType>),
  getOtherLayoutDetail: get(
    '/order/estate/unit/otherUnitInfos',
    params<{ index: number; limit: number; estateCode: string; id: string }>,
    gives<Page<HouseType>>,
  ),
  /** `id` is that of the project's attachment. */
  getProjectDetail: get('/order/estate/expandModule/details', params<{ id: string }>, gives<ProjectModule[]>),
  /** Each of the three knows the goods of one play type. */
  getGoodDetailOriginal: detail('/originalevent/info'),
  getGoodDetailRebateevent: detail('/rebateevent/info'),
  getGoodDetailInternal: detail('/internalrewardevent/info'),
}
