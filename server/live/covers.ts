import type { World } from '../core/world'
import type { StoredRoom } from './rooms'

const REVIEW_TIME = 10_000
const WAITING = 0

export const decideCover = (room: StoredRoom, passed: boolean): void => {
  if (!room.auditUrl) return
  if (passed) Object.assign(room, { bgUrl: room.auditUrl, auditUrl: '', bgStatus: 1, auditStatus: 1 })
  else room.auditStatus = 2
}

/** A new cover waits for its review, and passes by itself. */
export const submitCover = (world: World, room: StoredRoom, auditUrl: string): void => {
  if (auditUrl === room.bgUrl) {
    Object.assign(room, { auditUrl: '', bgStatus: 1, auditStatus: 1 })
    return
  }
  Object.assign(room, { auditUrl, bgStatus: 2, auditStatus: WAITING })
  const pass = () => {
    if (room.auditUrl === auditUrl && room.auditStatus === WAITING) decideCover(room, true)
  }
  world.after(REVIEW_TIME, pass, 'liveCover')
}
