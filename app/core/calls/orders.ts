import {
  get,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  IM_URL,
  ORDER_URL,
  params,
  post,
  REMOTE_URL,
} from '../call'
import type { Enterprise } from '../types/enterprise'
import type { LiveRoomEntry } from '../types/live'
import type { AfterSaleReply, AfterSaleType, BatchOrder, OrderRole } from '../types/order'

/** What order lists ask for. Lists travel as JSON text. */
export interface OrderQuery {
  pageIndex?: number
  pageLimit?: number
  statuses?: string
  /** With `statusCode`: a stage of the paid orders. */
  status?: string | number
  /** `waiting` 待核销, `tracking` 待发货, `receiving` 待收货. */
  statusCode?: 'waiting' | 'tracking' | 'receiving'
  typeCodes?: string
  addressType?: string
  /** Variables that an order must have. */
  haveVariables?: string
  /** A part of the order's code, its tracking number, a title or the other side's name; for a seller also of a phone. */
  keyword?: string
  /** The first second, in local time: `2026-01-01 00:00:00`. */
  startTime?: string
  /** The last second, which counts whole: `2026-01-31 23:59:59`. */
  endTime?: string
  /** 0: one record for each line. */
  mergeOrder?: number
}

/** An enterprise's orders; without a code those of the user's own one. */
export interface StoreOrderQuery extends OrderQuery {
  storeCode?: string
}

export interface PendingQuery {
  pageIndex?: number
  pageLimit?: number
}

/** `orderCodes` are codes of orders or of their lines, joined by commas. */
export interface OrderCodes {
  orderCodes: string
}

export interface AfterSaleApplication {
  /** Code of the line. */
  orderCode: string
  typeCode: AfterSaleType
  /** The reason. */
  title: string
  description?: string
  /** JSON text of a list of pictures. */
  url?: string
}

export interface AfterSaleAnswer {
  afterSaleCode: string
  typeCode: AfterSaleReply['typeCode']
  /** JSON text. */
  content: string
  userCode?: string
  /** JSON text of a list of pictures. */
  url?: string | null
}

/** Where a parcel is, the newest event first. */
export interface ExpressTrace {
  /** The tracking number. */
  num: string
  list: { time: number; description: string }[]
  status: 'sent' | 'travelling' | 'delivering' | 'received'
}

const orders = givesPage<BatchOrder>
const one = (orderCode: string) => ({ orderCode })

export const orderCalls = {
  // Lists
  myPage: get(`${ORDER_URL}/customerOrder/myPage`, params<OrderQuery>, orders),
  memberOrders: get(`${ORDER_URL}/batchOrder/memberOrders`, params<OrderQuery>, orders),
  storePage: get(`${ORDER_URL}/customerOrder/storePage`, params<StoreOrderQuery>, orders),
  storeOrders: get(`${ORDER_URL}/batchOrder/storeOrders`, params<StoreOrderQuery>, orders),
  /** Orders that wait for the enterprise to do something. */
  storeTaskPage: get(
    `${ORDER_URL}/batchOrder/storeTaskPage`,
    params<PendingQuery & { storeCode?: string }>,
    orders,
  ),
  fastStoreTaskPage: get(
    `${ORDER_URL}/customerOrder/fast/storeTaskPage`,
    params<PendingQuery & { merchantCode?: string }>,
    orders,
  ),

  // One order
  /** By its code or that of a line; its seller may also give the serial code of virtual goods. */
  info: get(
    `${ORDER_URL}/batchOrder/info`,
    params<{ code: string; mergeOrder: number }>,
    givesOrNull<BatchOrder>,
  ),
  express: get(`${ORDER_URL}/logistics/trace`, (num: string) => ({ num }), givesOrNull<ExpressTrace>),

  // Changes
  cancelBatch: post(`${ORDER_URL}/batchOrder/cancel`, params<OrderCodes>, givesNothing),
  finishBatch: post(`${ORDER_URL}/batchOrder/finish`, params<OrderCodes>, givesNothing),
  submitTrackingNumber: post(
    `${ORDER_URL}/batchOrder/submitTrackingNumber`,
    params<OrderCodes & { trackingNumber: string }>,
    givesNothing,
  ),
  cancel: post(`${ORDER_URL}/customerOrder/cancel`, one, givesNothing),
  finish: post(`${ORDER_URL}/customerOrder/finish`, one, givesNothing),
  /** `role` names the list that the order leaves: who has bought in his own shop has it in both. */
  hide: post(
    `${ORDER_URL}/customerOrder/hide`,
    (orderCode: string, role?: OrderRole) => ({ orderCode, role }),
    givesNothing,
  ),
  setRead: post(`${ORDER_URL}/customerOrder/read`, one, givesNothing, 'reads'),
  sign: post(`${ORDER_URL}/customerOrder/sign`, one, givesNothing),
  /** Also for the serial code of virtual goods, which no other open order of the seller may have. */
  trackingNumber: post(
    `${ORDER_URL}/customerOrder/trackingNumber`,
    (orderCode: string, trackingNumber: string) => ({ orderCode, trackingNumber }),
    givesNothing,
  ),

  // After-sales
  complain: post(`${ORDER_URL}/customerOrder/complain`, params<AfterSaleApplication>, givesNothing),
  withdraw: post(
    `${ORDER_URL}/afterSale/cancel`,
    (afterSaleCode: string) => ({ afterSaleCode }),
    givesNothing,
  ),
  reply: post(`${ORDER_URL}/afterSale/reply`, params<AfterSaleAnswer>, givesNothing),
}

/** What a buyer may like next. */
export const guessCalls = {
  /** `tagCodes` is JSON text. */
  guessMerchants: get(
    `${REMOTE_URL}/guess/merchants`,
    params<{ size: number; tagCodes?: string }>,
    givesList<Enterprise>,
  ),
  guessChatRooms: get(`${IM_URL}/guess/chatRooms`, params<{ size: number }>, givesList<LiveRoomEntry>),
}
