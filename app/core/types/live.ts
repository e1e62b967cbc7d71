import type { LibraryFile } from '../calls/library'
import type { EpochSeconds, Flag } from './basics'
import type { Enterprise, EnterpriseType } from './enterprise'

/** The live room of one enterprise; every owner has one. */
export interface LiveChatroom {
  id: string
  /** Set by the client, equal to `id`. */
  chatroomId?: string
  owner: string
  title: string
  /** "未设置" while the owner has given none. */
  description: string
  /** The published cover, and one that waits for its review. */
  bgUrl: string
  auditUrl: string
  /** 2: show `auditUrl`. */
  bgStatus: number
  /** Audit of the cover: 0 in review, 2 refused, others passed. */
  auditStatus: number
  /** 1 broadcasting, 2 banned for `reason`. */
  status: number
  reason: string
  isPrivate: Flag
  /** Three to six digits, for the owner's eyes only. */
  password?: string
  /** A recording that plays in place of the live picture. */
  recordingUrl: string
  /** Minutes of broadcasting: held, -1 for no limit, and used. A new room may lack the latter. */
  timePack: number
  liveDuration?: number
}

/** A live room in a list, with what its card shows of the enterprise. */
export interface LiveRoomEntry extends Omit<LiveChatroom, 'password'> {
  merchantCode: string
  name: string
  headimg: string
  bgUrls?: string[]
  merchantType: EnterpriseType
  merchantTypeStatus: Enterprise['status']
  /** People in the room. */
  affiliations_count: number
}

/** A room on air, of an enterprise in which the user works. */
export interface LiveStripItem {
  merchantUserId: string
  merchantCode: string
  merchantName: string
  merchantHeadimgUrl: string[]
  /** "1" for a brand. */
  channel: string
  isPrivate: Flag
}

export interface RoomMember {
  userId: string
  nickname?: string
  headimg?: string
}

/** A red packet that a viewer can pay to the host. */
export interface LiveGift {
  code: string
  name: string
  /** Fen. */
  price: number
}

/** A file of the library, as the rooms list and push it. */
export interface LiveFileRecord extends LibraryFile {
  userId?: string
  fileStatus?: number
}

/** What a share of a live room says beside the room. */
export interface SharedRoom {
  /** User code of the person to whom purchases are credited. */
  clerk_code?: string
  /** The enterprise on whose behalf the room was shared: its goods are shown. */
  channelCode?: string
}

/** One of the viewer's enterprises that sells the goods of a room's enterprise. */
export interface RelatedStore {
  merchant?: Pick<Enterprise, 'code' | 'name' | 'headimg' | 'bgUrls' | 'userId' | 'tagCode' | 'tagName'>
  /** The viewer's card there. */
  clerk?: { name: string; role: number }
  /** How many of those goods it offers. */
  eventNum: number
}

export interface LiveRecordingFile {
  file_id: string
  file_name: string
  file_bg: string
  video_url: string
  /** It plays in the room now. */
  isPlay: Flag
  createdTime?: number
}

/** An announced broadcast. */
export interface LivePrecast {
  id: string
  chatroomId: string
  title: string
  bgUrl: string
  /** Epoch seconds. */
  beginTime: EpochSeconds
}

export interface RecordingTemplate {
  templateName: string
  /** Seconds. */
  duration: number
}

/** The recording service: -1 never bought, 0 run out, 1 in force. */
export type RecordingService = -1 | 0 | 1
