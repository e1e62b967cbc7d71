import { get, gives, givesOrNull, ORDER_URL, params, REMOTE_URL } from '../../core/call'
import type { Permission } from '../../core/calls/delegation'
import type { ExpressTrace } from '../../core/calls/orders'
import type { MessageCounters } from '../../core/types/counters'

interface OfMember {
  userId: string
  merchantCode: string
}

/** What the user may do in one enterprise. */
export interface UserAuth {
  code: string
  name: string
  headimg: string
  /** Parts of the enterprise that he manages for its owner; 1 is in force. */
  permissions: Permission[]
  /** He sees the figures of its customers, and of its staff. */
  merchantData: boolean
  merchantUser: boolean
}

/** Customers of an enterprise, or of one of its partners. */
export interface RadarData {
  sum_customerCount: number
  /** New in the last thirty days, the last seven, and today. */
  customerCount_30: number
  customerCount_7: number
  customerNum_today: number
  /** Fen. */
  todayIncome: number
  views: number
}

/** Staff of an enterprise: business partners, shared partners, enterprises that sell its goods. */
export interface ManagementSas {
  role_1_count: number
  role_0_count: number
  agent: number
}

/** Branches of a main store. Amounts in fen. */
export interface MainStoreData {
  amount: number
  newCustomerNum: number
  brancheAmount: number
  brancheCount: number
  newBrancheCustomerNum: number
  newBrancheCount: number
}

/** What the user has collected, looked at and joined. */
export interface MineCounts {
  favoritesCount: number
  browRecordCount: number
  vipCardCount: number
}

export const mainMineApi = {
  getAuthInUser: get(`${REMOTE_URL}/personal/info/detail/merchant`, params<OfMember>, gives<UserAuth>),
  mineCounts: get(`${REMOTE_URL}/personal/info/counts`, () => ({}), gives<MineCounts>),

  getOverview: get(
    `${REMOTE_URL}/radar/merchant/customer/overview`,
    // An empty id asks for the whole enterprise.
    ({ merchantCode, userId = '' }: { merchantCode: string; userId?: string }) => ({ merchantCode, userId }),
    givesOrNull<RadarData>,
  ),
  getManagementSas: get(
    `${REMOTE_URL}/radar/merchant/getManagementSas`,
    ({ userId, merchantCode, type = 'merchant' }: OfMember & { type?: 'merchant' | 'manage' }) => ({
      userId,
      merchantCode,
      type,
    }),
    gives<ManagementSas>,
  ),
  /** `startTime` is the beginning of the day. */
  getMainStoreSas: get(
    `${REMOTE_URL}/radar/merchant/mainStoreSas`,
    params<{ merchantCode: string; startTime: number }>,
    gives<MainStoreData>,
  ),

  /** Where the latest parcel is. */
  getLastLogisticsByUser: get(
    `${ORDER_URL}/customerorder/getLastLogisticsByUser`,
    () => ({}),
    givesOrNull<ExpressTrace>,
  ),
  getLastLogisticsByBusiness: get(
    `${ORDER_URL}/customerorder/getLastLogisticsByStoreCode`,
    params<{ storeCode: string }>,
    givesOrNull<ExpressTrace>,
  ),
  getStatistics: get(
    `${ORDER_URL}/statistics/getStatistics`,
    params<{ storeCode?: string }>,
    gives<{ orders: number; amount: number }>,
  ),
  getOrderCount: get(`${ORDER_URL}/batchOrder/orderCount`, () => ({}), gives<Partial<MessageCounters>>),
}
