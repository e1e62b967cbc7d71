import { NavigationContext } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { VideoPlayerView } from './VideoPlayerView'
import type { VideoSurfaceProps } from './videoSurfaceProps'

let mockSurface: VideoSurfaceProps
jest.mock('./VideoSurface', () => ({
  VideoSurface: (props: VideoSurfaceProps) => {
    mockSurface = props
    return null
  },
}))
jest.mock('../../core/native/album', () => ({ album: {} }))
let mockNetwork = (_connected: boolean) => {}
jest.mock('../../core/native/network', () => ({
  watchNetwork(changed: typeof mockNetwork) {
    mockNetwork = changed
    return () => {}
  },
}))

test('a video that does not play is tried in its other forms, and can be left when none plays', () => {
  const source = { uri: 'https://a.com/old.avi' }
  const converted = 'https://a.com/new.mp4'
  render(<VideoPlayerView source={source} videoPath="/picked.avi" sourceConvert={converted} showTitle />)
  for (const uri of ['/picked.avi', source.uri, converted]) {
    expect(mockSurface.uri).toBe(uri)
    act(() => mockSurface.onError!())
  }
  expect(screen.getByText('无法播放此视频')).toBeTruthy()
  expect(screen.getByLabelText('返回')).toBeTruthy()
})

test('a video that has lost the network goes on where it was once there is one', () => {
  render(<VideoPlayerView source={{ uri: 'https://a.com/a.mp4' }} seekTo={5} />)
  expect(mockSurface.startAt).toBe(5)
  act(() => mockSurface.onProgress!(42, 43))
  act(() => mockSurface.onError!())
  expect(screen.getByText('无法播放此视频')).toBeTruthy()
  act(() => mockNetwork(true))
  expect(screen.queryByText('无法播放此视频')).toBeNull()
  expect([mockSurface.startAt, mockSurface.paused]).toEqual([42, false])
})

test('a video pauses when another screen covers it', () => {
  const heard: Record<string, () => void> = {}
  const addListener = (event: string, hear: () => void) => {
    heard[event] = hear
    return () => {}
  }
  render(
    <NavigationContext value={{ addListener } as never}>
      <VideoPlayerView source={{ uri: 'https://a.com/a.mp4' }} />
    </NavigationContext>,
  )
  expect(mockSurface.paused).toBe(false)
  act(() => heard.blur())
  expect(mockSurface.paused).toBe(true)
})
