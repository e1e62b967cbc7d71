import { BUYER, demoOrder, MEMBER, OWNER, SHOP } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { currentDeals } from '../../server/trade/find'
import { type BatchOrder, orderStatus } from '../core/types/order'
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

const delegated = { user: '1006', mode: 'BUSINESS', params: { permissionCode: SHOP } } as const

const sold = ({ world }: Demo, test: (order: BatchOrder) => boolean) =>
  currentDeals(world).find(({ order }) => order.storeCode === SHOP && test(order))!.order

const returned = (demo: Demo) => sold(demo, ({ afterSale }) => afterSale?.typeCode === 'return_order')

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
    MerchantOrderDetail: { ...seller, params: demo => ({ orderCode: returned(demo).code }) },
    MerchantReturnLogisticsAgree: { ...seller, params: demo => ({ data: returned(demo) }) },
    OrderManagerIssueTab: delegated,
    OrderManagerPayTab: delegated,
    OrderManagerUnTakeTab: delegated,
    OrderManagerUnUsedTab: delegated,
    OrderNumberSubmit: {
      ...seller,
      params: demo => {
        const data = JSON.stringify(sold(demo, ({ addressType }) => addressType === 'merchant').code)
        return { type: 1, editorData: { type: 'QR_CODE', data } }
      },
    },
    PendingOrderList: seller,
    PermissionOrderFinish: delegated,
    StoreCompletedOrders: seller,
    OrderMerchantManagePage: {
      ...seller,
      params: { permissionPageKey: 'orderManagerPayTab', permissionCode: SHOP },
    },
    ProductAfterService: { params: parcelLine },
    ProductAfterServiceReturn: { params: demo => ({ ...parcelLine(demo), typeCode: 'return_order' }) },
    SubmitLogisticsNumber: {
      ...seller,
      params: demo => ({ orderData: demoOrder(demo, orderStatus.paid, MEMBER), type: 0 }),
    },
  },
} satisfies Samples<typeof orderRoutes>
