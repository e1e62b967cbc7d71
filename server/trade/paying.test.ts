import { DAY, HOUR } from '../../app/core/utils/dates'
import { orderAmounts } from '../../app/core/utils/orderAmounts'
import { buyCart, buyNow } from './buying'
import { addToCart } from './carts'
import { buyerOf, storeOf } from './deals'
import { exampleMarket, wholeCart } from './exampleMarket'
import { findDeals } from './find'
import { chargeBalance, membershipOf } from './members'
import { abandonPayment, openPayment, settlePayment } from './paying'

/** Two unpaid orders of a member with a balance of ¥50. */
const unpaid = () => {
  const market = exampleMarket()
  const { world, buyer, offer } = market
  offer({ code: 'A', price: 3000 })
  offer({ code: 'B', price: 4500 })
  chargeBalance(world, buyer.id, 'M1001', 5000)
  const place = (eventCode: string, price: number) =>
    buyNow(world, buyer, {
      eventCode,
      skuProperties: '',
      num: '1',
      price: String(price),
      address: '文三路1号',
    })
  const orders = [place('A', 3000), place('B', 4500)]
  const codes = orders.map(({ code }) => code).join()
  return { ...market, orders, codes, balance: () => membershipOf(world, buyer.id, 'M1001')!.balance }
}

test('the balance pays its part, and the channel is asked for the rest', () => {
  const { world, buyer, orders, codes, balance, soldOf } = unpaid()
  const bill = openPayment(world, buyer.id, codes, { useBalance: true, amount: 2500 })
  expect(bill).toMatchObject({ amount: 2500, balance: 5000 })
  expect(settlePayment(world, bill, '微信支付')).toBe(true)
  expect(balance()).toBe(0)
  expect(orders.map(({ status }) => status)).toEqual([2, 2])
  expect(orders.map(order => orderAmounts(order).balance)).toEqual([2000, 3000])
  expect(soldOf('A')).toBe(1)
})

test('a payment that is given up, and one that is opened again, hold no balance twice', () => {
  const { world, buyer, codes, balance } = unpaid()
  const first = openPayment(world, buyer.id, codes, { useBalance: true })
  expect(balance()).toBe(0)
  expect(openPayment(world, buyer.id, codes, { useBalance: true }).balance).toBe(5000)
  abandonPayment(world, first)
  expect(balance()).toBe(5000)
  expect(openPayment(world, buyer.id, codes)).toMatchObject({ amount: 7500, balance: 0 })
})

test("another amount than the platform's own is refused, and holds nothing", () => {
  const { world, buyer, codes, balance } = unpaid()
  expect(() => openPayment(world, buyer.id, codes, { useBalance: true, amount: 2499 })).toThrow(
    '支付金额有变动',
  )
  expect(balance()).toBe(5000)
})

test('an order is paid once: a second or late payment goes back', () => {
  const { world, buyer, orders, codes } = unpaid()
  const first = openPayment(world, buyer.id, orders[0].code)
  const second = openPayment(world, buyer.id, codes)
  expect(settlePayment(world, first, '微信支付')).toBe(true)
  expect(settlePayment(world, second, '微信支付')).toBe(false)
  expect(() => openPayment(world, buyer.id, codes)).toThrow('订单状态已改变')
  const late = openPayment(world, buyer.id, orders[1].code)
  world.clock.advance(25 * 3_600_000)
  expect(settlePayment(world, late, '微信支付')).toBe(false)
  expect(orders[1].status).toBe(0)
})

test('nobody finds the orders of others', () => {
  const { world, stranger, codes } = unpaid()
  expect(() => openPayment(world, stranger.id, codes)).toThrow('订单不存在')
  expect(() => findDeals(world, codes, storeOf('M1007'))).toThrow('订单不存在')
  expect(findDeals(world, codes, storeOf('M1001'))).toHaveLength(2)
})

test.each([
  ['vouchers', 'service', [{ autoFinishTime: 1 }, { autoFinishTime: 30 }]],
  ['deposits', 'deposit', [{}, {}]],
] as const)('%s that are bought together end each with its own deadline', (_, typeCode, sources) => {
  const { world, buyer, offer } = exampleMarket()
  for (const [place, source] of sources.entries()) {
    const endTime = world.now() + [1, 30][place] * DAY
    offer({ code: `S${place}`, source: { ...source, typeCode }, event: { endTime, addressType: 'merchant' } })
    addToCart(world, buyer, { eventCode: `S${place}`, skuProperties: '', num: 1 })
  }
  const carts = wholeCart(world, buyer)
  const codes = buyCart(world, buyer, { carts }).map(({ code }) => code)
  settlePayment(world, openPayment(world, buyer.id, codes.join()), '微信支付')
  const statuses = () => findDeals(world, codes.join(), buyerOf(buyer.id)).map(({ order }) => order.status)
  expect(statuses()).toEqual([2, 2])
  world.clock.advance(2 * DAY)
  expect(statuses()).toEqual([3, 2])
  world.clock.advance(29 * DAY)
  expect(statuses()).toEqual([3, 3])
})

test('a deposit can be paid until it ends', () => {
  const { world, buyer, offer, stockOf } = exampleMarket()
  offer({ code: 'D', source: { typeCode: 'deposit' }, event: { endTime: world.now() + HOUR } })
  const { code } = buyNow(world, buyer, { eventCode: 'D', skuProperties: '', num: '1', price: '2000' })
  const late = openPayment(world, buyer.id, code)
  world.clock.advance(HOUR + 1)
  expect(settlePayment(world, late, '微信支付')).toBe(false)
  expect(() => openPayment(world, buyer.id, code)).toThrow('此订单已超过支付截止时间')
  expect(stockOf('D')).toBe(9)
})
