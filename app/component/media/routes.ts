import { route } from '../../shell/route'
import type { MediaPageParams } from './MediaPageView'

export const mediaRoutes = {
  MediaPageView: route<MediaPageParams>(() => import('./MediaPageView')),
}
