import type { Samples } from '../../e2e/routes/samples'
import type { homeRoutes, recommendRoutes } from './routes'

export default {
  user: null,
  mode: 'SHOPPING',
  routes: {
    MerchantDragonList: { params: { search: '桃', typeCode: ['original', 'universalRebate'] } },
    Recommend: { params: { typeCode: 'recommend' } },
  },
} satisfies Samples<typeof homeRoutes & typeof recommendRoutes>
