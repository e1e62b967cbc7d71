import type { Control } from '../core/control'
import { groups } from '../groups/store'
import { liveRooms } from '../live/rooms'
import { people } from '../people/people'
import { joinRoom, KICK_REASONS, kickFromRoom, sayInRoom } from './chatRooms'
import { connectionsOf, cutOff, disconnect } from './events'
import { recall, send } from './sending'

export const messengerControls: Record<string, Control> = {
  /** {from, to, text, type?, …}: a message to a person, a group or a chat room. Answers its id. */
  say({ from, to, ...fields }, world) {
    const { nickname: userName, headimg } = people(world).get(from)?.user ?? {}
    const envelope = { type: 'text', from, userName, headimg, timestamp: world.now(), ...fields }
    if (!liveRooms(world).has(to)) return send(world, from, to, groups(world).has(to) ? 1 : 0, envelope).id
    joinRoom(world, to, from)
    return sayInRoom(world, to, from, JSON.stringify(envelope))
  },
  /** {from, to, messageId} */
  recall: ({ from, to, messageId }, world) => recall(world, from, to, messageId),
  /** {userId, offline?}: cuts or restores a person's socket. Answers how many he has open. */
  messenger({ userId, offline }, world) {
    if (offline) {
      cutOff(world).add(userId)
      disconnect(world, userId)
    } else if (offline === false) cutOff(world).delete(userId)
    return connectionsOf(world, userId).length
  },
  /** {chatroomId, userId, reason?} */
  kick: ({ chatroomId, userId, reason = KICK_REASONS.removed }, world) =>
    kickFromRoom(world, chatroomId, userId, reason),
}
