/** A room's time on air: from the first data of a push until it is stopped, lost or cut. */
import { MINUTE } from '../../app/core/utils/dates'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { fansOf } from '../favourites/store'
import { tell } from '../push/tell'
import { sendCommand } from './commands'
import { Playlist } from './Playlist'
import { stopPlaying, stopTask } from './recordings'
import { BANNED, changeRoom, hasTimeLeft, ON_AIR, type StoredRoom } from './rooms'

export interface Broadcast {
  playlist: Playlist
  /** Ends the push that feeds the playlist now. The pusher is told of a ban. */
  endPush?: (isBan: boolean) => void
  /** Cancels the end that follows a lost push. */
  cancelEnd?: () => void
  /** When the minute that is being counted began. */
  minuteStart: number
  cancelMinute?: () => void
}

/** By the ids of their rooms. */
export const broadcasts = piece(() => new Map<string, Broadcast>())

const tellFollowers = (world: World, { owner, merchantCode, isPrivate }: StoredRoom) => {
  const { name: merchantName } = findEnterprise(world, merchantCode)
  const news = { merchantCode, merchantUserId: owner, merchantName, isPrivate }
  for (const userId of fansOf(world, 'company', merchantCode)) tell(world, userId, 'live', news)
}

/** Ends whatever keeps the room on air, and a running recording. */
export const goOffAir = (world: World, room: StoredRoom, isBan = false): void => {
  const broadcast = broadcasts(world).get(room.id)
  if (broadcast) {
    broadcasts(world).delete(room.id)
    broadcast.cancelEnd?.()
    broadcast.cancelMinute?.()
    broadcast.endPush?.(isBan)
    room.internals.oddTime = world.now() - broadcast.minuteStart
  }
  Object.assign(room.internals, { film: '', isPushedElsewhere: false })
  stopTask(world, room)
  world.line.forgetStanding(room.id)
  if (room.status === ON_AIR) changeRoom(world, room, { status: 0 })
}

export const cutIfOutOfTime = (world: World, room: StoredRoom): void => {
  if (hasTimeLeft(room) || room.status !== ON_AIR) return
  sendCommand(world, room, 'timeout', { liveDuration: room.liveDuration })
  goOffAir(world, room)
}

const countMinute = (world: World, room: StoredRoom, broadcast: Broadcast) => {
  broadcast.cancelMinute = world.after(broadcast.minuteStart + MINUTE - world.now(), () => {
    broadcast.minuteStart += MINUTE
    room.liveDuration++
    countMinute(world, room, broadcast)
    cutIfOutOfTime(world, room)
  })
}

export const mayGoOnAir = (room: StoredRoom): boolean =>
  room.status !== BANNED && hasTimeLeft(room) && !room.internals.isPushedElsewhere

/** The room's broadcast; one is begun if none runs. */
export const goOnAir = (world: World, room: StoredRoom): Broadcast => {
  const running = broadcasts(world).get(room.id)
  if (running) return running
  const broadcast = { playlist: new Playlist(), minuteStart: world.now() - room.internals.oddTime }
  broadcasts(world).set(room.id, broadcast)
  Object.assign(room.internals, { film: '', seededAudience: 0 })
  stopPlaying(room)
  changeRoom(world, room, { status: ON_AIR })
  countMinute(world, room, broadcast)
  tellFollowers(world, room)
  return broadcast
}

/** An empty reason lifts the ban. */
export const banRoom = (world: World, room: StoredRoom, reason: string): void => {
  if (!reason) {
    if (room.status === BANNED) changeRoom(world, room, { status: 0, reason })
    return
  }
  changeRoom(world, room, { status: BANNED, reason, recordingUrl: '' })
  sendCommand(world, room, 'recorded', { pushType: 'banned' })
  goOffAir(world, room, true)
}
