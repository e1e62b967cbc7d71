import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Text } from 'react-native'
import { failed, succeeded } from '../../core/answer'
import { emit, listen } from '../../core/events'
import { exampleOrder } from '../../core/examples/exampleOrder'
import { d } from '../../core/state'
import { type LoadOrders, OrderListView, type OrderListViewHandle } from './OrderListView'

jest.mock('../../core/messageCenter/msgTipsCenter')
// A list without a height never comes near its end.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 375, height: 812 }),
}))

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

test.each([
  ['where the platform caps its pages', 20, 0],
  ['where its pages are smaller than those of the list', 5, 0],
  ['where it leaves out some of them', 100, 1],
  ['when new ones come meanwhile', 100, 0],
])('after a change all loaded orders are there again, each once: %s', async (name, CAP, hidden) => {
  d.user = { id: '1' } as never
  const all = Array.from({ length: 60 }, (_, n) => ({ ...exampleOrder(), id: `${n}`, code: `order ${n}` }))
  const loadPage: LoadOrders = async (index, wanted) => {
    const limit = Math.min(wanted, CAP)
    const list = all.slice((index - 1) * limit, index * limit).filter(({ id }) => !hidden || id !== '3')
    return succeeded({ list, index, limit, page: Math.ceil(all.length / limit), count: all.length }, '', '')
  }
  const list = createRef<OrderListViewHandle>()
  const codes = () => list.current!.getData().map(({ code }) => code)
  render(<OrderListView ref={list} loadPage={loadPage} renderItem={({ code }) => <Text>{code}</Text>} />)
  await act(async () => {})
  const size = { width: 375, height: 812 }
  const more = async () => {
    const [scroll] = screen.UNSAFE_root.findAll((node: { type: unknown }) => node.type === 'RCTScrollView')
    const contentSize = { width: 375, height: list.current!.getData().length * 300 }
    const contentOffset = { x: 0, y: contentSize.height - size.height }
    const nativeEvent = { contentOffset, contentSize, layoutMeasurement: size }
    await act(async () => fireEvent.scroll(scroll, { nativeEvent }))
  }
  while (codes().length < 24 - hidden) await more()
  await act(async () => emit('taskMerchantManage'))
  await act(async () => emit('waitPayPastDue', all[0]))
  expect(codes().length).toBeGreaterThanOrEqual(24 - hidden)
  const shown = all.slice()
  if (name.startsWith('when new')) all.unshift({ ...exampleOrder(), id: 'new', code: 'new' })
  while (codes().length < shown.length - hidden) await more()
  expect(codes()).toEqual(shown.filter(({ id }) => !hidden || id !== '3').map(({ code }) => code))
})
