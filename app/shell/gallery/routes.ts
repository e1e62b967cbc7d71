import { route } from '../../core/routing/route'

/** Screens for developers. A release has none of them. */
export const galleryRoutes = {
  KitGallery: route(() => import('../KitGallery')),
  PayDemo: route(() => import('../../component/gallery/PayDemo')),
  ListBench: route(() => import('../../large_list/demo/ListBench')),
  PlainRows: route(() => import('./PlainRows')),
  ListDemo: route<{ name: string }>(() => import('../../large_list/demo/ListDemo')),
}
