import { OWNER } from '../../../e2e/routes/demoRecords'
import type { Samples } from '../../../e2e/routes/samples'
import type { galleryRoutes } from './routes'

export default {
  user: OWNER,
  mode: 'SHOPPING',
  routes: { ListDemo: { params: { name: '瀑布流' } } },
} satisfies Samples<typeof galleryRoutes>
