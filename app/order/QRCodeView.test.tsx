import { act, render, screen } from '@testing-library/react-native'
import { succeeded } from '../core/answer'
import { emit } from '../core/events'
import { exampleOrder } from '../core/examples/exampleOrder'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import { orderStatus } from '../core/types/order'
import { QRCodeView } from './QRCodeView'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  ['the store has used it', () => emit('taskMerchantManage')],
  ['its time is over', () => jest.advanceTimersByTime(61_000)],
])('a voucher on show is no longer to be shown to the store once %s', async (_, happen) => {
  d.user = { id: '1' } as never
  const line = { typeCode: 'service', productTypeCode: 'service' } as const
  const paid = exampleOrder({ addressType: 'merchant', dueTime: Date.now() + 60_000, line })
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(paid, '', '') as never)
  render(<QRCodeView orderCode={paid.code} onClose={() => {}} />)
  await act(async () => {})
  screen.getByText('请向商家出示此码')
  get.mockResolvedValue(succeeded({ ...paid, status: orderStatus.completed }, '', '') as never)
  await act(async () => happen())
  screen.getByText('已核销券码')
  expect(screen.queryByText('请向商家出示此码')).toBeNull()
})
