import { NavigationContext } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { VideoSurface } from './VideoSurface'
import type { VideoSurfaceProps } from './videoSurfaceProps'

const mockHear: Record<string, (event?: object) => void> = {}
jest.mock('expo', () => ({
  useEventListener: (_: unknown, name: string, listener: () => void) => {
    mockHear[name] = listener
  },
}))
const mockPlayer = {
  play: jest.fn(),
  pause: () => {},
  status: 'readyToPlay',
  duration: 60,
  currentTime: 20,
  playing: false,
}
/** What `expo-video` was asked for, in order. */
const mockAsked: unknown[] = []
let mockBegin = () => {}
jest.mock('expo-video', () => ({
  setVideoCacheSizeAsync: async () => void mockAsked.push('bound'),
  useVideoPlayer: (source: object, begin: (player: object) => void) => {
    mockAsked.push(source)
    mockBegin = () => begin(mockPlayer)
    return mockPlayer
  },
  VideoView: 'VideoView',
}))

const show = async (props: Partial<VideoSurfaceProps> = {}) => {
  render(<VideoSurface uri="https://a.com/a.mp4" width={1} height={1} paused={false} {...props} />)
  await act(async () => {})
}

test('the cache is bounded before there is a player, which would forbid it', async () => {
  await show()
  expect(mockAsked.slice(0, 2)).toEqual(['bound', { uri: 'https://a.com/a.mp4', useCaching: true }])
})

test('the player gets no touches, which it would report at wrong places', async () => {
  await show()
  expect(screen.toJSON()).toMatchObject({
    props: { style: { pointerEvents: 'none' } },
    children: [{ type: 'VideoView' }],
  })
})

test.each([
  ['https://a.com/live.m3u8?key=1', 'the list of a live stream', false],
  ['file:///film.mp4', 'a file of the phone', false],
  ['HTTPS://a.com/film.MOV', 'a stored video', true],
])('%s, %s, is kept: %s', async (uri, _, useCaching) => {
  await show({ uri })
  expect(mockAsked.at(-1)).toEqual({ uri, useCaching })
})

test.each([
  [false, 1],
  [true, 0],
])('a video that repeats (%s) has ended %i times after one round', async (repeat, ends) => {
  const onEnd = jest.fn()
  await show({ repeat, onEnd })
  mockHear.playToEnd()
  expect(onEnd).toHaveBeenCalledTimes(ends)
})

test.each([
  [false, 1],
  [true, 0],
])(
  'a video that is paused (%s) plays on %i times when the user comes back to the app',
  async (paused, times) => {
    await show({ paused })
    mockPlayer.play.mockClear()
    jest.mocked(AppState.addEventListener).mock.lastCall![1]('active')
    expect(mockPlayer.play).toHaveBeenCalledTimes(times)
  },
)

test.each([
  ['a call', false, 1],
  // It plays again before JavaScript hears that it had stopped.
  ['a jump on the time line', true, 0],
])('%s interrupts a video: %s', async (_, playing, times) => {
  const onInterrupted = jest.fn()
  await show({ onInterrupted })
  Object.assign(mockPlayer, { playing })
  mockHear.playingChange({ isPlaying: false })
  expect(onInterrupted).toHaveBeenCalledTimes(times)
})

test('a paused video on a covered screen gives its player back, and goes on where it was', async () => {
  jest.useFakeTimers()
  const hear: Record<string, () => void> = {}
  const addListener = (event: string, listener: () => void) => {
    hear[event] = listener
    return () => {}
  }
  const film = (paused: boolean) => (
    <NavigationContext value={{ addListener } as never}>
      <VideoSurface uri="https://a.com/a.mp4" width={1} height={1} paused={paused} />
    </NavigationContext>
  )
  render(film(false))
  await act(async () => {
    hear.blur()
    jest.runAllTimers()
  })
  expect(screen.UNSAFE_queryByType('VideoView' as never)).toBeTruthy()
  screen.rerender(film(true))
  expect(screen.UNSAFE_queryByType('VideoView' as never)).toBeNull()

  mockPlayer.currentTime = 0
  await act(async () => hear.focus())
  mockBegin()
  expect(mockPlayer.currentTime).toBe(20)
  jest.useRealTimers()
})
