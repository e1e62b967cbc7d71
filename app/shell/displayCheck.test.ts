import { hostScreen, restartClient } from '../core/native/hostScreen'
import { load, save } from '../core/state'
import { checkDisplay } from './displayCheck'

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
