import { World } from '../core/world'
import { applyAfterSale, replyAfterSale } from './afterSale'
import { buyCart } from './buying'
import { addToCart } from './carts'
import { buyerOf, storeOf } from './deals'
import { exampleMarket, wholeCart } from './exampleMarket'
import { ordersFor, pendingOrders } from './orderQuery'
import { openPayment, settlePayment } from './paying'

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

test('among the claims of a shop stand only the goods that are claimed, without the freight of the others', () => {
  const { world, buyer, offer } = exampleMarket()
  for (const code of ['A', 'B']) {
    offer({ code, source: { returnAble: 1 } })
    addToCart(world, buyer, { eventCode: code, skuProperties: '', num: 1 })
  }
  const [order] = buyCart(world, buyer, { carts: wholeCart(world, buyer), address: '文三路1号' })
  settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
  order.carriage = 1200
  const claim = { orderCode: order.items[0].code, typeCode: 'refund_order', title: '其它' } as const
  applyAfterSale(world, buyerOf(buyer.id), claim)
  const linesOf = (query: object) =>
    ordersFor(world, storeOf('M1001'), { mergeOrder: '0', ...query }).filter(
      one => one.createdTime === order.createdTime,
    )
  expect(linesOf({ statuses: '[4,5]' }).map(({ items }) => items[0].eventTitle)).toEqual(['A'])
  expect(linesOf({}).map(({ afterSale }) => afterSale?.status)).toEqual([1, undefined])
  expect(linesOf({}).map(({ carriage }) => carriage)).toEqual([0, 1200])

  const afterSaleCode = order.items[0].afterSale!.code
  replyAfterSale(world, storeOf('M1001'), { afterSaleCode, typeCode: 'store_agree', content: '' })
  expect(ordersFor(world, buyerOf(buyer.id), { statuses: '[4,5]' })).toContain(order)
  expect(linesOf({ statuses: '[4,5]' }).map(({ items }) => items[0].eventTitle)).toEqual(['A'])
  expect(linesOf({ statuses: '[2]' }).map(({ items }) => items[0].eventTitle)).toEqual(['B'])
})

test.each([
  ['a buyer by the shop', buyerOf('1001'), '青禾', true],
  ['a buyer not by himself', buyerOf('1001'), '林晓岚', false],
  ['a shop by the buyer', storeOf('M1001'), '林晓岚', true],
  ['a shop by the phone of who calls', storeOf('M1001'), '13800000001', true],
  ['a shop not by itself', storeOf('M1001'), '贸易', false],
])('orders are found by names that not all of them have: %s', (_, party, keyword, isFound) => {
  expect(ordersFor(world, party, { keyword }).length > 0).toBe(isFound)
})
