import { Dimensions } from 'react-native'
import { orientation } from './orientation'

jest.mock('expo-screen-orientation', () => ({ lockAsync: async () => {}, OrientationLock: {} }))

const measure = (width: number, height: number) => {
  const window = { width, height, scale: 2, fontScale: 1 }
  Dimensions.set({ window, screen: window })
}

beforeEach(() => {
  jest.useFakeTimers()
  measure(400, 800)
})
afterEach(() => jest.useRealTimers())

test.each([
  ['has turned', 800, 400, true],
  ['stays as it is', 400, 700, false],
])('a screen that %s says so', async (_, width, height, turns) => {
  const answer = orientation.landscape()
  await jest.advanceTimersByTimeAsync(100)
  measure(width, height)
  await jest.advanceTimersByTimeAsync(600)
  expect(await answer).toBe(turns)
})
