import { tidy } from '../../core/tidyPayload'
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

/** A notice that somebody has joined. It arrives like a command, but without a `typeCode`. */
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

/** Reads a command. Returns null for other texts, and for commands to other rooms. A join notice may lack its room. */
export const parseCommand = (cmdStr: string, chatroomId?: string): LiveRoomCommand | null => {
  const record = tidy(jsonParse(cmdStr))
  if (!record || !chatroomId) return null
  const isJoin = !record.typeCode && record.type === 'join' && typeof record.text === 'string'
  if (isJoin) return (record.groupId ?? chatroomId) === chatroomId ? record : null
  return record.groupId === chatroomId && KINDS.includes(record.typeCode) ? record : null
}
