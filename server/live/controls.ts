import type { Control } from '../core/control'
import { muteInRoom } from '../messenger/chatRooms'
import { banRoom, cutIfOutOfTime, goOffAir } from './broadcasts'
import { decideCover } from './covers'
import { reportPoorNetwork } from './pushSocket'
import { changeRoom, findRoom, ON_AIR } from './rooms'

export const liveControls: Record<string, Control> = {
  /** {roomId, reason}: an empty reason lifts the ban. */
  liveBan: ({ roomId, reason = '' }, world) => banRoom(world, findRoom(world, roomId), reason),
  /** {roomId, passed} */
  liveCover: ({ roomId, passed }, world) => decideCover(findRoom(world, roomId), passed),
  /** {roomId, timePack?, liveDuration?} */
  liveTime({ roomId, timePack, liveDuration }, world) {
    const room = findRoom(world, roomId)
    room.timePack = timePack ?? room.timePack
    room.liveDuration = liveDuration ?? room.liveDuration
    cutIfOutOfTime(world, room)
  },
  /** {roomId, userId} */
  liveMute: ({ roomId, userId }, world) => muteInRoom(world, roomId, userId, Number.POSITIVE_INFINITY),
  /** {roomId, on}: a PC pushes, or stops. */
  liveElsewhere({ roomId, on }, world) {
    const room = findRoom(world, roomId)
    goOffAir(world, room)
    room.internals.isPushedElsewhere = Boolean(on)
    if (on) changeRoom(world, room, { status: ON_AIR, recordingUrl: '' })
  },
  /** {roomId}: the host's pusher reports a poor network. */
  liveNetwork: ({ roomId }, world) => reportPoorNetwork(findRoom(world, roomId)),
}
