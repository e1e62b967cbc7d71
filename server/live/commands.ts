import type { World } from '../core/world'
import { admits } from './access'
import { liveRooms, type StoredRoom } from './rooms'

/**
 * Delivers a command to every client in the room, the host's included. Whoever comes later gets the goods or the file
 * that the host shows.
 */
export const sendCommand = (world: World, room: StoredRoom, typeCode: string, fields: object = {}): void =>
  world.line.pushToRoom(
    room.id,
    JSON.stringify({ ...fields, typeCode, groupId: room.id }),
    (visitor, password) => admits(world, room, visitor, password),
    typeCode === 'merchandise' || typeCode === 'file',
  )

/** Tells the rooms that show these goods, so that their hosts push them again. */
export const announcePrice = (world: World, eventCode: string): void => {
  for (const room of liveRooms(world).values()) {
    if (room.internals.pushedGoods === eventCode) sendCommand(world, room, 'priceChange', { eventCode })
  }
}
