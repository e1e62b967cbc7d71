import { act, renderHook } from '@testing-library/react-native'
import { fakeNavigation, screenAround } from '../../core/hooks/renderScreen'
import { usePhase } from './usePhase'

jest.mock('../../core/native/animation', () => ({ useNativeDriver: false }))

test('a movement without an end rests while another screen covers its own', () => {
  jest.useFakeTimers()
  const navigation = fakeNavigation()
  const phase = renderHook(() => usePhase(1000), { wrapper: screenAround(navigation) }).result.current
  const steps = jest.fn()
  phase.addListener(steps)
  const stepsInSeconds = (seconds: number) => {
    steps.mockClear()
    act(() => jest.advanceTimersByTime(seconds * 1000))
    return steps.mock.calls.length
  }
  expect(stepsInSeconds(3)).toBeGreaterThan(100)
  navigation.cover(true)
  expect(stepsInSeconds(60)).toBe(0)
  navigation.cover(false)
  expect(stepsInSeconds(3)).toBeGreaterThan(100)
  jest.useRealTimers()
})
