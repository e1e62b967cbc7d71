import type { Samples } from '../../../../e2e/routes/samples'
import { industry } from '../../../../server/catalogue/industries'
import type { benchmarkMerchantRoutes, directoryRoutes } from './routes'

export default {
  user: null,
  mode: 'SHOPPING',
  routes: {
    MerChantBankTagList: { params: { tag: { code: 'food' } } },
    MerchantTagList: { params: { tag: industry('food') } },
  },
} satisfies Samples<typeof directoryRoutes & typeof benchmarkMerchantRoutes>
