const { missingTime } = require('./missingTime.mjs')

/** Two frames 100 ms apart, between which the list is scrolled by 400 points. */
const frames = (left: number) => [
  { now: 0, seen: 0, left },
  { now: 100, seen: 400, left: 1000 },
]

test.each([
  ['enough cells', 400, 0],
  ['cells for half of the way', 184, 50],
  ['a gap from the beginning', -100, 100],
  ['the end of all cells', Number.POSITIVE_INFINITY, 0],
])('%s', (_, left, missing) => {
  expect(missingTime(frames(left))).toBe(missing)
})
