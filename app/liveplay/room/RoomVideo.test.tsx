import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import type { VideoSurfaceProps } from '../../component/media/videoSurfaceProps'
import { RoomVideo } from './RoomVideo'

let mockVideo: VideoSurfaceProps
jest.mock('../../component/media/VideoSurface', () => ({
  VideoSurface: (props: VideoSurfaceProps) => {
    mockVideo = props
    return null
  },
}))

test.each([
  ['a tap on the play mark', () => fireEvent.press(screen.getByLabelText('播放'))],
  [
    'the return to the app',
    () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, hear]) => void hear('active')),
  ],
])('after a call a recording plays on with %s', (_, goOn) => {
  render(<RoomVideo uri="http://platform/1.mp4" />)
  expect(screen.queryByLabelText('播放')).toBeNull()
  act(() => mockVideo.onInterrupted?.())
  expect(mockVideo.paused).toBe(true)
  act(goOn)
  expect([mockVideo.paused, screen.queryByLabelText('播放')]).toEqual([false, null])
})
