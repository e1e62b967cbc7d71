import { BUYER, demoOrder, OWNER } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { orderStatus } from '../core/types/order'
import type { walletRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    BankCardNewCompany: { user: OWNER, mode: 'BUSINESS' },
    UserThirdPathPay: {
      params: demo => {
        const { code, totalPrice } = demoOrder(demo, orderStatus.unpaid)
        return { data: { orderCodes: code }, type: 'batchProduct', title: '订单', payPrice: totalPrice / 100 }
      },
    },
    WalletPaymentOfOrders: { params: demo => ({ oderData: [demoOrder(demo, orderStatus.unpaid)] }) },
  },
} satisfies Samples<typeof walletRoutes>
