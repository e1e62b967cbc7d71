import { route } from '../../core/routing/route'

export const mainMineRoutes = {
  MainMine: route(() => import('./MainMine')),
}
