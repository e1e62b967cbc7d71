import type { Enterprise } from '../../core/types/enterprise'
import { distanceOf } from './rankTexts'

test.each([
  [880, '880.00m'],
  ['1234.5', '1.23km'],
  ['未知', ''],
  [undefined, ''],
])('an enterprise that is %s metres away says so', (distance, text) => {
  expect(distanceOf({ distance } as Enterprise)).toBe(text)
})
