import type { OrderQuery } from '../../core/calls/orders'

/** A list of an enterprise's orders that has a route of its own. */
export interface SellerList {
  title: string
  service: 'store' | 'pending' | 'delegated'
  query?: OrderQuery
}

const paid = { statuses: '[2]', typeCodes: '["logistics"]' }
const delegated = (title: string, query: OrderQuery): SellerList => ({ title, service: 'delegated', query })

/** The lists by the names of their routes. */
export const sellerLists: Record<string, SellerList | undefined> = {
  StoreCompletedOrders: { title: '完成订单', service: 'store', query: { statuses: '[3]' } },
  PendingOrderList: { title: '待处理订单', service: 'pending' },
  OrderManagerPayTab: delegated('未发货', { ...paid, statusCode: 'tracking' }),
  OrderManagerUnUsedTab: delegated('未使用', {
    ...paid,
    statusCode: 'waiting',
    typeCodes: '["service","logistics"]',
    addressType: 'merchant',
  }),
  OrderManagerUnTakeTab: delegated('待收货', {
    ...paid,
    addressType: 'user',
    haveVariables: '["tracking_number"]',
  }),
  PermissionOrderFinish: delegated('完成订单', { statuses: '[3]' }),
  OrderManagerIssueTab: delegated('售后', { statuses: '[5]' }),
}
