import { BUYER } from '../../../e2e/routes/demoRecords'
import type { Samples } from '../../../e2e/routes/samples'
import type { favoriteRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: { MyBrowseRecordLists: { params: { typeTxt: 'browse' } } },
} satisfies Samples<typeof favoriteRoutes>
