import type { OrderQuery } from '../../core/calls/orders'
import type { MessageCounters } from '../../core/types/counters'
import type { GoodsKind } from '../../core/types/source'

/** The pages of a buyer's orders. */
export type OrderPageKey =
  'AllTab' | 'orderUserUnPayCount' | 'orderManagerUnUsedTab' | 'orderManagerPayTab' | 'orderManagerUnTakeTab'

interface OrderPage {
  name: string
  params: OrderQuery
  /** The counter of the message centre for the buyer's orders of this page. */
  counter?: keyof MessageCounters
}

export const orderPages: Record<OrderPageKey, OrderPage> = {
  AllTab: { name: '全部订单', params: { statuses: '[0,1,2,3,4,5]' } },
  orderUserUnPayCount: { name: '待支付', params: { statuses: '[1]' }, counter: 'orderUserUnPayCount' },
  orderManagerUnUsedTab: {
    name: '待核销',
    params: { status: '2', statusCode: 'waiting' },
    counter: 'orderUserUnUsedCount',
  },
  orderManagerPayTab: {
    name: '待发货',
    params: { status: '2', statusCode: 'tracking' },
    counter: 'orderUserUnExpressCount',
  },
  orderManagerUnTakeTab: {
    name: '待收货',
    params: { status: '2', statusCode: 'receiving' },
    counter: 'orderUserUnTakeCount',
  },
}

export type StorePageKey = OrderPageKey | 'waitHandleAllTab' | 'orderManagerIssueTab'

/** The pages of an enterprise's orders. Those that wait for it come from a service of their own. */
export const storePages: Record<StorePageKey, Pick<OrderPage, 'name' | 'params'>> = {
  waitHandleAllTab: { name: '', params: {} },
  AllTab: { name: '全部订单', params: { statuses: '[1,2,3,4,5]' } },
  orderUserUnPayCount: orderPages.orderUserUnPayCount,
  orderManagerPayTab: orderPages.orderManagerPayTab,
  orderManagerUnUsedTab: orderPages.orderManagerUnUsedTab,
  orderManagerUnTakeTab: orderPages.orderManagerUnTakeTab,
  orderManagerIssueTab: { name: '退款售后', params: { statuses: '[4,5]', mergeOrder: 0 } },
}

const KINDS: GoodsKind[] = ['logistics', 'service', 'virtual', 'deposit', 'estate']

/** The kinds of goods in order lists, as services take them. */
export const listedKinds = JSON.stringify(KINDS)
