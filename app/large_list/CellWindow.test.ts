import { CellWindow } from './CellWindow'
import { placeCells } from './cellPlaces'

const heights = Array.from({ length: 500 }, (_, i) => 80 + ((i * 53) % 7) * 40)
const VISIBLE = 800

test.each([1, 2, 3])('in %i columns all in view is drawn, in few steps and with the same boxes', columns => {
  const places = placeCells(heights, columns)
  const view = new CellWindow(VISIBLE, places)
  let steps = 0
  const boxes: number[] = []
  const way = Array.from({ length: 200 }, (_, i) => i * 70)
  for (const offset of [...way, ...way.toReversed()]) {
    view.offset = offset
    const late = view.late()
    const coming = view.coming()
    if (late.length + coming.length) steps++
    for (const cell of [...late, ...coming]) cell.drawn = cell.index
    const shown = view.pool.cells.map(({ index }) => index)
    const inView = heights.flatMap((height, index) =>
      places.tops[index] < offset + VISIBLE && places.tops[index] + height > offset ? [index] : [],
    )
    expect(new Set(shown).size).toBe(shown.length)
    expect(shown).toEqual(expect.arrayContaining(inView))
    boxes.push(shown.length)
  }
  expect(steps).toBeLessThan(60)
  expect(boxes.at(-1)).toBeLessThan(boxes[1] * 1.5)
})

test('columns end within one cell of each other', () => {
  const { tops, columns, end } = placeCells(heights, 2)
  const ends = [0, 1].map(column =>
    Math.max(...heights.map((height, i) => (columns[i] === column ? tops[i] + height : 0))),
  )
  expect(Math.max(...ends)).toBe(end)
  expect(end - Math.min(...ends)).toBeLessThanOrEqual(Math.max(...heights))
})
