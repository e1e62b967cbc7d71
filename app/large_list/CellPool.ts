/** A box of a list that shows one item after another while the list moves. */
export interface Cell {
  index: number
  /** The index of the item that the box has rendered last. While `index` is being rendered, the two differ. */
  drawn: number
  redraw: () => void
}

/** The boxes of a list. A box whose item has left takes the next one that comes, so their number stays. */
export class CellPool {
  readonly cells: Cell[] = []

  of(index: number): Cell | undefined {
    return this.cells.find(cell => cell.index === index)
  }

  /** Gives a box to an item: one that shows none from `first` to `last`, or a new one. */
  give(index: number, first: number, last: number): Cell {
    const cell = this.cells.find(cell => cell.index < first || cell.index > last) ?? this.add()
    cell.index = index
    return cell
  }

  private add(): Cell {
    const cell = { index: -1, drawn: -1, redraw: () => {} }
    this.cells.push(cell)
    return cell
  }
}
