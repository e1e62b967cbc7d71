import { Dimensions } from 'react-native'
import { isTooNarrow } from './screenSize'

test.each([
  ['as at the start', 411, 891, false],
  ['turned', 891, 411, false],
  ['in another resolution', 409, 887, false],
  ['with contents one step larger', 384, 832, true],
])('style sheets on a display %s', (_, width, height, expected) => {
  const screen = { width, height, scale: 3, fontScale: 1 }
  Dimensions.set({ window: screen, screen })
  expect(isTooNarrow()).toBe(expected)
})
