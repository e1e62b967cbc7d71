import { succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { memberOrderApi } from './memberOrderApi'
import { orderApi } from './orderApi'
import { storeOrderApi } from './storeOrderApi'

const answer = succeeded(null, '', '')
const sent = {
  get: jest.spyOn(httpClient, 'get').mockResolvedValue(answer),
  post: jest.spyOn(httpClient, 'post').mockResolvedValue(answer),
}

beforeEach(() => {
  jest.clearAllMocks()
  d.user = { id: '1' } as any
})
afterAll(() => {
  d.user = null
})

test('parameters go out under the names of the service, and nothing else does', () => {
  memberOrderApi.getUserOrderDetail({ orderCodes: 'A' })
  storeOrderApi.getUnreadOrders({ merchantCode: 'M1', pageIndex: 1, pageLimit: 8 })
  orderApi.customer_order_storetask_page({ merchantCode: 'M1', pageIndex: 1, pageLimit: 8 })
  expect(sent.get.mock.calls.map(([, params]) => params)).toEqual([
    { code: 'A', mergeOrder: 0 },
    { storeCode: 'M1', pageIndex: 1, pageLimit: 8 },
    { merchantCode: 'M1', pageIndex: 1, pageLimit: 8 },
  ])
  const more = { orderCodes: 'A,B', trackingNumber: 'SF1', name: 'x' }
  storeOrderApi.submitTrackingNumber(more)
  memberOrderApi.cancelBatchOrder(more)
  expect(sent.post.mock.calls.map(([, params]) => params)).toEqual([
    { orderCodes: 'A,B', trackingNumber: 'SF1' },
    { orderCodes: 'A,B' },
  ])
})

test('a guest fails at once where somebody waits for it, and only there', () => {
  d.user = null
  const failed = jest.fn()
  memberOrderApi.getMemberOrders({}, null, failed)
  expect(failed).toHaveBeenCalledWith()
  expect(sent.get).not.toHaveBeenCalled()
  memberOrderApi.getMemberOrders({})
  storeOrderApi.getUnreadOrders({}, null, failed)
  memberOrderApi.cancelBatchOrder({ orderCodes: 'A' }, null, failed)
  expect(sent.get).toHaveBeenCalledTimes(2)
  expect(sent.post).toHaveBeenCalledTimes(1)
  expect(failed).toHaveBeenCalledTimes(1)
})
