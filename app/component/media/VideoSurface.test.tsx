import { render } from '@testing-library/react-native'
import { VideoSurface } from './VideoSurface'

const mockHear: Record<string, () => void> = {}
jest.mock('expo', () => ({
  useEventListener: (_: unknown, name: string, listener: () => void) => {
    mockHear[name] = listener
  },
}))
jest.mock('expo-video', () => ({
  useVideoPlayer: () => ({ play: () => {}, pause: () => {} }),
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
