import { listen } from '../core/events'
import { d } from '../core/state'
import { expireNotice, noticeOrder } from './orderNotices'

const paid = (orderCode: string, _patch: string) => ({ orderCode, role: 'store', operation: 'pay', _patch })

beforeEach(() => {
  jest.useFakeTimers({ now: 1e12 })
  d.merchantOrderNotice = {}
  d.user = { id: '1' } as any
})
afterEach(() => jest.useRealTimers())

test('a push delivered twice is one notice', () => {
  const heard = jest.fn()
  const stop = listen('taskMerchantManage', heard)
  noticeOrder(paid('A', 'p1'))
  noticeOrder(paid('A', 'p1'))
  stop()
  expect(heard).toHaveBeenCalledTimes(1)
})

test('notices go one at a time, three seconds after they came', async () => {
  noticeOrder(paid('A', 'p2'))
  await jest.advanceTimersByTimeAsync(0)
  noticeOrder(paid('B', 'p3'))
  await jest.advanceTimersByTimeAsync(2999)
  expireNotice()
  await jest.advanceTimersByTimeAsync(2)
  expect(Object.keys(d.merchantOrderNotice)).toEqual(['A', 'B'])
  expireNotice()
  await jest.advanceTimersByTimeAsync(0)
  expect(Object.keys(d.merchantOrderNotice)).toEqual(['B'])
})
