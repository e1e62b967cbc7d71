import { act, fireEvent, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../core/answer'
import { listen } from '../core/events'
import { exampleClaim, exampleOrder } from '../core/examples/exampleOrder'
import { renderScreen } from '../core/hooks/renderScreen'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import type { BatchOrder } from '../core/types/order'
import ProductAfterServiceReturn from './ProductAfterServiceReturn'
import SubmitLogisticsNumber from './SubmitLogisticsNumber'

jest.mock('../core/messageCenter/msgTipsCenter')
afterEach(() => jest.restoreAllMocks())

const order = exampleOrder()
const sent = exampleOrder({ variables: [{ keyName: 'tracking_number', value: 'SF1' }] })

const claim = () => {
  renderScreen(<ProductAfterServiceReturn data={order.items[0]} orderData={order} typeCode="refund_order" />)
  fireEvent.press(screen.getByText('其它'))
  return screen.getByText('提交申请')
}
const ship = () => {
  renderScreen(<SubmitLogisticsNumber orderData={order} type={0} />)
  fireEvent.changeText(screen.getByPlaceholderText('请输入物流单号'), 'SF1 ')
  return screen.getByText('提交')
}

test.each<[string, () => ReturnType<typeof claim>, BatchOrder | null, string]>([
  [
    'a claim that stands',
    claim,
    exampleOrder({ line: { afterSale: exampleClaim() } }),
    '提交成功，请等待商家处理',
  ],
  ['a claim that does not', claim, order, '提交失败,订单状态已改变'],
  ['a parcel that is noted', ship, sent, '提交成功'],
  ['a parcel that is not', ship, null, '提交失败,订单状态已改变'],
])('a refusal does not hide that an earlier request has arrived: %s', async (_, fill, present, said) => {
  d.user = { id: '1' } as never
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(400, 'status_error', '订单状态已改变') as never)
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(present, '', '') as never)
  const button = fill()
  await act(async () => fireEvent.press(button))
  expect(toasts).toEqual([said])
  stop()
})
