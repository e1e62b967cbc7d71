import type { CouponRecord } from '../../app/core/types/coupon'
import { bestCoupon } from './bestCoupon'

const coupon = (id: string, more: Pick<CouponRecord, 'typeCode'> & Partial<CouponRecord>): CouponRecord => ({
  id,
  code: id,
  couponName: id,
  status: 1,
  storeCode: 'S',
  ...more,
})

const cash = (yuan: number) => coupon(`cash ${yuan}`, { typeCode: 'cash_coupon', cashAmountYuan: yuan })
const discount = coupon('discount', { typeCode: 'discount_coupon', discountYuan: 8.5 })
const reduction = (meetPriceYuan: number, rebatePriceYuan: number) =>
  coupon('reduction', { typeCode: 'full_reduction_coupon', meetPriceYuan, rebatePriceYuan })

test('the best coupon depends on the price', () => {
  const all = [cash(10), discount, reduction(100, 30)]
  expect(bestCoupon(all, 9_000)?.id).toBe('discount')
  expect(bestCoupon(all, 10_000)?.id).toBe('reduction')
  expect(bestCoupon([cash(10)], 500)).toBeUndefined()
})

test('a coupon that cannot save its full worth is kept until the buyer chooses it himself', () => {
  expect(bestCoupon([cash(50), cash(10)], 10_000, 1200)?.id).toBe('cash 10')
  expect(bestCoupon([cash(50), cash(10)], 10_000, 1000)?.id).toBe('cash 10')
  expect(bestCoupon([cash(50), cash(10)], 10_000, 999)).toBeUndefined()
  expect(bestCoupon([reduction(1, 20)], 500)).toBeUndefined()
})
