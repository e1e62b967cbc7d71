import type { PushTogetherParams } from '../component/topPush/PushTogether'
import { route } from '../core/routing/route'
import type { HelpRole } from './help/calls'
import type { JoinDetailParams } from './help/JoinDetail'
import type { JoinDetailListParams } from './help/JoinDetailList'

export const noticeRoutes = {
  MessageService: route(() => import('./MessageService')),
  MessageCenterList: route<{ permission?: 0 | 1 }>(() => import('./list/MessageCenterList')),
  RadarMessageList: route(() => import('./list/RadarMessageList')),
  MessageNotifySetting: route(() => import('./MessageNotifySetting')),
  PushTogether: route<PushTogetherParams>(() => import('../component/topPush/PushTogether')),
  ServiceIndex: route(() => import('./help/ServiceIndex')),
  ServiceCore: route<{ type?: HelpRole }>(() => import('./help/ServiceCore')),
  HelpCenterHome: route<{ role?: HelpRole }>(() => import('./help/HelpCenterHome')),
  JoinDetailList: route<JoinDetailListParams>(() => import('./help/JoinDetailList')),
  JoinDetail: route<JoinDetailParams>(() => import('./help/JoinDetail')),
  FeedbackAdd: route<{ type?: HelpRole }>(() => import('./feedback/FeedbackAdd')),
  FeedbackList: route(() => import('./feedback/FeedbackList')),

  // Nothing in the client opens this route.
  MsgTipsDataView: route(() => import('./MsgTipsDataView')),
}
