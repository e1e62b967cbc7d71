import { act } from '@testing-library/react-native'
import { showPictures } from '../../component/media/showPictures'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { capture } from '../../core/native/capture'
import MineQrcodePicture from './MineQrcodePicture'

jest.mock('../../core/native/album', () => ({ album: {} }))
jest.mock('../../core/native/capture', () => ({ capture: jest.fn() }))
const captures = jest.mocked(capture)

const toasts: string[] = []
listen('toast', ({ message }) => toasts.push(message))

beforeEach(() => {
  jest.useFakeTimers()
  captures.mockReset().mockRejectedValue(new Error('no view'))
  toasts.length = 0
})
afterEach(() => jest.useRealTimers())

const open = () => renderScreen(<MineQrcodePicture operate="share" />)
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

test('a picture that cannot be taken is tried once more, then the user is told', async () => {
  open()
  await showPictures()
  await pass(1500)
  expect([captures.mock.calls.length, toasts]).toEqual([1, []])
  await pass(10_000)
  expect([captures.mock.calls.length, toasts]).toEqual([2, ['分享失败']])
})

test('whoever leaves before the picture is taken is left alone', async () => {
  open().unmount()
  await pass(10_000)
  expect(captures).not.toHaveBeenCalled()
})
