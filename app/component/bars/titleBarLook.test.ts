import { titleBarLook } from './titleBarLook'

test.each([
  [-80, '#ffffff00', 0, '#ffffff'],
  [100, '#ffffff80', 128 / 255, '#ffffff'],
  [199, '#fffffffe', 254 / 255, '#ffffff'],
  [200, '#ffffffff', 1, '#323232'],
])('a title bar that is full at 200 is at %d %s', (y, backgroundColor, opacity, iconColor) => {
  expect(titleBarLook(y, 200)).toEqual({ backgroundColor, opacity, iconColor })
})
