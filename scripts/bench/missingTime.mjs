/** Two cells of a column may be so many points apart. */
const SPACE = 16

/**
 * Milliseconds in which cells were missing in view while a list was scrolled down. Each frame of the page has its time
 * `now`, the offset `seen` of the list, and the points `left` between the end of the view and that of the rendered cells.
 * Until the next frame the browser scrolls on over the same cells, at an even speed.
 */
export const missingTime = frames =>
  frames.slice(1).reduce((sum, { now, seen }, i) => {
    const before = frames[i]
    const way = Math.max(0, seen - before.seen)
    const left = before.left + SPACE
    const share = left < 0 ? 1 : left < way ? (way - left) / way : 0
    return sum + share * (now - before.now)
  }, 0)
