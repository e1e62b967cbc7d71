/** The chat rooms of live broadcasts: without history, conversations or unread counts. */

import { IM_CODES } from '../../app/core/calls/messenger'
import { jsonParse } from '../../app/core/utils/json'
import { readableJson } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { liveRooms } from '../live/rooms'
import { demoMutes } from '../live/table'
import { people } from '../people/people'
import { signal } from './events'
import { newMessageId } from './inboxes'

interface ChatRoom {
  members: Set<string>
  /** Those whose socket broke while they were in the room. */
  lost: Set<string>
  /** Until when somebody may not speak. */
  mutedUntil: Map<string, number>
}

/** Why somebody was removed from a room. */
export const KICK_REASONS = { removed: 0, dissolved: 1, offline: 2 } as const

const rooms = piece(() => new Map<string, ChatRoom>())

const roomOf = (world: World, id: string): ChatRoom => {
  if (!liveRooms(world).has(id)) refuse('聊天室不存在', '700')
  if (!rooms(world).has(id))
    rooms(world).set(id, {
      members: new Set(),
      lost: new Set(),
      mutedUntil: new Map(demoMutes[id]?.map(userId => [userId, Number.POSITIVE_INFINITY])),
    })
  return rooms(world).get(id)!
}

export const roomMembers = (world: World, chatroomId: string): string[] => [
  ...roomOf(world, chatroomId).members,
]

export const joinRoom = (world: World, chatroomId: string, userId: string): void => {
  const { members } = roomOf(world, chatroomId)
  if (members.has(userId)) return
  const nickname = people(world).get(userId)?.user.nickname
  for (const other of members)
    signal(world, other, { event: 'userJoinChatroom', payload: { chatroomId, userId, nickname } })
  members.add(userId)
}

export const leaveRoom = (world: World, chatroomId: string, userId: string): void => {
  const { members, lost } = roomOf(world, chatroomId)
  members.delete(userId)
  lost.delete(userId)
}

export const kickFromRoom = (world: World, chatroomId: string, userId: string, aReason: number): void => {
  leaveRoom(world, chatroomId, userId)
  signal(world, userId, { event: 'beKickedReason', payload: { chatroomId, aReason } })
}

/** 0 milliseconds lift the ban. */
export const muteInRoom = (world: World, chatroomId: string, userId: string, milliseconds: number): void => {
  roomOf(world, chatroomId).mutedUntil.set(userId, world.now() + milliseconds)
}

export const mutedInRoom = (world: World, chatroomId: string): string[] =>
  [...roomOf(world, chatroomId).mutedUntil]
    .filter(([, until]) => until > world.now())
    .map(([userId]) => userId)

/** Hands a text to the others in the room, under the sender's own name. Answers the message's id. */
export const sayInRoom = (world: World, chatroomId: string, from: string, text: string): string => {
  const { members, mutedUntil } = roomOf(world, chatroomId)
  if (!members.has(from)) refuse('你不在聊天室中', IM_CODES.notMember)
  if (world.now() < (mutedUntil.get(from) ?? 0)) refuse('你已被禁言', IM_CODES.muted)
  const record = jsonParse(readableJson(text))
  const messageId = newMessageId()
  const { nickname: userName, headimg } = people(world).get(from)?.user ?? {}
  const payload = {
    ...(record && typeof record === 'object' ? record : { text }),
    from,
    userName,
    headimg,
    messageId,
    chatroomId,
  }
  for (const other of members) if (other !== from) signal(world, other, { event: 'receiveMessage', payload })
  return messageId
}

export const dropFromRooms = (world: World, userId: string): void => {
  for (const { members, lost } of rooms(world).values()) if (members.delete(userId)) lost.add(userId)
}

/** A socket that is back hears of the rooms that it lost, so that it joins them again; a new one does not. */
export const tellLostRooms = (world: World, userId: string, isBack: boolean): void => {
  for (const [chatroomId, { lost }] of rooms(world)) {
    if (lost.delete(userId) && isBack) kickFromRoom(world, chatroomId, userId, KICK_REASONS.offline)
  }
}
