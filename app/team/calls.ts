import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  ORDER_URL,
  type Page,
  params,
  post,
  REMOTE_URL,
} from '../core/call'
import type { ClerkRole } from '../core/types/card'
import type {
  CustomerRankRow,
  PartnerCustomer,
  PartnerGoods,
  PartnerOrder,
  PartnerPerformance,
  PartnerRow,
  SalesFigures,
  TeamCountRecord,
  TeamCountSaleRecord,
} from './types'

type Paged = { pageIndex: number; pageLimit: number }
type Sliced = { skip: number; limit: number }

export type Days = {
  /** The midnight that begins the first day, in epoch milliseconds. */
  beginDate: number | null
  /** The midnight that begins the last day, which counts whole. */
  endDate: number | null
}
export type Bounds = {
  /** The first second, in local time: `2026-01-01 00:00:00`. */
  startTime: string | null
  /** The last second, which counts whole: `2026-01-31 23:59:59`. */
  endTime: string | null
}
export type Period = {
  /** The first second, in local time: `2026-01-01 00:00:00`. */
  beginTime: string | null
  /** The last second, which counts whole: `2026-01-31 23:59:59`. */
  endTime: string | null
}
export type PartnerKey = { storeCode: string; userCode: string }
export type Ranking = { orderBy: 'orderCount' | 'orderAmount'; rank: 'asc' | 'desc' }
export type PartnerRankingQuery = Ranking & Days & Paged & { storeCode: string; searchKey: string | null }
export type CustomerRelationRequest = { storeCode: string; partnerCode: string; customerCode: string }

const TEAM = `${ORDER_URL}/teamManage/team`
const COMPANY = `${ORDER_URL}/teamManage/company`
const CLERK = `${REMOTE_URL}/biz/user/merchant/clerk`

export const teamManageCalls = {
  getOrderSale: get(`${TEAM}/sale`, params<{ storeCode: string }>, gives<Omit<SalesFigures, 'brokerage'>>),
  getClientsListByMerchantId: get(`${TEAM}/listPartner`, params<PartnerRankingQuery>, givesPage<PartnerRow>),
  getPartnerInfo: get(`${TEAM}/partnerInfo`, params<PartnerKey>, givesOrNull<PartnerPerformance>),
  getGoodsByPartner: get(`${TEAM}/listProducts`, params<PartnerKey & Paged>, givesOrNull<Page<PartnerGoods>>),
  getOrdersByPartner: get(
    `${TEAM}/listOrders`,
    params<PartnerKey & Days & Paged & { isFinish: '0' | '1' }>,
    givesOrNull<Page<PartnerOrder>>,
  ),
  /** Without days it covers the last seven. */
  getClientsByPartner: get(
    `${TEAM}/listCustomer`,
    params<PartnerKey & Days & Paged & { searchKey: string | null }>,
    givesPage<PartnerCustomer>,
  ),
  UpdateBindCustomerRelation: post(
    `${COMPANY}/bindCustomerRelation`,
    params<CustomerRelationRequest>,
    givesNothing,
  ),
  UpdateUnBindCustomerRelation: post(
    `${COMPANY}/delCustomerRelation`,
    params<{ storeCode: string; partnerCode?: string; customerCode: string }>,
    givesNothing,
  ),
  UpdateUpClerkRole: post(
    `${CLERK}/updateClerkRole`,
    params<{ merchantCode: string; hisUserId: string; clerkId: string; role: ClerkRole }>,
    givesNothing,
  ),
}

const openQuery = (path: string) =>
  get(path, params<Record<string, string | number | null>>, givesPage<unknown>)

export const teamCountCalls = {
  delectClerk: post(`${CLERK}/del`, params<{ id: string; merchantCode: string }>, givesNothing),
  getCountInfo: openQuery(`${ORDER_URL}/order/team/count/getInfo`),
  getOrdersByclerk: openQuery(`${ORDER_URL}/order/team/count/getEventInfo`),
  getTteamCount: openQuery(`${ORDER_URL}/order/team/count/getItsElite`),
  getClientBuyBuStore: openQuery(`${ORDER_URL}/rebate/listCustomerBuyByStore`),
  // The service's path does have two slashes.
  getCopartnerListByTagCode: openQuery(`${ORDER_URL}/teamManage//workbench/list`),
}

/** By orders, or by commission; the highest first. */
export type TeamOrder = 'count_desc' | 'price_desc'
type Ranked = Bounds & { orderBy: TeamOrder; merchantCode: string }
type Member = { userCode: string; clerkUserId: string; merchantCode: string }

const STATISTICS = `${ORDER_URL}/team/statistics`

export const teamStatisticsCalls = {
  /** The user's own cards and those under them, with this month's figures. */
  team_count_get_page_list_by_userId: get(
    `${STATISTICS}/mine`,
    params<Sliced & { userId: string; userCode: string }>,
    givesList<TeamCountRecord>,
  ),
  team_count_get_its_elist: get(
    `${STATISTICS}/shared`,
    params<Sliced & Ranked & { userCode: string; userId: string }>,
    givesList<TeamCountRecord>,
  ),
  team_count_get_page_list: get(
    `${STATISTICS}/list`,
    params<Sliced & Ranked & { userCode?: null }>,
    givesList<TeamCountRecord>,
  ),
  team_count_get_info: get(`${STATISTICS}/info`, params<Member & Ranked>, gives<TeamCountRecord>),
  team_count_get_event_info: get(
    `${STATISTICS}/goods`,
    params<Member & Sliced & { role: ClerkRole }>,
    givesList<TeamCountSaleRecord>,
  ),
  /** Who bought through the enterprise's partners. */
  rebate_list_customer_rank_share_store: get(
    `${STATISTICS}/customers`,
    params<Paged & Period & { storeCode: string; orderBy: TeamOrder }>,
    givesPage<CustomerRankRow>,
  ),
}
