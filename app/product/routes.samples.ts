import { BUYER, demoCart, demoGoods, GOODS } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { freightTemplates } from '../../server/freight/templates'
import type { merchantProductRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    EventOrderConfirm: { params: demo => ({ data: demoGoods(demo) }) },
    LogisticsDetail: { params: ({ world }) => ({ code: [...freightTemplates(world).keys()][0] }) },
    MerchantProduct: { params: { eventCode: GOODS } },
    ProductOrderInputView: { params: demo => ({ data: demoGoods(demo) }) },
    ShoppingCartSubmitAddress: {
      params: demo => ({ data: demoCart(demo) }),
    },
  },
} satisfies Samples<typeof merchantProductRoutes>
