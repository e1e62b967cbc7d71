import type { AfterSaleReply } from '../../app/core/types/order'
import type { SkuEntry } from '../../app/core/types/sku'
import { DAY, HOUR, MINUTE } from '../../app/core/utils/dates'
import { removeAccount } from '../account/removal'
import { freightTemplates } from '../freight/templates'
import { balanceMonths } from '../member/history'
import { orderCountOf, sumOf } from '../team/figures'
import { salesAt } from '../team/salesAt'
import { billsOf } from '../wallet/sums'
import { applyAfterSale, replyAfterSale, withdrawAfterSale } from './afterSale'
import { buyCart, buyNow } from './buying'
import { addToCart } from './carts'
import { buyerOf, type Party, storeOf } from './deals'
import { exampleMarket, wholeCart } from './exampleMarket'
import { finishOrders, hideOrders, signOrders, submitTrackingNumber } from './fulfilment'
import { chargeBalance, membershipOf } from './members'
import { openPayment, settlePayment } from './paying'

const SUPPLIER = storeOf('M1007')
const SELLER = storeOf('M1001')

/** A paid order of goods that M1001 sells and M1007 supplies. */
const paid = (addressType: 'user' | 'merchant') => {
  const { world, buyer, offer, stockOf, soldOf } = exampleMarket()
  offer({ code: 'A', supplier: SUPPLIER.id, event: { addressType }, source: { returnAble: 1 } })
  chargeBalance(world, buyer.id, 'M1001', 500)
  const order = buyNow(world, buyer, {
    eventCode: 'A',
    skuProperties: '',
    num: '1',
    price: '2000',
    address: '文三路1号',
  })
  settlePayment(world, openPayment(world, buyer.id, order.code, { useBalance: true }), '微信支付')
  const reply = (party: Party, typeCode: AfterSaleReply['typeCode']) =>
    replyAfterSale(world, party, {
      afterSaleCode: order.items[0].afterSale!.code,
      typeCode,
      content: '{"a":1}',
    })
  const apply = (typeCode: 'refund_order' | 'return_order') =>
    applyAfterSale(world, me, { orderCode: order.items[0].code, typeCode, title: '其它' })
  const me = buyerOf(buyer.id)
  const balance = () => membershipOf(world, buyer.id, 'M1001')!.balance
  return { world, order, me, reply, apply, balance, stockOf, soldOf }
}

test('delivered goods: the supplier sends them, the buyer receives them, and hides the order', () => {
  const { world, order, me } = paid('user')
  expect(() => finishOrders(world, me, order.code)).toThrow('订单状态已改变')
  expect(() => submitTrackingNumber(world, SELLER, order.code, 'SF1')).toThrow('订单状态已改变')
  submitTrackingNumber(world, SUPPLIER, order.code, 'SF1')
  expect(order).toMatchObject({ trackingNumberExist: true, isCustomerReaded: 0, isOnshelfReaded: 0 })
  expect(() => hideOrders(world, me, order.code)).toThrow('不能删除')
  finishOrders(world, me, order.code)
  expect(order.status).toBe(3)
  expect(hideOrders(world, me, order.code)[0].hiddenFrom).toEqual([me.id])
})

test('collected goods: sent to the agent, signed for, written off there', () => {
  const { world, order } = paid('merchant')
  expect(() => signOrders(world, SELLER, order.code)).toThrow('订单状态已改变')
  submitTrackingNumber(world, SUPPLIER, order.code, 'SF1')
  expect(() => finishOrders(world, SELLER, order.code)).toThrow('订单状态已改变')
  signOrders(world, SELLER, order.code)
  finishOrders(world, SELLER, order.items[0].code)
  expect(order.status).toBe(3)
})

test.each([
  [
    'at an agent name the contact of its pick-up address',
    SUPPLIER.id,
    { linkman: '周', phone: '13900000009' },
  ],
  ['at an agent without such an address name its owner', SUPPLIER.id, {}],
  ['at their supplier name the buyer', SELLER.id, {}],
])('goods collected %s, and a buyer who leaves hides only himself', (_, supplier, contact) => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', supplier, event: { addressType: 'merchant', ...contact } })
  const typed = { linkman: '林晓岚', phone: '13800000001' }
  const order = buyNow(world, buyer, { eventCode: 'A', skuProperties: '', num: '1', price: '2000', ...typed })
  const { userNickname: linkman, userPhone: phone } = order.onshelfStore
  const isAtAgent = supplier !== SELLER.id
  const expected = isAtAgent ? { linkman, phone, ...contact } : typed
  expect(order).toMatchObject({ ...expected, user: { phone: buyer.user.phone } })
  removeAccount(world, buyer)
  expect(order).toMatchObject({ user: { phone: '' }, phone: isAtAgent ? expected.phone : '' })
})

