import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { listen } from '../../core/events'
import { exampleOrder } from '../../core/examples/exampleOrder'
import { OrderListView, type OrderPageRequest } from './OrderListView'

jest.mock('../../core/messageCenter/msgTipsCenter')

test.each([
  [false, '获取订单列表失败！繁忙'],
  [true, '获取订单列表失败！'],
])('a further page that fails keeps the orders (brief: %s)', async (isBrief, text) => {
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  const load = ({ pageIndex, loadSuccess, loadError }: OrderPageRequest) => {
    const page = { list: [exampleOrder()], index: 1, page: 3, limit: 8 }
    if (pageIndex === 1) loadSuccess(200, '', '', page as never)
    else loadError(500, '', '繁忙', null)
  }
  render(
    <OrderListView isBrief={isBrief} loadApiFunc={load} renderItem={({ code }) => <Text>{code}</Text>} />,
  )
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getByText('点击加载更多')))
  expect(new Set(toasts)).toEqual(new Set([text]))
  screen.getByText(exampleOrder().code)
  stop()
})
