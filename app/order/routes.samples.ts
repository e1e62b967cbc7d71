import { BUYER, demoOrder, MEMBER, OWNER } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { orderStatus } from '../core/types/order'
import type { orderRoutes } from './routes'

const seller = { user: OWNER, mode: 'BUSINESS' } as const

const sentLine = (demo: Demo) => {
  const orderData = demoOrder(demo, orderStatus.completed)
  return { orderData, data: orderData.orders[0] }
}

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    CustomerOrderDetail: { params: demo => ({ orderCode: demoOrder(demo, orderStatus.completed).code }) },
    EventOrderPaySuccess: { params: demo => ({ data: demoOrder(demo, orderStatus.paid).code }) },
    ExpressDetail: {
      params: demo => ({ expressCode: demoOrder(demo, orderStatus.completed, MEMBER).expressCode! }),
      user: MEMBER,
    },
    MerchantOrderManager: seller,
    OrderMerchantManagePage: seller,
    ProductAfterService: { params: sentLine },
    ProductAfterServiceReturn: { params: demo => ({ ...sentLine(demo), typeCode: 'return_order' }) },
    SubmitLogisticsNumber: {
      ...seller,
      params: demo => ({ orderData: demoOrder(demo, orderStatus.paid, MEMBER), type: 0 }),
    },
    TimeSelectView: {
      ...seller,
      params: { callback: () => {}, startTime: new Date(2025, 0, 1), endTime: new Date(2025, 0, 31) },
    },
  },
} satisfies Samples<typeof orderRoutes>
