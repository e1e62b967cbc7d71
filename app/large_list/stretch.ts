/** A part of a list, in points from its first cell. */
export interface Stretch {
  from: number
  to: number
}

/** Drawn beyond the visible part in the direction of the scroll, and against it. */
const AHEAD = 1000
const BEHIND = 300
/** New cells come in when less than this is left. Several at once cost less than one after the other. */
const LEFT_AHEAD = 400
const LEFT_BEHIND = 100

/** What a list has to draw now, or null while enough is drawn around the visible part. */
export const nextStretch = (drawn: Stretch, seen: Stretch, down: boolean, end: number): Stretch | null => {
  const above = down ? LEFT_BEHIND : LEFT_AHEAD
  const below = down ? LEFT_AHEAD : LEFT_BEHIND
  const isEnough = Math.max(0, seen.from - above) >= drawn.from && Math.min(end, seen.to + below) <= drawn.to
  if (isEnough) return null
  return { from: seen.from - (down ? BEHIND : AHEAD), to: seen.to + (down ? AHEAD : BEHIND) }
}
