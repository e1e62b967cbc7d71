import { route } from '../shell/route'

export const homeRoutes = {
  MainHome: route(() => import('./MainHome')),
}
