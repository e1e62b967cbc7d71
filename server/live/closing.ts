import type { World } from '../core/world'
import { KICK_REASONS, kickFromRoom, roomMembers } from '../messenger/chatRooms'
import { goOffAir } from './broadcasts'
import { sendCommand } from './commands'
import { changeRoom, liveRooms, newKey } from './rooms'

/** Ends the live room of an enterprise that closes, for its host and for everybody in it. */
export const closeRoomOf = (world: World, merchantCode: string): void => {
  for (const room of liveRooms(world).values()) {
    if (room.merchantCode !== merchantCode) continue
    goOffAir(world, room)
    changeRoom(world, room, { recordingUrl: '' })
    room.internals.pushKey = newKey()
    // Guests are in no chat room: they read the room again, and see its end.
    sendCommand(world, room, 'recorded', { pushType: 'switch' })
    for (const userId of roomMembers(world, room.id))
      kickFromRoom(world, room.id, userId, KICK_REASONS.dissolved)
  }
}
