import { axisOf, barGeometry } from './barGeometry'

test.each([
  [0, true, [0, 1, 2, 3, 4]],
  [1, true, [0, 1]],
  [7, true, [0, 2, 4, 6, 8]],
  [0.05, false, [0, 0.01, 0.02, 0.03, 0.04, 0.05]],
  [0.7, false, [0, 0.2, 0.4, 0.6, 0.8]],
  [396, false, [0, 100, 200, 300, 400]],
  [12_000, false, [0, 5000, 10_000, 15_000]],
])('the axis up to %d', (highest, whole, marks) => expect(axisOf(highest, whole)).toEqual(marks))

const chart = (...values: number[][]) =>
  barGeometry({ labels: values[0].map(() => '07-01'), values, width: 347, height: 220, barWidth: 10 })

test('without days there is an axis; a tiny value shows beside a huge one, and zero does not', () => {
  expect(chart([]).marks).toHaveLength(5)
  const [tiny, huge, zero] = chart([0.05, 12_000, 0]).days.map(day => day.bars[0].height)
  expect([tiny, zero]).toEqual([1, 0])
  expect(huge).toBeCloseTo(186 * 0.8)
})

test.each([1, 7, 30])('neither labels nor bars of %d days overlap', count => {
  const ones = Array(count).fill(1)
  const { days } = chart(ones, ones)
  const centers = days.filter(day => day.isLabelled).map(day => day.center)
  const bars = days.flatMap(day => day.bars)
  expect(days.at(-1)!.isLabelled).toBe(true)
  expect(centers.filter((x, place) => x - centers[place - 1] < 30)).toEqual([])
  expect(bars.filter((bar, place) => bar.x + bar.width > bars[place + 1]?.x + 0.001)).toEqual([])
})
