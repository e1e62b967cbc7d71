import type { GroupMember, ImGroup } from '../../core/types/groups'
import type { ImMessageRecord, ImSession } from '../../core/types/im'
import type { ShareRequest } from '../shareMessage'

/** What the settings of a group report to its open chat. */
export interface GroupChange {
  type?: string
  name?: string
  groupId?: string
  /** The JSON text of a join notice that was sent. */
  jsonStr?: string | null
  checkList?: GroupMember[]
  peopleNumber?: number
}

export interface ChatParams {
  /** The newest messages as the opener holds them, the oldest first. */
  messageHistory?: ImMessageRecord[]
  /** Sent as soon as the chat is open. */
  shareData?: ShareRequest
  /** The picker from which the share came; it closes with the chat. */
  goBackKey?: string
  isSearch?: boolean
  /** Called when the chat has opened, when it closes, and when its group was renamed. */
  onSessionChange?: (change?: GroupChange) => void
}

export interface SingleChatParams extends ChatParams {
  data?: Partial<ImSession>
  /** Given for the customer service. */
  kfName?: string
  titleName?: string
  /** A lesson, sent as soon as the chat is open. */
  learnData?: object
}

export interface GroupChatParams extends ChatParams {
  data?: Partial<Omit<ImGroup, 'type'>> & { type?: number }
  /** The card or the enterprise from which the user came. */
  MerchantData?: object | null
  merchantData?: object | null
  /** The members as they were kept on the phone. */
  checkListArr?: GroupMember[] | null
  /** Not read: the chat finds the portraits on the phone itself. */
  imageArr?: unknown
  /** Called when the user turns out to be no member any more. */
  onNoMember?: (group: Partial<ImGroup>) => void
}