test('a refund that the supplier grants gives back balance and stock', () => {
  const { world, order, me, apply, reply, balance, stockOf, soldOf } = paid('user')
  expect(() => apply('return_order')).toThrow('该商品不支持退货退款')
  apply('refund_order')
  expect(order.status).toBe(5)
  expect(() => apply('refund_order')).toThrow('该商品不支持发起售后')
  expect(() => reply(SELLER, 'store_agree')).toThrow('订单状态已改变')
  reply(SUPPLIER, 'store_agree')
  expect(order).toMatchObject({ status: 4, afterSale: { status: 5 } })
  expect([balance(), stockOf('A'), soldOf('A')]).toEqual([500, 9, 0])
  const months = balanceMonths(world, { userId: me.id, storeCode: SELLER.id, value: 'balance' }, {})
  expect(months).toMatchObject([{ recharge: 500, expend: 500 }])
})

test('lines that are refunded one by one give back all that the balance paid, the freight with the last', () => {
  const { world, buyer, offer } = exampleMarket()
  const template = [...freightTemplates(world).values()].find(one => one.payAreaList.length)!
  const [{ provinceCode }] = template.payAreaList
  const source = { logistictempCode: template.code, returnAble: 1 } as const
  offer({ code: 'A', price: 3000, source })
  offer({ code: 'B', price: 1999, source })
  for (const eventCode of ['A', 'B']) addToCart(world, buyer, { eventCode, skuProperties: '', num: 1 })
  chargeBalance(world, buyer.id, 'M1001', 50_000)
  const balance = () => membershipOf(world, buyer.id, 'M1001')!.balance
  const carts = wholeCart(world, buyer)
  const [order] = buyCart(world, buyer, { carts, address: '文三路1号', provinceCode })
  settlePayment(world, openPayment(world, buyer.id, order.code, { useBalance: true }), '预充值支付')
  expect(order.carriage).toBeGreaterThan(0)
  const turnover = () => sumOf(salesAt(world, SELLER.id), 'amount')
  const before = turnover()
  const found = order.items.map(item => {
    const claim = { orderCode: item.code, typeCode: 'refund_order', title: '其它' } as const
    applyAfterSale(world, buyerOf(buyer.id), claim)
    const afterSaleCode = item.afterSale!.code
    replyAfterSale(world, SELLER, { afterSaleCode, typeCode: 'store_agree', content: '' })
    return [balance(), before - turnover()]
  })
  const left = order.carriage + order.items[1].totalPrice
  expect(found).toEqual([
    [50_000 - left, order.totalPrice - left],
    [50_000, order.totalPrice],
  ])
})

test('the seller keeps the penalty of a refunded deposit, also when the balance has paid it', () => {
  const { world, buyer, offer } = exampleMarket()
  const sku = { properties: '', price: 2000, stock: 9, damagePrice: 300 } as SkuEntry & { properties: string }
  offer({ code: 'D', source: { typeCode: 'deposit', returnAble: 1, skus: [sku] } })
  chargeBalance(world, buyer.id, 'M1001', 5000)
  const order = buyNow(world, buyer, { eventCode: 'D', skuProperties: '', num: '2', price: '2000' })
  settlePayment(world, openPayment(world, buyer.id, order.code, { useBalance: true }), '预充值支付')
  const [{ code: orderCode }] = order.items
  applyAfterSale(world, buyerOf(buyer.id), { orderCode, typeCode: 'refund_order', title: '其它' })
  const afterSaleCode = order.items[0].afterSale!.code
  replyAfterSale(world, SELLER, { afterSaleCode, typeCode: 'store_agree', content: '' })
  expect(membershipOf(world, buyer.id, 'M1001')!.balance).toBe(5000 - 2 * 300)
})

test('a penalty reaches an agent who has nothing left of the order', () => {
  const { world, buyer, offer } = exampleMarket()
  for (const [code, price, damagePrice] of [
    ['A', 1500, 0],
    ['B', 2000, 300],
  ] as const) {
    const skus = [{ properties: '', price, stock: 9, damagePrice } as SkuEntry & { properties: string }]
    offer({ code, supplier: SUPPLIER.id, source: { typeCode: 'deposit', returnAble: 1, skus } })
    addToCart(world, buyer, { eventCode: code, skuProperties: '', num: 1 })
  }
  const carts = wholeCart(world, buyer)
  const [order] = buyCart(world, buyer, { carts })
  settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
  for (const item of order.items) {
    const claim = { orderCode: item.code, typeCode: 'refund_order', title: '其它' } as const
    applyAfterSale(world, buyerOf(buyer.id), claim)
    const afterSaleCode = item.afterSale!.code
    replyAfterSale(world, SUPPLIER, { afterSaleCode, typeCode: 'store_agree', content: '' })
  }
  world.clock.advance(MINUTE)
  const bills = billsOf(world, order.onshelfStore.userId)
  const withdrawable = bills.filter(bill => bill.relationCode === order.code && bill.status === 2)
  expect(withdrawable.map(({ amount }) => amount)).toEqual([300])
  const sold = salesAt(world, SELLER.id).filter(sale => sale.orderCode === order.code)
  expect([sumOf(sold, 'amount'), orderCountOf(sold)]).toEqual([300, 0])
})

