import { render } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { VideoSurface } from './VideoSurface'

const mockHear: Record<string, () => void> = {}
jest.mock('expo', () => ({
  useEventListener: (_: unknown, name: string, listener: () => void) => {
    mockHear[name] = listener
  },
}))
const mockPlayer = { play: jest.fn(), pause: () => {} }
jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView: () => null,
}))

test.each([
  [false, 1],
  [true, 0],
])('a video that repeats (%s) has ended %i times after one round', (repeat, ends) => {
  const onEnd = jest.fn()
  render(<VideoSurface uri="a.mp4" width={1} height={1} paused={false} repeat={repeat} onEnd={onEnd} />)
  mockHear.playToEnd()
  expect(onEnd).toHaveBeenCalledTimes(ends)
})

test.each([
  [false, 1],
  [true, 0],
])('a video that is paused (%s) plays on %i times when the user comes back to the app', (paused, times) => {
  render(<VideoSurface uri="a.mp4" width={1} height={1} paused={paused} />)
  mockPlayer.play.mockClear()
  jest.mocked(AppState.addEventListener).mock.lastCall![1]('active')
  expect(mockPlayer.play).toHaveBeenCalledTimes(times)
})
