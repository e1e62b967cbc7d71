import { succeeded } from '../../core/answer'
import type { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { TypeOrder } from './TypeOrder'

test('a type is paid at once and in full, whatever ways its fee offers', async () => {
  const fee = { fee: 36_500, stepFee: 100, stepOnlineOnce: 0, stepOnlineMore: 1 }
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(fee, '', '') as never)
  const order = new TypeOrder({ latest: async answer => answer } as Screen, {})
  const price = jest.spyOn(order.cashier, 'setPrice')
  const payment = jest.spyOn(order.cashier, 'paySubmit').mockResolvedValue(undefined as never)
  await order.loadFee()
  order.pay()
  expect(price).toHaveBeenCalledWith(36_500)
  expect(payment).toHaveBeenCalledWith(
    'merchantTypeBuy',
    expect.objectContaining({ stepType: 'stepOnlineOnce' }),
  )
})
