import { route } from '../../core/routing/route'
import type { BrowseRecordParams } from './MyBrowseRecordLists'

export const favoriteRoutes = {
  MyFavorite: route(() => import('./MyFavorite')),
  SearchMyFavorite: route(() => import('./SearchMyFavorite')),
  MyFocusStoreList: route(() => import('./MyFocusStoreList')),
  MyBrowseRecordLists: route<BrowseRecordParams>(() => import('./MyBrowseRecordLists')),
}
