import { failed, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import { memberOrderApi } from '../../order/services/memberOrderApi'
import { orderApi } from '../../order/services/orderApi'
import type { NewOrderParams } from '../orderParams'
import { PlacedOrder } from './PlacedOrder'

const lost = failed(0, 'http.timeout', '网络异常')
const moved = failed(400, 'status_error', '订单状态已改变')
const done = succeeded(null, '', '')
const choice = (num: number) => ({ num }) as unknown as NewOrderParams

/** A page with an order, whose cancellation the platform answers thus, one after the other. */
const start = async (...answers: Answer<null>[]) => {
  const onMoved = jest.fn()
  const cancel = jest.spyOn(orderApi, 'customer_order_cancel')
  for (const answer of answers) cancel.mockResolvedValueOnce(answer)
  let orders = 0
  const send = jest.fn(async () => succeeded(`order ${++orders}`, '', ''))
  const placed = new PlacedOrder(onMoved)
  const place = (num: number) => placed.place(choice(num), send, () => {})
  await place(1)
  return { placed, place, cancel, send, onMoved }
}

afterEach(() => jest.restoreAllMocks())

test('an order that could not be cancelled still stands, and no second one joins it', async () => {
  const { placed, place, send } = await start(lost, done)
  expect(await place(2)).toBe(false)
  expect([placed.code, send.mock.calls.length]).toEqual(['order 1', 1])
  expect(await place(2)).toBe(true)
  expect(placed.code).toBe('order 2')
})

test('an order is cancelled once, however many ask for it', async () => {
  const { placed, place, cancel } = await start(done)
  expect(await Promise.all([placed.release(), placed.release(), place(1)])).toEqual([true, true, true])
  expect(cancel).toHaveBeenCalledTimes(1)
  expect(placed.code).toBe('order 2')
})

test.each([
  ['was cancelled before makes room', 0, 'order 2', 0],
  ['was paid elsewhere shows its page', 2, null, 1],
])('an order that %s', async (_, status, code, shown) => {
  const { placed, place, onMoved } = await start(moved)
  jest.spyOn(memberOrderApi, 'getUserOrderDetail').mockResolvedValue(succeeded({ status }, '', '') as never)
  await place(2)
  expect(placed.code).toBe(code)
  expect(onMoved).toHaveBeenCalledTimes(shown)
})
