import { CellPool } from './CellPool'
import { cellsWithin, placeCells } from './cellPlaces'

const heights = Array.from({ length: 500 }, (_, i) => 80 + ((i * 53) % 7) * 40)

test.each([1, 2, 3])('in %i columns every cell in view has a box, and boxes are used again', columns => {
  const places = placeCells(heights, columns)
  const pool = new CellPool()
  const boxes: number[] = []
  for (let offset = 0; offset < places.end; offset += 173) {
    pool.show(...cellsWithin(places, offset, offset + 800))
    const shown = pool.cells.map(({ index }) => index)
    expect(new Set(shown).size).toBe(shown.length)
    const inView = heights.flatMap((height, index) =>
      places.tops[index] < offset + 800 && places.tops[index] + height > offset ? [index] : [],
    )
    expect(shown).toEqual(expect.arrayContaining(inView))
    boxes.push(shown.length)
  }
  expect(boxes.at(-1)).toBeLessThan(boxes[0] * 2)
})

test('columns end within one cell of each other', () => {
  const { tops, columns, end } = placeCells(heights, 2)
  const ends = [0, 1].map(column =>
    Math.max(...heights.map((height, i) => (columns[i] === column ? tops[i] + height : 0))),
  )
  expect(Math.max(...ends)).toBe(end)
  expect(end - Math.min(...ends)).toBeLessThanOrEqual(Math.max(...heights))
})
