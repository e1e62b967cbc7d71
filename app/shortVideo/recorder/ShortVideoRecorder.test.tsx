import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { toast } from '../../core/toast'
import { ShortVideoRecorder } from './ShortVideoRecorder'

const mockCamera = { record: jest.fn(), stop: jest.fn() }
jest.mock('../../core/native/videoCamera', () => ({
  VideoCamera: ({ ref, ...props }: any) => {
    ref.current = mockCamera
    return require('react').createElement('Camera', { testID: 'camera', ...props })
  },
}))
jest.mock('../../core/native/album', () => ({ album: { newestVideo: async () => null } }))
jest.mock('../../core/toast', () => ({ toast: jest.fn(), LONG: 3500 }))
jest.mock('../../component/media/VideoSurface', () => ({ VideoSurface: 'VideoSurface' }))
jest.mock('../../component/media/imagePicker', () => ({
  imagePicker: { showVideoPicker: (_: object, done: any) => done(null, [{ uri: 'file:///album.mp4' }]) },
}))

const previewed = () => screen.UNSAFE_queryByType('VideoSurface' as any)?.props.uri
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

const onStatus = jest.fn()

const openRecorder = async (cameraSays: 'ready' | 'unavailable') => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  render(<ShortVideoRecorder onStatus={onStatus} />)
  await pass(0)
  fireEvent(screen.getByTestId('camera'), cameraSays)
}

test('a recording cannot be stopped before 15 seconds, and ends by itself at 60', async () => {
  await openRecorder('ready')
  mockCamera.record.mockImplementation(
    seconds => new Promise(resolve => setTimeout(resolve, seconds * 1000, 'file:///film.mp4')),
  )
  fireEvent.press(screen.getByLabelText('录制'))
  await pass(14_900)
  fireEvent.press(screen.getByLabelText('停止'))
  expect(toast).toHaveBeenCalledWith('视频录制不能小于15秒', 3500)
  expect(mockCamera.stop).not.toHaveBeenCalled()
  await pass(45_000)
  expect(screen.getByText('59秒')).toBeTruthy()
  await pass(100)
  expect(previewed()).toBe('file:///film.mp4')
  expect(screen.queryByTestId('camera')).toBeNull()
})

test('without a camera the screen says so, and the album still gives a video', async () => {
  await openRecorder('unavailable')
  expect(screen.getByText('无法使用相机，可以从相册选择视频')).toBeTruthy()
  fireEvent.press(screen.getByText('相册'))
  expect(previewed()).toBe('file:///album.mp4')
  expect(onStatus.mock.calls.map(([{ status }]) => status)).toEqual(['loading', 'content'])
})
