import { route } from '../core/routing/route'

export const shellRoutes = {
  ChooseClient: route(() => import('./ChooseClient')),
}
