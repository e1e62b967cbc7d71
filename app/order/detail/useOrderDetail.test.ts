import { act, renderHook } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { emit } from '../../core/events'
import { exampleOrder } from '../../core/examples/exampleOrder'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { countWrite } from '../../core/writes'
import { useOrderDetail } from './useOrderDetail'

test('an order that cannot be loaded again stays, unless the user may have paid it meanwhile', async () => {
  d.user = { id: '1' } as never
  const order = exampleOrder()
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(order, '', ''))
  const { result } = renderHook(() => useOrderDetail(order.code))
  await act(async () => {})
  get.mockResolvedValue(failed(500, 'http.error', ''))
  await act(async () => emit('taskMerchantManage'))
  expect(result.current.order).toEqual(order)
  countWrite(Promise.resolve())
  await act(async () => emit('taskMerchantManage'))
  expect(result.current).toMatchObject({ order: null, status: 'content' })
})
