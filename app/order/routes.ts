import { route } from '../core/routing/route'
import type { CustomerOrderDetailParams } from './CustomerOrderDetail'
import type { CustomerOrderManagerParams } from './CustomerOrderManager'
import type { CustomerOrderTabsParams } from './CustomerOrderTabs'
import type { EventOrderPaySuccessParams } from './EventOrderPaySuccess'
import type { MerchantOrderDetailParams } from './MerchantOrderDetail'
import type { MerchantOrderManagerParams } from './MerchantOrderManager'
import type { MerchantReturnLogisticsAgreeParams } from './MerchantReturnLogisticsAgree'
import type { OrderMerchantManagePageParams } from './OrderMerchantManagePage'
import type { ProductAfterServiceParams } from './ProductAfterService'
import type { ProductAfterServiceReturnParams } from './ProductAfterServiceReturn'
import type { SearchListInOrderParams } from './SearchListInOrder'
import type { SubmitLogisticsNumberParams } from './SubmitLogisticsNumber'
import type { OrderNumberSubmitParams } from './writeOff/OrderNumberSubmit'

export const customerOrderRoutes = {
  CustomerOrderManager: route<CustomerOrderManagerParams>(() => import('./CustomerOrderManager')),
  SearchListInOrder: route<SearchListInOrderParams>(() => import('./SearchListInOrder')),
}

export const orderRoutes = {
  ...customerOrderRoutes,
  CustomerOrderDetail: route<CustomerOrderDetailParams>(() => import('./CustomerOrderDetail')),
  CustomerOrderManagerIssueTab: route<{ tabName?: string }>(() => import('./CustomerAfterSaleOrderList')),
  EventOrderPaySuccess: route<EventOrderPaySuccessParams>(() => import('./EventOrderPaySuccess')),
  ExpressDetail: route<{ expressCode: string }>(() => import('./ExpressDetail')),
  MerchantOrderManager: route<MerchantOrderManagerParams>(() => import('./MerchantOrderManager')),
  MerchantOrderDetail: route<MerchantOrderDetailParams>(() => import('./MerchantOrderDetail')),
  MerchantReturnLogisticsAgree: route<MerchantReturnLogisticsAgreeParams>(
    () => import('./MerchantReturnLogisticsAgree'),
  ),
  OrderNumberSubmit: route<OrderNumberSubmitParams>(() => import('./writeOff/OrderNumberSubmit')),
  PermissionOrderFinish: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  StoreCompletedOrders: route(() => import('./OrderMerchantManagePage')),
  OrderMerchantManagePage: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  ProductAfterService: route<ProductAfterServiceParams>(() => import('./ProductAfterService')),
  ProductAfterServiceReturn: route<ProductAfterServiceReturnParams>(
    () => import('./ProductAfterServiceReturn'),
  ),
  SubmitLogisticsNumber: route<SubmitLogisticsNumberParams>(() => import('./SubmitLogisticsNumber')),

  // Nothing in the client opens these routes.
  CustomerOrderTabs: route<CustomerOrderTabsParams>(() => import('./CustomerOrderTabs')),
  OrderManagerIssueTab: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  OrderManagerPayTab: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  OrderManagerUnTakeTab: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  OrderManagerUnUsedTab: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  PendingOrderList: route(() => import('./OrderMerchantManagePage')),
}
