import { route } from '../../shell/route'

export const mainMineRoutes = {
  MainMine: route(() => import('./MainMine')),
}
