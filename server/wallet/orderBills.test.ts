import { findSource } from '../goods/store'
import { people } from '../people/people'
import { bindCustomer } from '../team/customerLinks'
import { applyAfterSale, replyAfterSale } from '../trade/afterSale'
import { buyCart, buyNow } from '../trade/buying'
import { calculateSku } from '../trade/calculation'
import { addToCart, lineOf } from '../trade/carts'
import { buyerOf, storeOf } from '../trade/deals'
import { demoChoices } from '../trade/demoChoices'
import { exampleMarket, wholeCart } from '../trade/exampleMarket'
import { finishOrders, submitTrackingNumber } from '../trade/fulfilment'
import { chargeBalance, joinMembers, membershipOf } from '../trade/members'
import { newOrder } from '../trade/newOrder'
import { openPayment, settlePayment } from '../trade/paying'
import { priceLines } from '../trade/pricing'
import { showBill } from './ledger'
import { bookPayment, bookRefund } from './orderBills'
import { billsOf, settlementSumOf } from './sums'

const SELLER = storeOf('M1001')
const OWNER = '1002'

const ordered = () => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', source: { returnAble: 1 } })
  const sums = () => {
    const sum = settlementSumOf(world, OWNER)
    return [sum.OutstandingOrdersIncome!, sum.order_pending!, sum.order_waiting!]
  }
  const before = sums()
  const order = buyNow(world, buyer, {
    eventCode: 'A',
    skuProperties: '',
    num: '1',
    price: '2000',
    address: '文三路1号',
  })
  return {
    world,
    order,
    me: buyerOf(buyer.id),
    pay: () => settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付'),
    /** What the seller's sums have gained: outstanding, in audit, withdrawable. */
    gains: () => sums().map((sum, place) => sum - before[place]),
  }
}

test('an income is outstanding while its order runs, then audited, then withdrawable', () => {
  const { world, order, me, pay, gains } = ordered()
  expect(gains()).toEqual([0, 0, 0])
  const state = () =>
    showBill(billsOf(world, OWNER).find(bill => bill.relationCode === order.code)!).statusName
  pay()
  expect([...gains(), state()]).toEqual([2000, 0, 0, '待订单完成'])
  submitTrackingNumber(world, SELLER, order.code, 'SF1')
  finishOrders(world, me, order.code)
  expect([...gains(), state()]).toEqual([0, 2000, 0, '待审核'])
  world.clock.advance(30_000)
  expect([...gains(), state()]).toEqual([0, 0, 2000, '可提现'])
})

test('a refund is booked for the buyer and takes the income back', () => {
  const { world, order, me, pay, gains } = ordered()
  pay()
  const [line] = order.items
  applyAfterSale(world, me, { orderCode: line.code, typeCode: 'refund_order', title: '其它' })
  replyAfterSale(world, SELLER, {
    afterSaleCode: line.afterSale!.code,
    typeCode: 'store_agree',
    content: '{}',
  })
  expect(gains()).toEqual([0, 0, 0])
  expect(billsOf(world, me.id).filter(bill => bill.relationCode === order.code)).toMatchObject([
    { type: 'type_refund', amount: 2000 },
    { type: 'type_pay', amount: 2000 },
  ])
})

test('an unpaid order lapses without a request, its buyer is told once, and nothing is booked', () => {
  const { world, order, me } = ordered()
  const push = jest.spyOn(world.line, 'push')
  world.clock.advance(25 * 3_600_000)
  const told = push.mock.calls.filter(
    ([userId, message]) => userId === me.id && JSON.stringify(message).includes(order.code),
  )
  expect(told).toMatchObject([[me.id, { extras: { type: 'cancel' } }]])
  expect(billsOf(world, me.id).map(bill => bill.relationCode)).not.toContain(order.code)
})

