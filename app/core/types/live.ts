import type { Flag } from './basics'
import type { Enterprise, EnterpriseType } from './enterprise'

/** The live room of one enterprise; every owner has one. */
export interface LiveChatroom {
  id: string
  /** Set by the client, equal to `id`. */
  chatroomId?: string
  owner: string
  merchantCode: string
  title: string
  /** "未设置" while the owner has given none. */
  description: string
  /** The published cover, and one that waits for its review. */
  bgUrl: string
  auditUrl: string
  /** 2: show `auditUrl`. */
  bgStatus: number
  /** Of the cover: 0 in review, 2 refused, others passed. */
  auditStatus: number
  /** 1 broadcasting, 2 banned for `reason`. */
  status: number
  reason: string
  isPrivate: Flag
  /** Three to six digits, for the owner's eyes only. */
  password?: string
  /** A recording that plays in place of the live picture. */
  recordingUrl: string
  /** Minutes of broadcasting: held, -1 for no limit, and used. */
  timePack: number
  liveDuration: number
}

/** A live room in a list, with what its card shows of the enterprise. */
export interface LiveRoomEntry extends Omit<LiveChatroom, 'password'> {
  name: string
  code: string
  userId: string
  headimg: string
  bgUrls: string[]
  merchantType: EnterpriseType
  merchantTypeStatus: Enterprise['status']
  /** People in the room. */
  affiliations_count: number
}
