import { colors } from '../theme'
import { titleBarLook } from './titleBarLook'

test.each([
  [-80, '#FFFFFF00', 0, colors.onMain],
  [100, '#FFFFFF80', 128 / 255, colors.onMain],
  [199, '#FFFFFFfe', 254 / 255, colors.onMain],
  [200, '#FFFFFFff', 1, colors.title],
])('a title bar that is full at 200 is at %d %s', (y, backgroundColor, opacity, iconColor) => {
  expect(titleBarLook(y, 200)).toEqual({ backgroundColor, opacity, iconColor })
})
