import { Dimensions } from 'react-native'
import { isTooNarrow, screenSize } from './screenSize'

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

test.each([
  ['whole', 891, 891],
  ['without the bars, as a start may tell it', 810, 891],
  ['one half of a divided screen', 430, 430],
])('pictures and videos fit into a window that is %s', (_, height, expected) => {
  const screen = { width: 411, height: 891, scale: 3, fontScale: 1 }
  Dimensions.set({ window: { ...screen, height }, screen })
  expect(screenSize()).toEqual({ width: 411, height: expected })
})
