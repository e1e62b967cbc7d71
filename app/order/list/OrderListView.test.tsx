import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { failed, succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { exampleOrder } from '../../core/examples/exampleOrder'
import { d } from '../../core/state'
import { type LoadOrders, OrderListView } from './OrderListView'

jest.mock('../../core/messageCenter/msgTipsCenter')

test.each([
  [false, '获取订单列表失败！繁忙'],
  [true, '获取订单列表失败！'],
])('a further page that fails keeps the orders (brief: %s)', async (isBrief, text) => {
  d.user = { id: '1' } as never
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  const loadPage: LoadOrders = async pageIndex =>
    pageIndex === 1
      ? succeeded({ list: [exampleOrder()], index: 1, page: 3, limit: 8, count: 20 }, '', '')
      : failed(500, '', '繁忙')
  render(
    <OrderListView isBrief={isBrief} loadPage={loadPage} renderItem={({ code }) => <Text>{code}</Text>} />,
  )
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getByText('点击加载更多')))
  expect(new Set(toasts)).toEqual(new Set([text]))
  screen.getByText(exampleOrder().code)
  stop()
})
