/** Gathers the routes of all features. Screens open each other by these names, never by import. */
import { listRoutes } from './large_list/routes'
import { shellRoutes } from './shell/routes'

export const routes = {
  ...listRoutes,
  ...shellRoutes,
}

export type Routes = typeof routes