test('the incomes of an agency order add up to what its buyer has still paid', () => {
  const { world, buyer } = exampleMarket()
  const bought = demoChoices(world, 'M1005', '冷吃兔 2, 郫县豆瓣 1').map(choice =>
    lineOf(world, buyer, choice),
  )
  const order = newOrder(world, buyer, priceLines(bought, []), 800, {})
  const [first, second] = order.items
  const incomes = () =>
    [order.store.userId, order.onshelfStore.userId].map(
      id => billsOf(world, id).find(bill => bill.relationCode === order.code)!.amount,
    )
  const supply = bought.map(({ event, num }) => findSource(world, event.productCode).skus[0].price * num)
  bookPayment(world, order, bought)
  expect(incomes()).toEqual([supply[0] + supply[1] + 800, order.totalPrice - supply[0] - supply[1] - 800])
  bookRefund(world, order, first)
  expect(incomes()).toEqual([supply[1] + 800, second.totalPrice - supply[1]])
})

test.each([
  ['the line without a margin', 0, [1000, 0]],
  ['the line that the gift has paid', 1, [8000, 0]],
])(
  'a gift pays no more than the shop earns, and goes back with its line: %s is refunded first',
  (_, first, left) => {
    const { world, buyer, offer } = exampleMarket()
    const source = { returnAble: 1 } as const
    offer({ code: 'A', price: 8000, supplier: 'M1007', source })
    offer({ code: 'B', price: 4000, supplier: 'M1007', source })
    findSource(world, 'B').skus[0].price = 1000
    for (const eventCode of ['A', 'B']) addToCart(world, buyer, { eventCode, skuProperties: '', num: 1 })
    chargeBalance(world, buyer.id, SELLER.id, 1000, { gift: 5000, name: '' })
    const carts = wholeCart(world, buyer)
    const [order] = buyCart(world, buyer, { carts, address: '文三路1号' })
    const payment = openPayment(world, buyer.id, order.code, { useBalance: true })
    expect(payment).toMatchObject({ amount: 8000, balance: 1000 + 3000 })
    settlePayment(world, payment, '微信支付')
    const incomes = () =>
      [order.store.userId, OWNER].map(
        id => billsOf(world, id).find(bill => bill.relationCode === order.code)!.amount,
      )
    const refund = (place: number) => {
      const line = order.items[place]
      applyAfterSale(world, buyerOf(buyer.id), {
        orderCode: line.code,
        typeCode: 'refund_order',
        title: '其它',
      })
      const afterSaleCode = line.afterSale!.code
      replyAfterSale(world, storeOf('M1007'), { afterSaleCode, typeCode: 'store_agree', content: '{}' })
      return incomes()
    }
    expect([incomes(), refund(first), refund(1 - first)]).toEqual([[9000, 0], left, [0, 0]])
    expect(membershipOf(world, buyer.id, SELLER.id)).toMatchObject({ balance: 6000, gift: 5000 })
  },
)

test('an order pays the factory price and the commissions of its day, whatever has changed until its payment', () => {
  const { world, buyer, offer } = exampleMarket()
  const playSkus = [{ skuProperties: '', discountPrice: 0, bonus: 500, managerBonus: 0 }]
  offer({ code: 'A', price: 10_000, supplier: 'M1007', event: { typeCode: 'inreward', playSkus } })
  const [sku] = findSource(world, 'A').skus
  sku.price = 6000
  const partner = people(world).get('1005')!.user.code
  const request = { eventCode: 'A', skuProperties: '', num: '1', price: '10000', inviteCode: partner }
  const order = buyNow(world, buyer, { ...request, address: '文三路1号' })
  sku.price = 9900
  Object.assign(playSkus[0], { bonus: 90 })
  settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
  const incomes = [OWNER, '1005', order.store.userId].map(
    id => billsOf(world, id).find(bill => bill.relationCode === order.code)!.amount,
  )
  expect(incomes).toEqual([3500, 500, 6000])
})

const PARTNER = '1005'

