import { realEstateRoutes } from './enterpriseHome/routes'
import { estatePageRoutes } from './estate/routes'
import { mainClerkRoutes } from './pages/mainClerk/routes'

/** Gathers the routes of all features. Screens open each other by these names, never by import. */

import { accountRoutes } from './account/routes'
import { cardRoutes } from './card/routes'
import { MerchantCheckinRoutes } from './checkin/routes'
import { componentRoutes } from './component/routes'
import { customerRoutes } from './customers/routes'
import { benchmarkMerchantRoutes, directoryRoutes } from './directory/routes'
import { enterpriseRoutes } from './enterprise/routes'
import { goodsRoutes } from './goods/routes'
import { IMGroupRoutes } from './groups/routes'
import { homeRoutes, recommendRoutes } from './home/routes'
import { learningRoutes } from './learning/routes'
import { libraryRoutes } from './library/routes'
import { liveStartRoutes } from './live/routes'
import { memberCardRoutes } from './member/routes'
import { merchantNewsRoutes } from './merchantNews/routes'
import { messageRoutes } from './message/routes'
import { noticeRoutes } from './notice/routes'
import { orderRoutes } from './order/routes'
import { mainMineRoutes } from './pages/mainMine/routes'
import { favoriteRoutes } from './pages/myFavorite/routes'
import { cartRoutes } from './product/cart/routes'
import { merchantProductRoutes } from './product/routes'
import { promoterRoutes } from './promoter/routes'
import { addGoodRoutes } from './publishing/routes'
import { customerRadarRoutes } from './radar/routes'
import { recruitRoutes } from './recruit/routes'
import { searchRoutes } from './search/routes'
import { shareRoutes } from './share/routes'
import { galleryRoutes } from './shell/gallery/routes'
import type { ParamsOf } from './shell/route'
import { shellRoutes } from './shell/routes'
import { ShortVideoRoutes } from './shortVideo/routes'
import { supplyRoutes } from './supply/routes'
import { teamRoutes } from './team/routes'
import { walletRoutes } from './wallet/routes'

export const routes = {
  ...accountRoutes,
  ...cardRoutes,
  ...addGoodRoutes,
  ...galleryRoutes,
  ...goodsRoutes,
  ...directoryRoutes,
  ...benchmarkMerchantRoutes,
  ...favoriteRoutes,
  ...searchRoutes,
  ...homeRoutes,
  ...enterpriseRoutes,
  ...libraryRoutes,
  ...liveStartRoutes,
  ...realEstateRoutes,
  ...estatePageRoutes,
  ...mainClerkRoutes,
  ...mainMineRoutes,
  ...recommendRoutes,
  ...orderRoutes,
  ...noticeRoutes,
  ...shareRoutes,
  ...shellRoutes,
  ...supplyRoutes,
  ...componentRoutes,
  ...merchantProductRoutes,
  ...cartRoutes,
  ...walletRoutes,
  ...teamRoutes,
  ...customerRoutes,
  ...customerRadarRoutes,
  ...recruitRoutes,
  ...promoterRoutes,
  ...messageRoutes,
  ...IMGroupRoutes,
  ...MerchantCheckinRoutes,
  ...ShortVideoRoutes,
  ...learningRoutes,
  ...memberCardRoutes,
  ...merchantNewsRoutes,
}

type RouteParams = { [K in keyof typeof routes]: ParamsOf<(typeof routes)[K]> }

declare module './core/types/navigation' {
  interface Routes extends RouteParams {}
}
