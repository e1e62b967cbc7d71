import { act, renderHook } from '@testing-library/react-native'
import { location } from '../../core/mapKit'
import { useOwnPosition } from './useOwnPosition'

jest.mock('../../core/mapKit', () => ({ location: jest.fn() }))

test('a map that finds no position gives up, until it shows something else', async () => {
  jest.useFakeTimers()
  jest.mocked(location).mockRejectedValue(new Error('the positioning is turned off'))
  const { rerender } = renderHook((place: string) => useOwnPosition(true, '我的位置', place), {
    initialProps: '凤起路',
  })
  await act(() => jest.advanceTimersByTimeAsync(2500))
  expect(location).toHaveBeenCalledTimes(2)
  await act(() => jest.advanceTimersByTimeAsync(600_000))
  expect(location).toHaveBeenCalledTimes(3)
  rerender('延安路')
  expect(location).toHaveBeenCalledTimes(4)
})
