import type { GroupMember, ImGroup } from '../../core/types/groups'
import type { ImMessageRecord, ImSession } from '../../core/types/im'
import type { ShareRequest } from '../shareMessage'

/** A change in the settings of a group, reported to its open chat. */
export interface GroupChange {
  type?: string
  name?: string
  groupId?: string
  /** The notice about new members that was sent, as JSON. */
  jsonStr?: string | null
  checkList?: GroupMember[]
  peopleNumber?: number
}

export interface ChatParams {
  /** The newest messages, the oldest first, if the opener has them already. */
  messageHistory?: ImMessageRecord[]
  /** Content to share, which is sent as soon as the chat is open. */
  shareData?: ShareRequest
  /**
   * The navigation key of the picker that has opened the chat to share something. It closes together with the
   * chat.
   */
  goBackKey?: string
  isSearch?: boolean
  /** Called when the chat has opened, when it closes, and when its group was renamed. */
  onSessionChange?: (change?: GroupChange) => void
}

export interface SingleChatParams extends ChatParams {
  data?: Partial<ImSession>
  /** The name of the customer service, if the chat is with it. */
  kfName?: string
  titleName?: string
  /** A lesson, which is sent as soon as the chat is open. */
  learnData?: object
}

export interface GroupChatParams extends ChatParams {
  data?: Partial<Omit<ImGroup, 'type'>> & { type?: number }
  /** The card or the enterprise from which the user came. */
  MerchantData?: object | null
  merchantData?: object | null
  /** The members as saved on the phone. */
  checkListArr?: GroupMember[] | null
  /** Not read: the chat finds the portraits on the phone itself. */
  imageArr?: unknown
  /** The user is no longer a member of the group. The chat closes. */
  onNoMember?: (group: Partial<ImGroup>) => void
}
