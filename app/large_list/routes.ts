import { route } from '../shell/route'

export const listRoutes = {
  ListBench: route(() => import('./ListBench')),
  ListDemo: route(() => import('./ListDemo')),
}
