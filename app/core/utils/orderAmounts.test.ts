import { exampleClaim, exampleOrder } from '../examples/exampleOrder'
import type { OrderItem } from '../types/order'
import {
  amountToPay,
  lineCodes,
  orderAmounts,
  orderSaving,
  refundAmount,
  refundedSoFar,
} from './orderAmounts'

const line = (changes: Partial<OrderItem>) => ({ ...exampleOrder().items[0], ...changes })

test('the price lines add up what stands on the lines', () => {
  const order = exampleOrder({ carriage: 1000, totalPrice: 6000, payPrice: 0 })
  order.items = [
    line({ num: 2, coupons: [{ typeCode: 'vip_pay', value: 500 }] }),
    line({ discountsAmount: 200, balanceAmount: 6000, coupons: [{ typeCode: 'share', value: 200 }] }),
  ]
  expect(orderAmounts(order)).toEqual({
    goods: 6000,
    freight: 1000,
    share: 200,
    coupons: 500,
    balance: 6000,
    paid: 0,
    total: 6000,
  })
})

test('without its amounts an order costs what its goods cost', () => {
  expect(orderAmounts(exampleOrder())).toMatchObject({ goods: 2000, paid: 2000, total: 2000, freight: 0 })
  expect(orderAmounts(exampleOrder({ totalPrice: 1800 }))).toMatchObject({ paid: 1800, total: 1800 })
})

test('several orders are paid as one', () => {
  const orders = [exampleOrder({ totalPrice: 3000 }), exampleOrder({ totalPrice: 1250 })]
  orders[1].items = [line({ code: '7' }), line({ code: '8' })]
  expect(amountToPay(orders)).toBe(4250)
  expect(lineCodes(orders)).toBe('100000000001,7,8')
})

test('freight does not count as a saving', () => {
  expect(orderSaving({ price: 2000, num: 3, carriage: 1000, totalPrice: 7000 })).toBe(0)
  expect(orderSaving({ price: 2000, num: 3, carriage: 1000, totalPrice: 6500 })).toBe(500)
  expect(orderSaving({ price: 2000, totalPrice: 6500 })).toBeNull()
  const items = [line({ num: 2 }), line({ price: 500 })]
  expect(orderSaving({ items, carriage: 1000, totalPrice: 5500 })).toBeNull()
  expect(orderSaving({ items, carriage: 1000, totalPrice: 4500 })).toBe(1000)
})

test('a refund pays back the line, less a kept deposit; the last one of an order the freight too', () => {
  const whole = exampleOrder({ carriage: 1000 })
  expect(refundAmount(whole, line({ totalPrice: 2000 }))).toBe(3000)
  expect(
    refundAmount(exampleOrder(), line({ typeCode: 'deposit', totalPrice: 3000, damagePrice: 500 })),
  ).toBe(2500)
  const refunded = (createdTime: number) =>
    exampleClaim({ status: 5, replys: [{ typeCode: 'store_agree', content: '', createdTime }] })
  const items = [line({ totalPrice: 2000 }), line({ code: '2', totalPrice: 800 })]
  const amounts = () => items.map(item => refundAmount({ ...whole, items }, item))
  expect(amounts()).toEqual([2000, 800])
  items[0].afterSale = refunded(1)
  expect(amounts()).toEqual([2000, 1800])
  expect(refundedSoFar({ ...whole, items })).toBe(2000)
  items[1].afterSale = refunded(2)
  expect(amounts()).toEqual([2000, 1800])
  expect(refundedSoFar({ ...whole, items })).toBe(3800)
  const timeless = items.map(item => ({ ...item, afterSale: exampleClaim({ status: 5 }) }))
  expect(refundedSoFar({ ...whole, items: timeless })).toBe(3800)
})
