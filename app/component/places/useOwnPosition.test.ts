import { act, renderHook } from '@testing-library/react-native'
import { fakeNavigation, screenAround } from '../../core/hooks/renderScreen'
import { location } from '../../core/mapKit'
import { useOwnPosition } from './useOwnPosition'

jest.mock('../../core/mapKit', () => ({ location: jest.fn() }))

const navigation = fakeNavigation()
const wrapper = screenAround(navigation)
const cover = (covers: boolean) => act(() => navigation.cover(covers))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a map that finds no position gives up, until it shows something else', async () => {
  jest.mocked(location).mockRejectedValue(new Error('the positioning is turned off'))
  const { rerender } = renderHook((place: string) => useOwnPosition(true, '我的位置', place), {
    initialProps: '凤起路',
    wrapper,
  })
  await act(() => jest.advanceTimersByTimeAsync(2500))
  expect(location).toHaveBeenCalledTimes(2)
  await act(() => jest.advanceTimersByTimeAsync(600_000))
  cover(true)
  cover(false)
  expect(location).toHaveBeenCalledTimes(3)
  rerender('延安路')
  expect(location).toHaveBeenCalledTimes(4)
})

test('behind another screen a map does not look for the position', async () => {
  jest
    .mocked(location)
    .mockReset()
    .mockResolvedValue({ result: true, data: { longitude: 120, latitude: 30 } } as never)
  renderHook(() => useOwnPosition(true, '我的位置', '凤起路'), { wrapper })
  await act(() => jest.advanceTimersByTimeAsync(45_000))
  expect(location).toHaveBeenCalledTimes(2)
  cover(true)
  await act(() => jest.advanceTimersByTimeAsync(600_000))
  expect(location).toHaveBeenCalledTimes(2)
  cover(false)
  expect(location).toHaveBeenCalledTimes(3)
})