test('a return goes back and forth before the money does', () => {
  const { world, order, me, apply, reply, balance, stockOf } = paid('user')
  submitTrackingNumber(world, SUPPLIER, order.code, 'SF1')
  apply('return_order')
  reply(SUPPLIER, 'store_agree')
  expect(() => reply(SUPPLIER, 'store_receive')).toThrow('订单状态已改变')
  reply(me, 'upload_return_info')
  reply(me, 'upload_return_info')
  expect(order.items[0].afterSale).toMatchObject({ status: 4, replys: [{}, {}] })
  expect(balance()).toBe(0)
  reply(SUPPLIER, 'store_receive')
  expect([order.status, balance(), stockOf('A')]).toEqual([4, 500, 9])
})

test('delivered goods that are refunded without a return stay with their buyer', () => {
  const { world, order, apply, reply, balance, stockOf, soldOf } = paid('user')
  submitTrackingNumber(world, SUPPLIER, order.code, 'SF1')
  apply('refund_order')
  reply(SUPPLIER, 'store_agree')
  expect([balance(), stockOf('A'), soldOf('A')]).toEqual([500, 8, 0])
})

test('an after-sale that is refused or withdrawn lets the order go on, and can be asked for again', () => {
  const { world, order, me, apply, reply } = paid('user')
  apply('refund_order')
  reply(SUPPLIER, 'store_refuse')
  expect(order).toMatchObject({ status: 2, afterSale: { status: 3 } })
  apply('refund_order')
  withdrawAfterSale(world, me, order.items[0].afterSale!.code)
  expect(order).toMatchObject({ status: 2, afterSale: { status: 6 } })
})

test('a refunded line is not refunded again while another one is claimed', () => {
  const { world, buyer, offer } = exampleMarket()
  for (const code of ['A', 'B']) {
    offer({ code, source: { returnAble: 1 } })
    addToCart(world, buyer, { eventCode: code, skuProperties: '', num: 1 })
  }
  const carts = wholeCart(world, buyer)
  const [order] = buyCart(world, buyer, { carts, address: '文三路1号' })
  settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
  submitTrackingNumber(world, SELLER, order.code, 'SF1')
  const me = buyerOf(buyer.id)
  const [first, second] = order.items.map(({ code: orderCode }, place) => () => {
    applyAfterSale(world, me, { orderCode, typeCode: 'return_order', title: '其它' })
    return order.items[place].afterSale!.code
  })
  const reply = (party: Party, afterSaleCode: string, typeCode: AfterSaleReply['typeCode']) =>
    replyAfterSale(world, party, { afterSaleCode, typeCode, content: '{"a":1}' })
  const back = (code: string) => {
    reply(SELLER, code, 'store_agree')
    reply(me, code, 'upload_return_info')
    reply(SELLER, code, 'store_receive')
  }
  const done = first()
  back(done)
  const open = second()
  for (const typeCode of ['store_agree', 'store_receive'] as const)
    expect(() => reply(SELLER, done, typeCode)).toThrow('订单状态已改变')
  reply(SELLER, open, 'store_agree')
  expect(() => reply(me, done, 'upload_return_info')).toThrow('订单状态已改变')
  expect(order.items.map(({ afterSale }) => afterSale!.status)).toEqual([5, 2])
})

test('a claim that is refused leaves its buyer a day to answer, also where the time was nearly over', () => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', source: { typeCode: 'service', autoFinishTime: 7, returnAble: 1 } })
  const order = buyNow(world, buyer, { eventCode: 'A', skuProperties: '', num: '1', price: '2000' })
  settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
  world.clock.advance(7 * DAY - MINUTE)
  const claim = { orderCode: order.code, typeCode: 'refund_order', title: '其它' } as const
  applyAfterSale(world, buyerOf(buyer.id), claim)
  world.clock.advance(HOUR)
  const afterSaleCode = order.items[0].afterSale!.code
  replyAfterSale(world, SELLER, { afterSaleCode, typeCode: 'store_refuse', content: '' })
  world.clock.advance(DAY - MINUTE)
  expect(order.status).toBe(2)
  world.clock.advance(2 * MINUTE)
  expect(order.status).toBe(3)
})
