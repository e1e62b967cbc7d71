import type { Tag } from '../../core/types/basics'
import { w1 } from '../screenScale'
import { sectionAt, sectionOffsets } from './sectionOffsets'

const main = (cells: number): Tag => ({ code: '', name: '', subs: Array(cells).fill({}) })

test('sections follow each other without the empty industries, and a position finds its section', () => {
  const offsets = sectionOffsets([main(3), main(0), main(1)])
  expect(offsets).toHaveLength(3)
  expect(Math.abs(offsets[1] - (w1(148) + 1))).toBeLessThan(2)
  expect([-20, offsets[1] - 1, offsets[1], 9999].map(y => sectionAt(offsets, y))).toEqual([0, 0, 1, 1])
})
