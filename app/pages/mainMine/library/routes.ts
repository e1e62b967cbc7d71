/*
 * Maps the two library screens to functions that import them.
 */
import { route } from '../../../core/routing/route'

export const libraryRoutes = {
  FolderDownload: route(() => import('./FolderDownload')),
  FolderIndex: route<{ code?: string }>(() => import('./FolderIndex')),
}
