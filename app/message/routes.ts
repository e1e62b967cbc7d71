import { route } from '../core/routing/route'
import type { GroupChatParams, SingleChatParams } from './chat/params'
import type { GroupListParams } from './forward/groupList'
import type { ForwardGroupParams } from './forward/IMForwardingGroupList'
import type { ForwardSessionParams } from './forward/IMForwardSessionPage'
import type { ShareImParams } from './forward/shareIm'
import type { ImagePreviewParams } from './ImagePreviewPage'
import type { ChatGoodsPickerParams } from './input/ChatGoodsPicker'
import type { QuickReplyParams } from './quickReply/QuickReplyPage'
import type { SendRedEnvelopeParams } from './redEnvelope/IMSendRedEnvelopePage'
import type { AddAttachmentParams } from './redEnvelope/RedEnvelopeAddAttachment'
import type { ClaimsParams } from './redEnvelope/redEnvelopeReceiveList'
import type { SessionSearchParams } from './sessions/SessionSearchView'

export const messageRoutes = {
  IMSessionList: route(() => import('./sessions/IMSessionList')),
  SessionSearchView: route<SessionSearchParams>(() => import('./sessions/SessionSearchView')),
  IMSingleChatPage: route<SingleChatParams>(() => import('./chat/IMSingleChatPage')),
  IMSingleChatLargePage: route<SingleChatParams>(() => import('./chat/IMSingleChatLargePage')),
  IMGroupChatPage: route<GroupChatParams>(() => import('./chat/IMGroupChatPage')),
  ChatGoodsPicker: route<ChatGoodsPickerParams>(() => import('./input/ChatGoodsPicker')),
  IMForwardSessionPage: route<ForwardSessionParams>(() => import('./forward/IMForwardSessionPage')),
  IMForwardingGroupList: route<ForwardGroupParams>(() => import('./forward/IMForwardingGroupList')),
  shareIm: route<ShareImParams>(() => import('./forward/shareIm')),
  groupList: route<GroupListParams>(() => import('./forward/groupList')),
  QuickReplyPage: route<QuickReplyParams>(() => import('./quickReply/QuickReplyPage')),
  AddQuickReplyPage: route<{ onSaved?: () => void }>(() => import('./quickReply/AddQuickReplyPage')),
  IMSendRedEnvelopePage: route<SendRedEnvelopeParams>(() => import('./redEnvelope/IMSendRedEnvelopePage')),
  RedEnvelopeAddAttachment: route<AddAttachmentParams>(
    () => import('./redEnvelope/RedEnvelopeAddAttachment'),
  ),
  redEnvelopeReceiveList: route<ClaimsParams>(() => import('./redEnvelope/redEnvelopeReceiveList')),
  ImagePreviewPage: route<ImagePreviewParams>(() => import('./ImagePreviewPage')),
}
