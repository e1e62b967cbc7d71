import { get, gives, givesList, givesPage, ORDER_URL, params } from '../core/call'
import type { HouseType, ProjectModule, Surroundings } from '../core/types/estate'
import type { GoodsEvent } from '../core/types/goods'

const detail = (path: string) => get(`${ORDER_URL}${path}`, params<{ eventCode: string }>, gives<GoodsEvent>)

export const estateCalls = {
  getProjectList: get(
    `${ORDER_URL}/estate/list`,
    params<{ index: number; limit: number; storeCode: string }>,
    givesPage<GoodsEvent>,
  ),
  getSurrounding: get(`${ORDER_URL}/estate/surrounding/details`, params<{ id: string }>, gives<Surroundings>),
  getLayoutDetail: get(`${ORDER_URL}/estate/unit/details`, params<{ id: string }>, gives<HouseType>),
  getOtherLayoutDetail: get(
    `${ORDER_URL}/estate/unit/otherUnitInfos`,
    params<{ index: number; limit: number; estateCode: string; id: string }>,
    givesPage<HouseType>,
  ),
  /** `id` is that of the project's attachment. */
  getProjectDetail: get(
    `${ORDER_URL}/estate/expandModule/details`,
    params<{ id: string }>,
    givesList<ProjectModule>,
  ),
  /** Each of the three knows the goods of one play type. */
  getGoodDetailOriginal: detail('/originalevent/info'),
  getGoodDetailRebateevent: detail('/rebateevent/info'),
  getGoodDetailInternal: detail('/internalrewardevent/info'),
}
