import { route } from './route'

export const shellRoutes = {
  ChooseClient: route(() => import('./ChooseClient')),
}
