import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { listen } from '../../core/events'
import { permissions } from '../../core/native/permissions'
import { FramedCamera } from './FramedCamera'

const mockTake = jest.fn(async () => ({ uri: 'file:///card.jpg' }))
jest.mock('expo-camera', () => ({
  CameraView: ({ ref, ...props }: any) => {
    ref.current = { takePictureAsync: mockTake }
    return require('react').createElement('Camera', { testID: 'camera', ...props })
  },
}))

test.each([
  ['starts', [], '相机正在启动，请稍后再拍', 0],
  ['is ready', ['cameraReady'], undefined, 1],
  // A browser reports both.
  ['is missing', ['mountError', 'cameraReady'], '无法打开相机，请从相册选择', 0],
])('the button of a camera that %s', async (_, events, told, pictures) => {
  let message: string | undefined
  const stop = listen('toast', toast => {
    message = toast.message
  })
  const onPress = jest.fn()
  render(<FramedCamera hint="" onPress={onPress} />)
  for (const event of events) fireEvent(screen.getByTestId('camera'), event)
  await act(async () => fireEvent.press(screen.getByLabelText('拍照')))
  expect([message, onPress.mock.calls.length]).toEqual([told, pictures])
  stop()
})

test('a camera that was allowed in the settings takes the picture', async () => {
  let tell = (_state: AppStateStatus) => {}
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    tell = listener
    return { remove: () => undefined } as never
  })
  jest.spyOn(permissions, 'mayUseCamera').mockResolvedValue(true)
  const onPress = jest.fn()
  render(<FramedCamera hint="" onPress={onPress} />)
  fireEvent(screen.getByTestId('camera'), 'mountError')
  await act(async () => tell('active'))
  expect(screen.queryByText('无法打开相机，请从相册选择')).toBeNull()
  fireEvent(screen.getByTestId('camera'), 'cameraReady')
  await act(async () => fireEvent.press(screen.getByLabelText('拍照')))
  expect(onPress).toHaveBeenCalledTimes(1)
})
