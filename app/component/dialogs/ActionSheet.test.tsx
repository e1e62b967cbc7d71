import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ActionSheet } from './ActionSheet'

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('one option reports, and at once; cancel after it has sunk, and not when the sheet goes first', () => {
  const chosen = jest.fn()
  render(<ActionSheet mText={['男', '女']} callback={chosen} />)
  fireEvent.press(screen.getByText('女'))
  fireEvent.press(screen.getByText('男'))
  expect(chosen.mock.calls).toEqual([[1]])

  pass(2000)
  fireEvent.press(screen.getByText('取消'))
  expect(chosen).toHaveBeenCalledTimes(1)
  pass(101)
  expect(chosen).toHaveBeenLastCalledWith(-1)

  pass(2000)
  fireEvent.press(screen.getByText('取消'))
  screen.unmount()
  pass(1000)
  expect(chosen).toHaveBeenCalledTimes(2)
})
