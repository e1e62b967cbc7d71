import { OWNER } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import type { shellRoutes } from './routes'

export default { user: OWNER, mode: 'SHOPPING', routes: {} } satisfies Samples<typeof shellRoutes>
