import { BUYER, SHOP } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import type { merchantNewsRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: { Comlpaints: { params: { code: SHOP, complaintType: 'dynamic' } } },
} satisfies Samples<typeof merchantNewsRoutes>
