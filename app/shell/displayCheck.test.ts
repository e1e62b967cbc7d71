import { Dimensions } from 'react-native'
import { w1 } from '../component/screenScale'
import { hostScreen, restartClient } from '../core/native/hostScreen'
import { load, save } from '../core/state'
import { checkDisplay, followDisplay } from './displayCheck'

jest.mock('../core/native/hostScreen', () => ({
  hostScreen: { getDefaultDisplayDensity: jest.fn() },
  restartClient: jest.fn(),
}))

test.each([
  // before, restarts so far, now: restarts, count kept
  [null, null, 1080, 0, 0],
  [1080, 3, 1080, 0, 0],
  [1080, null, 1440, 1, 1],
  [1080, 5, 1440, 1, 6],
  [1080, 6, 1440, 0, 0],
  [1080, 2, undefined, 0, 0],
])('a width of %s after %s restarts, now %s', async (before, count, widthPixels, restarts, kept) => {
  jest.mocked(restartClient).mockClear()
  await save('disPlayWidth', before)
  await save('restartTime', count as number)
  jest.mocked(hostScreen.getDefaultDisplayDensity).mockImplementation(tell => tell({ widthPixels }))
  checkDisplay()
  await new Promise(done => setTimeout(done, 20))
  expect(restartClient).toHaveBeenCalledTimes(restarts)
  expect([await load('disPlayWidth'), await load('restartTime')]).toEqual([widthPixels ?? before, kept])
})

test('a foldable that was open at the start restarts the client once it is closed, and not when it turns', async () => {
  const show = (width: number, height: number) => {
    const metrics = { width, height, scale: 3, fontScale: 1 }
    Dimensions.set({ screen: metrics, window: metrics })
  }
  jest.mocked(restartClient).mockClear()
  jest.mocked(hostScreen.getDefaultDisplayDensity).mockImplementation(tell => tell({ widthPixels: 1080 }))
  show(700, 840)
  expect(w1(375)).toBe(700)
  const stop = followDisplay()
  show(840, 700)
  expect(restartClient).not.toHaveBeenCalled()
  show(360, 800)
  show(800, 360)
  await new Promise(done => setTimeout(done, 20))
  expect(restartClient).toHaveBeenCalledTimes(1)
  expect(await load('disPlayWidth')).toBe(1080)
  stop()
})
