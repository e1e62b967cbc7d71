import { BUYER, demoOrder, MEMBER, OWNER } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { currentDeals } from '../../server/trade/find'
import { orderStatus } from '../core/types/order'
import { trackingNumberOf } from '../core/utils/orderLines'
import type { orderRoutes } from './routes'

const seller = { user: OWNER, mode: 'BUSINESS' } as const

const parcel = ({ world }: Demo) =>
  currentDeals(world).find(
    ({ order }) => order.user.id === BUYER && order.typeCode === 'logistics' && trackingNumberOf(order),
  )!.order

const parcelLine = (demo: Demo) => {
  const orderData = parcel(demo)
  return { orderData, data: orderData.items[0] }
}

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    CustomerOrderDetail: { params: demo => ({ orderCode: parcel(demo).code }) },
    EventOrderPaySuccess: { params: demo => ({ data: demoOrder(demo, orderStatus.paid).code }) },
    ExpressDetail: {
      params: demo => ({ expressCode: trackingNumberOf(parcel(demo)) }),
    },
    MerchantOrderManager: seller,
    OrderMerchantManagePage: seller,
    ProductAfterService: { params: parcelLine },
    ProductAfterServiceReturn: { params: demo => ({ ...parcelLine(demo), typeCode: 'return_order' }) },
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
