import { act, render, screen } from '@testing-library/react-native'
import { Profiler } from 'react'
import { fakeNavigation, renderScreen } from '../../core/hooks/renderScreen'
import { CountdownTimer } from './CountdownTimer'

test('it counts on while its holder is drawn again and again, and tells of the end', () => {
  jest.useFakeTimers()
  const ended = jest.fn()
  const end = Date.now() + 3000
  const timer = () => <CountdownTimer endTime={end} callback={() => ended()} />
  render(timer())
  const before = screen.getByText(/./).props.children
  for (let times = 0; times < 10; times++) {
    act(() => jest.advanceTimersByTime(250))
    screen.rerender(timer())
  }
  expect(screen.getByText(/./).props.children).not.toEqual(before)
  expect(ended).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(3000))
  expect(ended).toHaveBeenCalled()
  jest.useRealTimers()
})

test('it rests while another screen covers it, and is right at once when the user comes back', () => {
  jest.useFakeTimers()
  const navigation = fakeNavigation()
  const drawn = jest.fn()
  renderScreen(
    <Profiler id="timer" onRender={drawn}>
      <CountdownTimer endTime={Date.now() + 3_600_000} />
    </Profiler>,
    'goods',
    navigation,
  )
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.getByText('00:59:59')).toBeTruthy()
  drawn.mockClear()
  act(() => navigation.cover(true))
  act(() => jest.advanceTimersByTime(600_000))
  expect(drawn).not.toHaveBeenCalled()
  act(() => navigation.cover(false))
  expect(screen.getByText('00:49:59')).toBeTruthy()
  jest.useRealTimers()
})
