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
