import { withTextIds } from '../../core/textIds'
import type { LiveFileRecord } from '../../core/types/live'
import { jsonParse } from '../../core/utils/json'
import type { GoodsSummary } from './merchanChange'

export interface GiftCommand {
  typeCode: 'gift'
  fromUserId?: string
  fromUserName?: string
  fromUserHeadimg?: string
  giftName?: string
}

/** Comes on the channel of the commands, without a `typeCode`. */
export interface LiveJoinNotice {
  typeCode?: undefined
  type: 'join'
  text: string
  userId?: string
}

export type LiveRoomCommand =
  | GiftCommand
  | ({ typeCode: 'file' } & LiveFileRecord)
  | ({ typeCode: 'merchandise' } & Omit<GoodsSummary, 'typeCode'>)
  | { typeCode: 'recording' }
  | { typeCode: 'recorded'; pushType: 'start' | 'switch' | 'banned' }
  | { typeCode: 'priceChange'; eventCode: string }
  | { typeCode: 'timeout'; liveDuration?: number }
  | LiveJoinNotice

const KINDS = ['gift', 'file', 'merchandise', 'recording', 'recorded', 'priceChange', 'timeout']

/** Null for what is no command, or one for another room. A join notice need not name its room. */
export const parseCommand = (cmdStr: string, chatroomId?: string): LiveRoomCommand | null => {
  const record = withTextIds(jsonParse(cmdStr))
  if (!record || !chatroomId) return null
  const isJoin = !record.typeCode && record.type === 'join' && typeof record.text === 'string'
  if (isJoin) return (record.groupId ?? chatroomId) === chatroomId ? record : null
  return record.groupId === chatroomId && KINDS.includes(record.typeCode) ? record : null
}
