import type { GoodsCoupon } from '../core/types/coupon'
import { shareDiscount, total } from './total'

test.each([
  ['goods and freight', { goods: 6000, freight: 1500 }, 7500, 7500],
  ['balance pays a part', { goods: 6000, freight: 1500, balance: 5000 }, 7500, 2500],
  ['balance pays all, freight included', { goods: 6000, freight: 1500, balance: 9000 }, 7500, 0],
  ['discounts never touch the freight', { goods: 1000, freight: 600, share: 800, coupons: 800 }, 600, 600],
])('%s', (_, charges, totalPrice, payPrice) => {
  expect(total(charges)).toEqual({ totalPrice, payPrice, balance: totalPrice - payPrice })
})

test('share discounts count once or for each piece, and no more than the goods', () => {
  const once: GoodsCoupon = { id: '1', value: 500, operation: 'add' }
  const each: GoodsCoupon = { id: '2', value: 100, operation: 'add_and_multiply' }
  expect(shareDiscount([once, each], 3, 6000)).toBe(800)
  expect(shareDiscount([once, each], 3, 700)).toBe(700)
  expect(shareDiscount(undefined, 3, 6000)).toBe(0)
})
