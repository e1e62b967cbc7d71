import { act, render, screen } from '@testing-library/react-native'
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
