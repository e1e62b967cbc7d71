import { route } from '../shell/route'
import type { CustomerOrderDetailParams } from './CustomerOrderDetail'
import type { CustomerOrderManagerParams } from './CustomerOrderManager'
import type { CustomerOrderTabsParams } from './CustomerOrderTabs'
import type { EventOrderPaySuccessParams } from './EventOrderPaySuccess'
import type { MerchantOrderManagerParams } from './MerchantOrderManager'
import type { OrderMerchantManagePageParams } from './OrderMerchantManagePage'
import type { ProductAfterServiceParams } from './ProductAfterService'
import type { ProductAfterServiceReturnParams } from './ProductAfterServiceReturn'
import type { SearchListInOrderParams } from './SearchListInOrder'
import type { SubmitLogisticsNumberParams } from './SubmitLogisticsNumber'
import type { TimeSelectViewParams } from './TimeSelectView'

export const customerOrderRoutes = {
  CustomerOrderManager: route<CustomerOrderManagerParams>(() => import('./CustomerOrderManager')),
  SearchListInOrder: route<SearchListInOrderParams>(() => import('./SearchListInOrder')),
}

export const orderRoutes = {
  ...customerOrderRoutes,
  CustomerOrderDetail: route<CustomerOrderDetailParams>(() => import('./CustomerOrderDetail')),
  CustomerOrderManagerIssueTab: route(() => import('./CustomerAfterSaleOrderList')),
  CustomerOrderTabs: route<CustomerOrderTabsParams>(() => import('./CustomerOrderTabs')),
  EventOrderPaySuccess: route<EventOrderPaySuccessParams>(() => import('./EventOrderPaySuccess')),
  ExpressDetail: route<{ expressCode: string }>(() => import('./ExpressDetail')),
  MerchantOrderManager: route<MerchantOrderManagerParams>(() => import('./MerchantOrderManager')),
  OrderMerchantManagePage: route<OrderMerchantManagePageParams>(() => import('./OrderMerchantManagePage')),
  ProductAfterService: route<ProductAfterServiceParams>(() => import('./ProductAfterService')),
  ProductAfterServiceReturn: route<ProductAfterServiceReturnParams>(
    () => import('./ProductAfterServiceReturn'),
  ),
  SubmitLogisticsNumber: route<SubmitLogisticsNumberParams>(() => import('./SubmitLogisticsNumber')),
  TimeSelectView: route<TimeSelectViewParams>(() => import('./TimeSelectView')),
}
