/** Gathers the routes of all features. Screens open each other by these names, never by import. */
import { shellRoutes } from './shell/routes'

export const routes = {
  ...shellRoutes,
}

export type Routes = typeof routes