test.each([
  ['a thin margin', { price: 6100, bonus: 0 }, PARTNER, { off: 100, shop: 0, partner: 0, brand: 6000 }],
  ['a commission', { price: 10_000, bonus: 500 }, PARTNER, { off: 3500, shop: 0, partner: 500, brand: 6000 }],
  [
    'nobody to pay it to',
    { price: 10_000, bonus: 500 },
    '1001',
    { off: 4000, shop: 0, partner: 0, brand: 6000 },
  ],
  [
    'the owner himself',
    { price: 10_000, bonus: 500 },
    OWNER,
    { off: 4000, shop: 0, partner: 0, brand: 6000 },
  ],
  [
    'enough for both',
    { price: 20_000, bonus: 500 },
    PARTNER,
    { off: 5000, shop: 8500, partner: 500, brand: 6000 },
  ],
])('a coupon comes out of what the shop itself earns: %s', (_, { price, bonus }, sharer, expected) => {
  const { world, buyer, offer, give } = exampleMarket()
  const playSkus = [{ skuProperties: '', discountPrice: 0, bonus, managerBonus: 0 }]
  offer({ code: 'A', price, supplier: 'M1007', event: { typeCode: 'inreward', playSkus } })
  findSource(world, 'A').skus[0].price = 6000
  joinMembers(world, buyer.id, SELLER.id)
  give('V1', { typeCode: 'cash_coupon', cashAmountYuan: 50 })
  const inviteCode = people(world).get(sharer)!.user.code
  const choice = { eventCode: 'A', skuProperties: '', num: 1, refUserCode: inviteCode }
  const shown = calculateSku(world, buyer, choice, ['V1'])
  const order = buyNow(world, buyer, {
    eventCode: 'A',
    skuProperties: '',
    num: '1',
    price: String(price),
    address: '文三路1号',
    inviteCode,
    vipCouponCodes: JSON.stringify(shown.currentUseVipCouponCodes),
  })
  expect(order.totalPrice).toBe(price - shown.couponPrice)
  settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
  const incomeOf = (id: string) =>
    billsOf(world, id).find(bill => bill.relationCode === order.code)?.amount ?? 0
  expect({
    off: shown.couponPrice,
    shop: incomeOf(OWNER),
    partner: incomeOf('1005'),
    brand: incomeOf(order.store.userId),
  }).toEqual(expected)
})

test('a partner who appears after the order takes nothing that a recharge gift has paid', () => {
  const { world, buyer, offer } = exampleMarket()
  const playSkus = [{ skuProperties: '', discountPrice: 0, bonus: 500, managerBonus: 0 }]
  offer({ code: 'A', price: 10_000, supplier: 'M1007', event: { typeCode: 'inreward', playSkus } })
  findSource(world, 'A').skus[0].price = 6000
  chargeBalance(world, buyer.id, SELLER.id, 6000, { gift: 9000, name: '' })
  const request = { eventCode: 'A', skuProperties: '', num: '1', price: '10000', address: '文三路1号' }
  const order = buyNow(world, buyer, request)
  const link = { merchantCode: SELLER.id, customerId: buyer.id, partnerId: PARTNER, createdTime: world.now() }
  bindCustomer(world, link)
  const payment = openPayment(world, buyer.id, order.code, { useBalance: true })
  expect([payment.balance, settlePayment(world, payment, '微信支付')]).toEqual([10_000, true])
  expect(billsOf(world, order.store.userId)[0]).toMatchObject({ relationCode: order.code, amount: 6000 })
})

test.each([
  ['has taken all of it', false, 'WEIXIN_GZH'],
  ['shares it with a member balance', true, undefined],
])('a purchase is one bill, which names the channel if that %s', (_, useBalance, payMode) => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', price: 10_000 })
  chargeBalance(world, buyer.id, SELLER.id, 4000)
  const request = { eventCode: 'A', skuProperties: '', num: '1', price: '10000', address: '文三路1号' }
  const order = buyNow(world, buyer, request)
  settlePayment(world, openPayment(world, buyer.id, order.code, { useBalance }), '微信支付')
  const bills = billsOf(world, buyer.id).filter(bill => bill.relationCode === order.code)
  expect(bills.map(bill => [bill.amount, bill.payMode])).toEqual([[10_000, payMode]])
})
