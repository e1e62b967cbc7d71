import { screenSize } from '../core/native/screenSize'
import { h, w, w1, w2 } from './screenScale'

jest.mock('../core/native/screenSize')
const screen = (width: number, height: number) => jest.mocked(screenSize).mockReturnValue({ width, height })

test('design units follow the shorter side, drawing pixels their own side', () => {
  screen(360, 780)
  expect([w1(16), w1(343), w1(44), w1(1)]).toEqual([15, 329, 42, 0])
  expect([w(140), w(800), h(240)]).toEqual([40, 231, 84])
  expect(w2(16)).toBeCloseTo(15.36)
  screen(780, 360)
  expect([w1(16), w(140)]).toEqual([15, 87])
})
