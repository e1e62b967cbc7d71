import { route } from '../core/routing/route'
import type { Tag } from '../core/types/basics'
import type { City, PlaceResult } from '../core/types/places'
import type { CitySelectParams } from './city/CitySelect'
import type { IndustryParams } from './industry/TagListMerChant'
import type { VideoPageParams } from './media/AliyunPlayView'
import type { CheckInIdCardCameraParams } from './media/CheckInIdCardCamera'
import type { MediaPageParams } from './media/MediaPageView'
import type { VideoFile } from './media/PlayVideoView'
import type { LocationFullScreenParams } from './places/LocationFullScreen'
import type { LocationSelectParams } from './places/LocationSelect'
import type { HtmlContentParams } from './web/HtmlContent'
import type { MineLearningHtmlParams } from './web/MineLearningHtml'
import type { DayRange, TimeSelectViewParams } from './wheel/TimeSelectView'

export const componentRoutes = {
  CheckInIdCardCamera: route<CheckInIdCardCameraParams, string>(() => import('./media/CheckInIdCardCamera')),
  AliyunPlayView: route<VideoPageParams>(() => import('./media/AliyunPlayView')),
  CitySelect: route<CitySelectParams, City>(() => import('./city/CitySelect')),
  TagListMerChant: route<IndustryParams, Tag>(() => import('./industry/TagListMerChant')),
  Html5Advert: route<HtmlContentParams & { img?: string; h5Url?: string; wxUrl?: string }>(
    () => import('./web/HtmlContent'),
  ),
  HtmlContent: route<HtmlContentParams>(() => import('./web/HtmlContent')),
  LocationFullScreen: route<LocationFullScreenParams>(() => import('./places/LocationFullScreen')),
  LocationSelect: route<LocationSelectParams, PlaceResult>(() => import('./places/LocationSelect')),
  MineLearningHtml: route<MineLearningHtmlParams>(() => import('./web/MineLearningHtml')),
  MediaPageView: route<MediaPageParams>(() => import('./media/MediaPageView')),
  PlayVideoView: route<{ source: VideoFile }>(() => import('./media/PlayVideoView')),
  TimeSelectView: route<TimeSelectViewParams, DayRange>(() => import('./wheel/TimeSelectView')),

  // No screen opens these.
  LocationScrollScreen: route<LocationFullScreenParams>(() => import('./places/LocationScrollScreen')),
}
