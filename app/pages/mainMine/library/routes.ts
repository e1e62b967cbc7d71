import { route } from '../../../shell/route'

export const libraryRoutes = {
  FolderDownload: route(() => import('./FolderDownload')),
  FolderIndex: route<{ code?: string }>(() => import('./FolderIndex')),
}
