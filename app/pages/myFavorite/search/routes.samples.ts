import { SHOP } from '../../../../e2e/routes/demoRecords'
import type { Samples } from '../../../../e2e/routes/samples'
import type { searchRoutes } from './routes'

export default {
  user: null,
  mode: 'SHOPPING',
  routes: { SearchProduct: { params: { code: SHOP } } },
} satisfies Samples<typeof searchRoutes>
