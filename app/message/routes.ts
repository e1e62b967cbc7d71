import { route } from '../core/routing/route'
import type { GoodsEvent } from '../core/types/goods'
import type { ImMessageRecord } from '../core/types/im'
import type { GroupChatParams, SingleChatParams } from './chat/params'
import type { GroupListParams } from './forward/groupList'
import type { ForwardGroupParams } from './forward/IMForwardingGroupList'
import type { ForwardSessionParams } from './forward/IMForwardSessionPage'
import type { ShareImParams } from './forward/shareIm'
import type { ImagePreviewParams } from './ImagePreviewPage'
import type { AttachmentPickResult } from './redEnvelope/attachment'
import type { SendRedEnvelopeParams } from './redEnvelope/IMSendRedEnvelopePage'
import type { AddAttachmentParams } from './redEnvelope/RedEnvelopeAddAttachment'
import type { ClaimsParams } from './redEnvelope/redEnvelopeReceiveList'
import type { SessionSearchParams } from './sessions/SessionSearchView'

export const messageRoutes = {
  IMSessionList: route(() => import('./sessions/IMSessionList')),
  SessionSearchView: route<SessionSearchParams>(() => import('./sessions/SessionSearchView')),
  IMSingleChatPage: route<SingleChatParams>(() => import('./chat/IMSingleChatPage')),
  IMGroupChatPage: route<GroupChatParams>(() => import('./chat/IMGroupChatPage')),
  ChatGoodsPicker: route<{ merchantCode: string }, GoodsEvent[]>(() => import('./input/ChatGoodsPicker')),
  IMForwardSessionPage: route<ForwardSessionParams>(() => import('./forward/IMForwardSessionPage')),
  IMForwardingGroupList: route<ForwardGroupParams>(() => import('./forward/IMForwardingGroupList')),
  shareIm: route<ShareImParams>(() => import('./forward/shareIm')),
  groupList: route<GroupListParams>(() => import('./forward/groupList')),
  QuickReplyPage: route<object, string>(() => import('./quickReply/QuickReplyPage')),
  AddQuickReplyPage: route<object, string>(() => import('./quickReply/AddQuickReplyPage')),
  IMSendRedEnvelopePage: route<SendRedEnvelopeParams, ImMessageRecord>(
    () => import('./redEnvelope/IMSendRedEnvelopePage'),
  ),
  RedEnvelopeAddAttachment: route<AddAttachmentParams, AttachmentPickResult>(
    () => import('./redEnvelope/RedEnvelopeAddAttachment'),
  ),
  redEnvelopeReceiveList: route<ClaimsParams>(() => import('./redEnvelope/redEnvelopeReceiveList')),

  // Nothing in the client opens these routes.
  IMSingleChatLargePage: route<SingleChatParams>(() => import('./chat/IMSingleChatLargePage')),
  ImagePreviewPage: route<ImagePreviewParams>(() => import('./ImagePreviewPage')),
}
