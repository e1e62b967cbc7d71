import { TAP_SLOP } from '../../core/tapSlop'

export interface Drag {
  dx: number
  dy: number
}

const BARRAGE_DISTANCE = 50

/** Converts a drag on the screen to one in the room. The top of a rotated room is at the right edge of the phone. */
export const inRoom = ({ dx, dy }: Drag, isTurned: boolean): Drag =>
  isTurned ? { dx: dy, dy: -dx } : { dx, dy }

export const isDrag = ({ dx, dy }: Drag): boolean => Math.abs(dx) > TAP_SLOP || Math.abs(dy) > TAP_SLOP

/**
 * What a drag does when the finger is lifted. `step` is 1 for the next room and -1 for the previous one;
 * `barrage` is defined if the drag turns the comments on or off.
 */
export const decideSwipe = (
  { dx, dy }: Drag,
  pageHeight: number,
  rooms: number,
): { step: -1 | 0 | 1; barrage?: boolean } => ({
  step: rooms < 2 || Math.abs(dy) <= pageHeight / 5 ? 0 : dy < 0 ? 1 : -1,
  barrage: Math.abs(dx) > BARRAGE_DISTANCE ? dx < 0 : undefined,
})

export const neighbour = (index: number, step: number, rooms: number): number =>
  (index + step + rooms) % rooms
