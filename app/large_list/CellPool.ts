/** A box of a list that shows one item after another while the list moves. */
export interface Cell {
  index: number
  redraw: () => void
}

/** The boxes of a list. A box whose item has left takes the next one that comes, so their number stays. */
export class CellPool {
  readonly cells: Cell[] = []

  /** Gives every item from `first` to `last` a box, and answers the boxes that show another item now. */
  show(first: number, last: number): Cell[] {
    const shown = new Set<number>()
    const free: Cell[] = []
    for (const cell of this.cells) {
      if (cell.index < first || cell.index > last) free.push(cell)
      else shown.add(cell.index)
    }
    const changed: Cell[] = []
    for (let index = first; index <= last; index++) {
      if (shown.has(index)) continue
      const cell = free.pop() ?? this.add()
      cell.index = index
      changed.push(cell)
    }
    return changed
  }

  private add(): Cell {
    const cell = { index: -1, redraw: () => {} }
    this.cells.push(cell)
    return cell
  }
}
