import { accountEndpoints } from '../account/accounts'
import { addressEndpoints } from '../account/addresses'
import { appleEndpoints } from '../account/apple'
import { captchaEndpoints } from '../account/captchaEndpoints'
import { certificationEndpoints } from '../account/certifications'
import { inboxPage } from '../account/inbox'
import { loginEndpoints } from '../account/logins'
import { passwordEndpoints } from '../account/passwords'
import { pinEndpoints } from '../account/pins'
import { profileEndpoints } from '../account/profiles'
import { registrationEndpoints } from '../account/registration'
import { sessionEndpoints } from '../account/session'
import { userDataEndpoints } from '../account/userData'
import { wechatBindingEndpoints } from '../account/wechatBinding'
import { cardEndpoints } from '../cards/endpoints'
import { catalogueEndpoints } from '../catalogue/endpoints'
import { documentPage } from '../documents/page'
import { branchEndpoints } from '../enterprises/branches'
import { cancellationEndpoints } from '../enterprises/cancellation'
import { merchantEndpoints } from '../enterprises/endpoints'
import { ownEnterpriseEndpoints } from '../enterprises/own'
import { favouriteEndpoints } from '../favourites/endpoints'
import { feedEndpoints } from '../feeds/endpoints'
import { galleryEndpoints } from '../gallery/endpoints'
import { gatewayEndpoints } from '../gateway/endpoints'
import { cashierPage } from '../gateway/payPage'
import { goodsEndpoints } from '../goods/endpoints'
import { groupEndpoints } from '../groups/groups'
import { learningPage } from '../learning/page'
import { mapSearch } from '../map/search'
import { mapTiles } from '../map/tiles'
import { memberEndpoints } from '../member/endpoints'
import { messageEndpoints } from '../messages/endpoints'
import { olderMessageEndpoints } from '../messages/olderMessages'
import { picturePage } from '../pictures/page'
import { placeEndpoints } from '../places/answers'
import { posterEndpoints } from '../posters/endpoints'
import { posterPage } from '../posters/page'
import { productEndpoints } from '../product/endpoints'
import { radarEndpoints } from '../radar/endpoints'
import { searchEndpoints } from '../search/endpoints'
import { codePicturePage } from '../share/codePictures'
import { shareEndpoints } from '../share/endpoints'
import { settleInPage } from '../share/settleInPage'
import { sharedPage } from '../share/sharedPage'
import { shortLinkPage } from '../share/shortLinks'
import { mediaEndpoints, uploadPage } from '../storage/endpoints'
import { objectPage } from '../storage/page'
import { cartEndpoints } from '../trade/cartEndpoints'
import { guessEndpoints } from '../trade/guesses'
import { orderEndpoints } from '../trade/orderEndpoints'
import { wechatEndpoints } from '../wechat/standIn'
import { workbenchEndpoints } from '../workbench/endpoints'
import type { Endpoint } from './answers'
import type { Page } from './page'

/** Everything that the local platform answers, feature by feature. */
export const endpoints: Endpoint[] = [
  ...sessionEndpoints,
  ...loginEndpoints,
  ...appleEndpoints,
  ...registrationEndpoints,
  ...captchaEndpoints,
  ...passwordEndpoints,
  ...accountEndpoints,
  ...addressEndpoints,
  ...certificationEndpoints,
  ...profileEndpoints,
  ...wechatBindingEndpoints,
  ...galleryEndpoints,
  ...mediaEndpoints,
  ...placeEndpoints,
  ...catalogueEndpoints,
  ...merchantEndpoints,
  ...cancellationEndpoints,
  ...ownEnterpriseEndpoints,
  ...branchEndpoints,
  ...goodsEndpoints,
  ...feedEndpoints,
  ...productEndpoints,
  ...cartEndpoints,
  ...searchEndpoints,
  ...orderEndpoints,
  ...guessEndpoints,
  ...posterEndpoints,
  ...cardEndpoints,
  ...favouriteEndpoints,
  ...radarEndpoints,
  ...userDataEndpoints,
  ...messageEndpoints,
  ...olderMessageEndpoints,
  ...groupEndpoints,
  ...wechatEndpoints,
  ...shareEndpoints,
  ...gatewayEndpoints,
  ...memberEndpoints,
  ...pinEndpoints,
  ...workbenchEndpoints,
]

/** Addresses beside the services: pictures, stored objects, pages that stand in for other apps. */
export const pages: Page[] = [
  inboxPage,
  documentPage,
  picturePage,
  posterPage,
  objectPage,
  uploadPage,
  mapTiles,
  mapSearch,
  cashierPage,
  learningPage,
  sharedPage,
  settleInPage,
  codePicturePage,
  shortLinkPage,
]
