import { act, render, screen } from '@testing-library/react-native'
import { listen } from '../core/events'
import { exampleOrder } from '../core/examples/exampleOrder'
import { HOUR } from '../core/utils/dates'
import { OrderPayDeadline } from './OrderPayDeadline'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))

test('counts down, and tells once that the time has passed', () => {
  const told = jest.fn()
  const stop = listen('waitPayPastDue', told)
  const order = exampleOrder({ status: 1, endPayTime: Date.now() + 51 * HOUR + 1000 })
  render(<OrderPayDeadline data={order} />)
  pass(1000)
  expect(screen.getByText('支付时间2天 03 : 00 : 00')).toBeTruthy()
  // The list has loaded the same order again.
  screen.rerender(<OrderPayDeadline data={{ ...order }} />)
  pass(51 * HOUR + 5000)
  expect(screen.getByText('支付时间已过')).toBeTruthy()
  expect(told).toHaveBeenCalledTimes(1)
  stop()
})

test('paid orders have no deadline', () => {
  const told = jest.fn()
  const stop = listen('waitPayPastDue', told)
  render(<OrderPayDeadline data={exampleOrder({ status: 2, endPayTime: 1 })} />)
  pass(3000)
  expect(told).not.toHaveBeenCalled()
  stop()
})
