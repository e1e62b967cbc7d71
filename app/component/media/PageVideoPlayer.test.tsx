import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { PageVideoPlayer } from './PageVideoPlayer'

const mockHear: Record<string, (event?: object) => void> = {}
jest.mock('expo', () => ({
  useEventListener: (_: unknown, name: string, listener: () => void) => {
    mockHear[name] = listener
  },
}))
jest.mock('expo-video', () => ({
  setVideoCacheSizeAsync: async () => {},
  useVideoPlayer: () => ({ play() {}, pause() {}, duration: 60, currentTime: 1 }),
  VideoView: 'VideoView',
}))
let mockTurns = true
jest.mock('../../core/native/orientation', () => ({
  orientation: { landscape: async () => mockTurns, portrait: async () => {} },
}))

test.each([
  ['the phone', true, 'surfaceView'],
  // As in one half of a divided screen.
  ['the client itself', false, 'textureView'],
])('a video in full screen that %s turns is drawn where it can follow', async (_, turns, surface) => {
  mockTurns = turns
  render(<PageVideoPlayer source={{ uri: 'https://a.com/a.mp4' }} width={360} height={390} />)
  await act(async () => {})
  await act(async () => mockHear.sourceLoad({ duration: 60 }))
  await act(async () => fireEvent.press(screen.getByLabelText('全屏')))
  expect(screen.UNSAFE_getByType('VideoView' as never).props.surfaceType).toBe(surface)
})
