/** 0 with a person, 1 in a group, 2 in the chat room of a live broadcast. */
export type ImChatType = 0 | 1 | 2

export type ImShareType =
  'shareGoods' | 'shareMerchant' | 'shareCard' | 'shareLive' | 'shareDynamic' | 'shareLearn'

export type ImMessageType =
  | 'text'
  | 'image'
  | 'videos'
  | 'audio'
  | 'goods'
  | 'Card'
  | 'learn'
  | ImShareType
  | 'shareUrl'
  | 'joinGroup'
  | 'redEnvelope'
  | 'customer'

export type ImSendState = 'send' | 'sendSuccessful' | 'sendFailure'

/** The client's own message format. Its JSON is the text of a message of the messaging service. */
export interface ImMessageEnvelope {
  type: ImMessageType | (string & {})
  /** A text, an address, or a record (as it is, or as JSON text), depending on the type. */
  text?: any
  from?: string
  sendTime?: string
  timestamp?: number
  /** Marks a message that was composed here and waits to be sent. It never leaves the phone. */
  messageLoad?: 'send'
  userName?: string
  headimg?: string
  groupId?: string
  groupIds?: string[]
  groupName?: string
  /** Seconds of a voice message. */
  duration?: number
  messageId?: string
  relationCode?: string
  [field: string]: any
}

/** A message as the messaging service keeps it: the envelope as JSON in `text`, or as a record in `ext`. */
export interface ImMessageRecord {
  messageId?: string
  text?: string
  ext?: Record<string, any>
  timestamp?: number | string
  /** 1 is being sent, 3 has failed; anything else was sent. */
  status?: number | string
}

/** A message that was composed on this phone and has not gone out. */
export interface UnsentMessage {
  envelope: ImMessageEnvelope
  /** The picture, video or recording that has not been uploaded yet. */
  localFile?: string
  /** Why the messaging service has refused it. */
  refusal?: string
  /** The user has deleted it, or sent it again as another message. The service may still list its own copy. */
  isDiscarded?: boolean
}

/** A conversation of the messaging service, with its last message. */
export interface ImConversation extends Pick<ImMessageRecord, 'text' | 'ext' | 'timestamp'> {
  /** The id of the peer, or of the group. */
  userId: string
  /** 0 with a person, 1 in a group, -1 anything else. */
  type: number | string
  /** Unread messages. */
  count: number | string
}

/** One entry of the list of conversations: a conversation joined with what the platform knows of its peer. */
export interface ImSession extends Pick<ImMessageRecord, 'text' | 'ext' | 'timestamp'> {
  /** The id of the peer, or of the group. */
  userId: string
  groupId?: string
  name?: string
  nickname?: string
  headimg?: string
  merchantName?: string
  merchantCode?: string
  merchantType?: string
  /** Separated by ",". */
  merchantPhone?: string
  owner?: string
  /** 0 with a person, else the type of the group. */
  type?: number
  count?: number | string
  /** The entry that stands for the customer service before anything was said. */
  isCustomer?: boolean
}

/** Something shared into a chat. Further fields depend on `shareType`. */
export interface ImShareMessage {
  /** What was shared, in the words of the share panel. */
  type?: string
  shareType?: ImShareType | ''
  titleString?: string
  imgUrl?: string
  /** The sender's note. */
  shareTextMessage?: string
  [field: string]: any
}

export interface RedEnvelopeMessage extends ImMessageEnvelope {
  contentText?: string
  /** Set for a task envelope, which leads to its attachment first. */
  attachedType?: 'goods' | 'dynamic' | ''
  /** Code of the goods, or id of the post. */
  attachedId?: string
  merchantCode?: string
  merchantUserId?: string
  toUserName?: string
  toUserheadImg?: string
  /** What the popup found out, for the list of claims: yuan won, the last status, and whether nothing was won. */
  amount?: string
  redStatus?: number
  whetherStatus?: boolean
}

export interface RedEnvelopeStatus {
  /** 1 open to the viewer, 2 claimed by him (with an amount) or used up, 3 expired. */
  status?: number
  data?: { amount?: number }
  relationCode?: string
}
