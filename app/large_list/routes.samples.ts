import type { Samples } from '../../e2e/routes/samples'
import type { listRoutes } from './routes'

export default {
  user: null,
  mode: 'SHOPPING',
  routes: { ListDemo: { params: { name: '瀑布流' } } },
} satisfies Samples<typeof listRoutes>
