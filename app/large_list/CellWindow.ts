import { type Cell, CellPool } from './CellPool'
import { type CellPlaces, cellsWithin } from './cellPlaces'

/** Cells are rendered for so many points beyond the visible part, in the direction of the scroll and against it. */
const AHEAD = 2800
const BEHIND = 300
/** New cells are rendered once fewer points are left. Many at once cost less than one after the other. */
const LEFT_AHEAD = 1200
const LEFT_BEHIND = 100

/** Follows what is seen of a list, and tells which of its cells have to be drawn. */
export class CellWindow {
  /** Points by which the list is scrolled. */
  offset = 0
  /** Height of the list's header. */
  top = 0
  readonly pool = new CellPool()
  private last = 0
  private isDown = true

  constructor(
    public visible: number,
    /** The cells may come to lie elsewhere, or be other ones. */
    public places: CellPlaces,
  ) {}

  get seen() {
    const from = this.offset - this.top
    return { from, to: from + this.visible }
  }

  /** The boxes of cells that the eye sees and that are not drawn yet. */
  late(): Cell[] {
    if (this.offset !== this.last) this.isDown = this.offset > this.last
    this.last = this.offset
    const boxes = this.around(0, 0).map(index => this.pool.of(index) ?? this.give(index))
    return boxes.filter(cell => cell.drawn !== cell.index)
  }

  /** Boxes for the cells that will come into view, once few of them are left. */
  coming(): Cell[] {
    const isMissing = (index: number) => !this.pool.of(index)
    if (!this.around(LEFT_AHEAD, LEFT_BEHIND).some(isMissing)) return []
    return this.around(AHEAD, BEHIND)
      .filter(isMissing)
      .map(index => this.give(index))
  }

  private give(index: number): Cell {
    const near = this.around(AHEAD, BEHIND)
    return this.pool.give(index, near[0], near[near.length - 1])
  }

  /** What lies in view, and beyond it in the direction of the scroll and against it. */
  private around(ahead: number, behind: number): number[] {
    const { from, to } = this.seen
    const [above, below] = this.isDown ? [behind, ahead] : [ahead, behind]
    const [first, last] = cellsWithin(this.places, from - above, to + below)
    return Array.from({ length: Math.max(0, last - first + 1) }, (_, i) => first + i)
  }
}
