import { route } from '../shell/route'
import type { CitySelectParams } from './city/CitySelect'
import type { LocationFullScreenParams } from './places/LocationFullScreen'
import type { LocationSelectParams } from './places/LocationSelect'
import type { HtmlContentParams } from './web/HtmlContent'
import type { MineLearningHtmlParams } from './web/MineLearningHtml'

export const componentRoutes = {
  CitySelect: route<CitySelectParams>(() => import('./city/CitySelect')),
  HtmlContent: route<HtmlContentParams>(() => import('./web/HtmlContent')),
  LocationFullScreen: route<LocationFullScreenParams>(() => import('./places/LocationFullScreen')),
  LocationSelect: route<LocationSelectParams>(() => import('./places/LocationSelect')),
  MineLearningHtml: route<MineLearningHtmlParams>(() => import('./web/MineLearningHtml')),
  /** A paying screen, for the gallery. */
  PayDemo: route(() => import('./gallery/PayDemo')),
}
