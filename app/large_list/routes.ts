import { route } from '../shell/route'

export const listRoutes = {
  ListBench: route(() => import('./demo/ListBench')),
  ListDemo: route<{ name: string }>(() => import('./demo/ListDemo')),
}
