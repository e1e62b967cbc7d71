import { World } from '../core/world'
import { buyerOf, storeOf } from './deals'
import { ordersFor, pendingOrders } from './orderQuery'

const world = new World()
const titlesOf = (orders: { items: { eventTitle: string }[] }[]) =>
  orders.map(({ items }) => items.map(({ eventTitle }) => eventTitle.slice(0, 4)).join('+'))

test.each([
  ['待支付', { statuses: '[1]' }, ['桂花酒酿', '无锡水蜜+烟台红富']],
  ['待发货', { status: '2', statusCode: 'tracking' }, ['高腰直筒', '冷吃兔 +灯影牛肉']],
  ['待收货', { status: '2', statusCode: 'receiving' }, ['龙坞龙井', '声野 O']],
  ['退款售后', { statuses: '[4,5]', mergeOrder: '0' }, ['婴儿纯棉', '平底芭蕾', '玫瑰手工']],
  ['a keyword', { keyword: '冷吃兔' }, ['冷吃兔 +灯影牛肉']],
  ['the lines of an order', { keyword: '冷吃兔', mergeOrder: '0' }, ['冷吃兔 ', '灯影牛肉']],
])('a buyer looks for %s', (_, query, titles) => {
  expect(titlesOf(ordersFor(world, buyerOf('1001'), query))).toEqual(titles)
})

test('an enterprise sees what it sells and what it supplies, and what waits for it', () => {
  const supplier = ordersFor(world, storeOf('M1004'), { status: '2' })
  expect(supplier).toEqual(ordersFor(world, storeOf('M1005'), { status: '2' }))
  expect(titlesOf(pendingOrders(world, storeOf('M1004')))).toEqual(['冷吃兔 +灯影牛肉'])
  expect(pendingOrders(world, storeOf('M1005'))).toEqual([])
})

test('dates count whole days of the local time', () => {
  const [newest] = ordersFor(world, buyerOf('1001'))
  const day = new Date(newest.createdTime).toLocaleDateString('sv')
  const within = (from: string, to: string) =>
    ordersFor(world, buyerOf('1001'), { startTime: `${from} 00:00:00`, endTime: `${to} 23:59:59` })
  expect(within(day, day)).toContain(newest)
  expect(within('2020-01-01', '2020-01-02')).toEqual([])
})
