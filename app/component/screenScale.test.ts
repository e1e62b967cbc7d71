import { Dimensions } from 'react-native'
import { h, w, w1, w2 } from './screenScale'

const turn = (width: number, height: number) => {
  const screen = { width, height, scale: 3, fontScale: 1 }
  Dimensions.set({ window: screen, screen })
}

test('design units follow the shorter side, drawing pixels their own side', () => {
  turn(360, 780)
  expect([w1(16), w1(343), w1(44), w1(1)]).toEqual([15, 329, 42, 0])
  expect([w(140), w(800), h(240)]).toEqual([40, 231, 84])
  expect(w2(16)).toBeCloseTo(15.36)
  turn(780, 360)
  expect([w1(16), w(140)]).toEqual([15, 87])
})

test('a foldable that is opened keeps the design units with which its lists were laid out', () => {
  turn(360, 840)
  const folded = w1(343)
  turn(712, 800)
  expect(w1(343)).toBe(folded)
})
