import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { failed, succeeded } from '../core/answer'
import { closeDialog, dialogs } from '../core/dialog'
import { listen } from '../core/events'
import { exampleClaim, exampleOrder } from '../core/examples/exampleOrder'
import { renderScreen } from '../core/hooks/renderScreen'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import { type BatchOrder, orderStatus } from '../core/types/order'
import { orderCommands } from './commands/orderCommands'
import { runCommand } from './commands/runCommand'
import { SellerActions, type SellerActionsHandle } from './commands/SellerActions'
import { storeCommands } from './commands/storeCommands'
import ProductAfterServiceReturn from './ProductAfterServiceReturn'
import SubmitLogisticsNumber from './SubmitLogisticsNumber'
import OrderNumberSubmit from './writeOff/OrderNumberSubmit'

jest.mock('../core/messageCenter/msgTipsCenter')
afterEach(() => jest.restoreAllMocks())

const order = exampleOrder()
const sent = exampleOrder({ variables: [{ keyName: 'tracking_number', value: 'SF1' }] })

const claim = () => {
  renderScreen(<ProductAfterServiceReturn data={order.items[0]} orderData={order} typeCode="refund_order" />)
  fireEvent.press(screen.getByText('其它'))
  return screen.getByText('提交申请')
}
const returned = (url: string) =>
  exampleOrder({
    line: {
      afterSale: exampleClaim({
        typeCode: 'return_order',
        replys: [{ typeCode: 'upload_return_info', content: '{"trackingNumber":"SF1"}', url }],
      }),
    },
  })
const sendBack = () => {
  renderScreen(<SubmitLogisticsNumber orderData={returned('["a.jpg"]')} type={1} />)
  return screen.getByText('提交')
}
const ship = () => {
  renderScreen(<SubmitLogisticsNumber orderData={order} type={0} />)
  fireEvent.changeText(screen.getByPlaceholderText('请输入物流单号'), 'SF1 ')
  return screen.getByText('提交')
}
const giveCode = () => {
  const actions = createRef<SellerActionsHandle>()
  renderScreen(<SellerActions ref={actions} onBusy={() => {}} />)
  act(() => actions.current?.run('enterSerialCode', order))
  fireEvent.changeText(screen.getByPlaceholderText('请输入串码'), 'SF1')
  return screen.getByText('确定')
}
const sentByColleague = exampleOrder({ variables: [{ keyName: 'tracking_number', value: 'SF2' }] })

const claimed = exampleOrder({ line: { afterSale: exampleClaim() } })
const withdrawn = exampleOrder({ line: { afterSale: exampleClaim({ status: 6 }) } })

test.each([
  // First, while none waits for its answer.
  ['is refused because an older one stands', 'status_error', claimed, '提交失败，请重试'],
  ['stands', 'http.error', claimed, '提交成功，请等待商家处理'],
  ['does not', 'http.error', order, '提交失败，请重试'],
  ['was withdrawn meanwhile', 'http.error', withdrawn, '提交失败，请重试'],
])('after the second try, a claim that %s counts as what it is', async (_, code, present, said) => {
  jest.useFakeTimers()
  d.user = { id: '1' } as never
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  const post = jest.spyOn(httpClient, 'post').mockResolvedValue(failed(500, code, '请重试') as never)
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(failed(500, 'http.error', '') as never)
  const button = claim()
  await act(async () => fireEvent.press(button))
  post.mockResolvedValue(failed(400, 'status_error', '请重试') as never)
  jest.advanceTimersByTime(1000)
  get.mockResolvedValue(succeeded(present, '', '') as never)
  await act(async () => fireEvent.press(button))
  expect(toasts).toEqual(['提交失败，请重试', said])
  stop()
  jest.useRealTimers()
})

test.each<[string, () => ReturnType<typeof claim>, BatchOrder | null, string]>([
  ['a parcel that is noted', ship, sent, '提交成功'],
  ['a parcel that is not', ship, null, '提交失败，订单状态已改变'],
  ['a parcel that a colleague has sent meanwhile', ship, sentByColleague, '该订单已发货'],
  ['a serial code that a colleague has given meanwhile', giveCode, sentByColleague, '该订单已提供串码'],
  ['a receipt that is sent again with its number and photos', sendBack, returned('["a.jpg"]'), '提交成功'],
  [
    'photos added to a receipt that names the same number',
    sendBack,
    returned('[]'),
    '提交失败，订单状态已改变',
  ],
])('what is said after sending is what the order itself tells: %s', async (_, fill, present, said) => {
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

test.each([
  ['has ended', orderStatus.completed, '确认收货成功', 1],
  ['still runs', orderStatus.paid, '确认收货失败，订单状态已改变', 0],
])('an order that is received once more is received if it %s', async (_, status, said, times) => {
  d.user = { id: '1' } as never
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(400, 'status_error', '订单状态已改变') as never)
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded({ ...order, status }, '', '') as never)
  const done = jest.fn()
  runCommand(orderCommands.receive, order, { busy: () => {}, done })
  await act(async () => dialogs()[0].buttons.at(-1)?.onPress?.())
  expect([toasts, done.mock.calls.length]).toEqual([[said], times])
  closeDialog(dialogs()[0])
  stop()
})

test.each([
  ['agreed to', 'A1', '已同意退款', 1],
  ['withdrawn, and another one was agreed to before', 'A0', '操作失败，订单状态已改变', 0],
])('a refund that is granted once more is granted if its own claim was %s', async (_, code, said, times) => {
  d.user = { id: '1' } as never
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  const agreed = exampleClaim({ code, status: 5, replys: [{ typeCode: 'store_agree', content: '{}' }] })
  const now = exampleOrder({ line: { afterSale: agreed } })
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(400, 'status_error', '订单状态已改变') as never)
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(now, '', '') as never)
  const done = jest.fn()
  const claimed = exampleOrder({ line: { afterSale: exampleClaim() } })
  runCommand(storeCommands.agreeRefund, claimed, { busy: () => {}, done })
  await act(async () => dialogs()[0].buttons.at(-1)?.onPress?.())
  expect([toasts, done.mock.calls.length]).toEqual([[said], times])
  closeDialog(dialogs()[0])
  stop()
})

test.each([
  ['was lost', 'http.error', '单号验证成功并使用'],
  ['says that it was used before', 'status_error', '单号验证失败，订单状态已改变'],
])('a voucher that the order shows as used, where the answer %s', async (_, resultCode, said) => {
  d.user = { id: '1', merchantCode: 'S1' } as never
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  const voucher = exampleOrder({
    typeCode: 'service',
    addressType: 'merchant',
    line: { typeCode: 'service', productTypeCode: 'service' },
  })
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(500, resultCode, '订单状态已改变') as never)
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(voucher, '', '') as never)
  renderScreen(<OrderNumberSubmit type={1} editorData={{ data: voucher.code } as never} />)
  await act(async () => {})
  get.mockResolvedValue(succeeded({ ...voucher, status: orderStatus.completed }, '', '') as never)
  await act(async () => fireEvent.press(screen.getByText('提交核销')))
  expect(toasts).toEqual([said])
  stop()
})
