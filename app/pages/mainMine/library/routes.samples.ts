/*
 * Names the user and mode for the library routes, without route samples.
 */
import { OWNER } from '../../../../e2e/routes/demoRecords'
import type { Samples } from '../../../../e2e/routes/samples'
import type { libraryRoutes } from './routes'

export default { user: OWNER, mode: 'BUSINESS', routes: {} } satisfies Samples<typeof libraryRoutes>
