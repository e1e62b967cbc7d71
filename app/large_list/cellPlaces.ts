/** Where the cells of a list lie whose heights are known. Each goes into the column that ends first. */
export interface CellPlaces {
  tops: number[]
  heights: readonly number[]
  columns: number[]
  /** The height of all cells together. */
  end: number
  highest: number
}

export const placeCells = (heights: readonly number[], columnCount: number): CellPlaces => {
  const ends = new Array<number>(columnCount).fill(0)
  const tops: number[] = []
  const columns: number[] = []
  for (const height of heights) {
    let column = 0
    for (let other = 1; other < columnCount; other++) if (ends[other] < ends[column]) column = other
    tops.push(ends[column])
    columns.push(column)
    ends[column] += height
  }
  const highest = heights.reduce((most, height) => Math.max(most, height), 0)
  return { tops, heights, columns, end: Math.max(...ends), highest }
}

/** The first cell whose top is not above `offset`: tops never decrease from one cell to the next. */
const firstFrom = (tops: readonly number[], offset: number): number => {
  let from = 0
  let to = tops.length
  while (from < to) {
    const middle = (from + to) >> 1
    if (tops[middle] < offset) from = middle + 1
    else to = middle
  }
  return from
}

/** First and last index of the cells that may reach into a stretch; the last is smaller when there are none. */
export const cellsWithin = ({ tops, highest }: CellPlaces, from: number, to: number): [number, number] => [
  firstFrom(tops, from - highest),
  firstFrom(tops, to) - 1,
]
