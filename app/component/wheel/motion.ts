/** How a wheel moves. Places are counted in rows; a wheel that wraps around goes on past its last row. */

/** Milliseconds in which a free wheel loses most of its speed. */
const GLIDE = 325
const SLOWEST = 180
const LONGEST = 1600

/** The row on which the wheel comes to rest when it is let go at `place` with `speed` rows a millisecond. */
export const restingRow = (place: number, speed: number, count: number, loops: boolean): number => {
  const row = Math.round(place + speed * GLIDE)
  return loops ? row : Math.min(Math.max(row, 0), count - 1)
}

/** Milliseconds from `place` to the resting row: far rows take longer, but nobody waits for a wheel. */
export const travelTime = (place: number, row: number): number =>
  Math.min(SLOWEST + Math.sqrt(Math.abs(row - place)) * 220, LONGEST)

/** The index of the entry that stands at a row of a wheel that may have turned around. */
export const entryAt = (row: number, count: number): number => ((row % count) + count) % count

/** The row nearest to `from` that shows an entry, so that a wheel takes the shorter way round. */
export const rowOf = (entry: number, from: number, count: number, loops: boolean): number => {
  if (!loops) return entry
  const turn = Math.round((from - entry) / count)
  return entry + turn * count
}

/** Past its ends a wheel that does not wrap around follows the finger only a little. */
export const heldBack = (place: number, count: number, loops: boolean): number => {
  if (loops) return place
  if (place < 0) return place * 0.3
  const last = count - 1
  return place > last ? last + (place - last) * 0.3 : place
}
