import { route } from '../shell/route'
import type { CustomerOrderDetailParams } from './CustomerOrderDetail'
import type { CustomerOrderManagerParams } from './CustomerOrderManager'
import type { ProductAfterServiceParams } from './ProductAfterService'
import type { ProductAfterServiceReturnParams } from './ProductAfterServiceReturn'
import type { SubmitLogisticsNumberParams } from './SubmitLogisticsNumber'

export const customerOrderRoutes = {
  CustomerOrderManager: route<CustomerOrderManagerParams>(() => import('./CustomerOrderManager')),
  SearchListInOrder: route<{ type?: 'user' | 'merchant' }>(() => import('./SearchListInOrder')),
}

export const orderRoutes = {
  ...customerOrderRoutes,
  CustomerOrderDetail: route<CustomerOrderDetailParams>(() => import('./CustomerOrderDetail')),
  ExpressDetail: route<{ expressCode: string }>(() => import('./ExpressDetail')),
  ProductAfterService: route<ProductAfterServiceParams>(() => import('./ProductAfterService')),
  ProductAfterServiceReturn: route<ProductAfterServiceReturnParams>(
    () => import('./ProductAfterServiceReturn'),
  ),
  SubmitLogisticsNumber: route<SubmitLogisticsNumberParams>(() => import('./SubmitLogisticsNumber')),
}
