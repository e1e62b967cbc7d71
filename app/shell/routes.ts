import { route } from './route'

export const shellRoutes = {
  KitGallery: route(() => import('./KitGallery')),
}
