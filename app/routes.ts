import { accountRoutes } from './account/routes'
import { cardRoutes } from './card/detail/routes'
import { componentRoutes } from './component/routes'
import type { AnswerOf, ParamsOf } from './core/routing/route'
import { customerRadarRoutes } from './customerData/routes'
import { addGoodRoutes } from './goods/publish/routes'
import { goodsRoutes } from './goods/routes'
import { supplyRoutes } from './goods/supply/routes'
import { homeRoutes, recommendRoutes } from './home/routes'
import { liveStartRoutes } from './liveplay/routes'
import { memberCardRoutes } from './member/routes'
import { MerchantCheckinRoutes } from './merchantCheckin/routes'
import { merchantNewsRoutes } from './merchantNews/routes'
import { IMGroupRoutes } from './message/groups/routes'
import { messageRoutes } from './message/routes'
import { noticeRoutes } from './notice/routes'
import { orderRoutes } from './order/routes'
import { mainClerkRoutes } from './pages/mainClerk/routes'
import { enterpriseRoutes } from './pages/mainMine/enterprise/routes'
import { libraryRoutes } from './pages/mainMine/library/routes'
import { mainMineRoutes } from './pages/mainMine/routes'
import { benchmarkMerchantRoutes, directoryRoutes } from './pages/myFavorite/directory/routes'
import { favoriteRoutes } from './pages/myFavorite/routes'
import { searchRoutes } from './pages/myFavorite/search/routes'
import { cartRoutes } from './product/cart/routes'
import { merchantProductRoutes } from './product/routes'
import { promoterRoutes } from './promoter/routes'
import { realEstateRoutes } from './RealEstate/enterpriseHome/routes'
import { estatePageRoutes } from './RealEstate/routes'
import { shareRoutes } from './share/routes'
import { galleryRoutes } from './shell/gallery/routes'
import { shellRoutes } from './shell/routes'
import { learningRoutes } from './shortVideo/learning/routes'
import { ShortVideoRoutes } from './shortVideo/routes'
import { customerRoutes } from './team/customers/routes'
import { recruitRoutes } from './team/recruit/routes'
import { teamRoutes } from './team/routes'
import { walletRoutes } from './wallet/routes'

/** The routes of all features. Screens open each other by these names, never by import. */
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

type Table = typeof routes
type RouteParams = { [K in keyof Table]: ParamsOf<Table[K]> }
type Answers = { [K in keyof Table as [AnswerOf<Table[K]>] extends [never] ? never : K]: AnswerOf<Table[K]> }

declare module './core/types/navigation' {
  interface Routes extends RouteParams {}
  interface RouteAnswers extends Answers {}
}
