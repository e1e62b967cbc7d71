import { type Cell, CellPool } from './CellPool'
import { type CellPlaces, cellsWithin } from './cellPlaces'
import { nextStretch, type Stretch } from './stretch'

const NOTHING: Stretch = { from: 0, to: 0 }

/** Follows what is seen of a list, and tells which of its cells have to be drawn. */
export class CellWindow {
  /** Points by which the list is scrolled. */
  offset = 0
  /** Height of the list's header. */
  top = 0
  readonly pool = new CellPool()
  private last = 0
  private drawn = NOTHING

  constructor(
    public visible: number,
    private places: CellPlaces,
  ) {}

  /** The cells lie elsewhere, or are other ones. */
  place(places: CellPlaces): void {
    if (places === this.places) return
    this.places = places
    this.drawn = NOTHING
  }

  get seen(): Stretch {
    const from = this.offset - this.top
    return { from, to: from + this.visible }
  }

  /** Gives boxes to the cells that have to be drawn, and answers those that show another item now. */
  show(): Cell[] {
    const { seen, drawn, last, offset, places, pool } = this
    this.last = offset
    // What the eye sees comes first, the rest right after it.
    const next = pool.cells.length ? nextStretch(drawn, seen, offset >= last, places.end) : seen
    if (!next) return []
    this.drawn = next
    return pool.show(...cellsWithin(places, next.from, next.to))
  }
}
