import { route } from '../shell/route'
import type { ComlpaintsParams } from './Comlpaints'

export const merchantNewsRoutes = {
  Comlpaints: route<ComlpaintsParams>(() => import('./Comlpaints')),
}
