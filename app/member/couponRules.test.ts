import type { CouponRecord } from '../core/types/coupon'
import { couponRefusal, couponSaving, isLimited, rechargeBonus, savingCoupons } from './couponRules'

const coupon = (id: string, more: Partial<CouponRecord>): CouponRecord => ({
  id,
  code: `C${id}`,
  couponName: id,
  typeCode: 'cash_coupon',
  typeCodeName: '',
  isOverlay: 'yes',
  status: 1,
  sTime: '',
  eTime: '',
  useRules: [],
  storeCode: 'S',
  ...more,
})

const cash = (yuan: number) => coupon(`cash ${yuan}`, { cashAmountYuan: yuan })
const discount = (tenths: number) =>
  coupon(`discount ${tenths}`, { typeCode: 'discount_coupon', discountYuan: tenths })
const reduction = (meetPriceYuan: number, rebatePriceYuan: number) =>
  coupon('reduction', { typeCode: 'full_reduction_coupon', meetPriceYuan, rebatePriceYuan })
const alone = coupon('alone', { typeCode: 'discount_coupon', discountYuan: 9, isOverlay: 'no' })

const ALONE = '该券不可与其他类型券叠加使用'
const TWICE = '同类券不可叠加使用'
const TOO_MUCH = '当前选择商品金额不满足优惠券使用条件'

test.each([
  ['a second of its type', cash(5), [cash(10)], 100, TWICE],
  ['one that stands alone, beside another', alone, [cash(10)], 100, ALONE],
  ['another, beside one that stands alone', cash(10), [alone], 100, ALONE],
  ['one that stands alone, first', alone, [], 100, ''],
  ['a reduction whose threshold is reached', reduction(100, 20), [], 100, ''],
  ['a reduction whose threshold is not reached', reduction(150, 20), [], 100, ''],
  ['cash that takes everything', cash(30), [], 30, TOO_MUCH],
  ['cash beyond the price', cash(40), [], 30, ''],
  ['a discount that leaves less than a fen', discount(8.5), [], 0.01, TOO_MUCH],
  ['a reduction beside cash that would take everything', reduction(30, 10), [cash(30)], 30, ''],
  ['anything while no price is known', alone, [cash(10), alone], undefined, ''],
])('%s', (_, joining, selected, priceYuan, message) => {
  expect(couponRefusal(joining, selected, priceYuan)).toBe(message)
})

test('coupons save to the fen, each on what the one before left', () => {
  expect(couponSaving([discount(8.5)], 999)).toBe(150)
  expect(couponSaving([discount(9.9)], 100_000_00)).toBe(100_000)
  expect(couponSaving([cash(10), discount(9), reduction(100, 20)], 10_000)).toBe(2000 + 800 + 1000)
  expect(couponSaving([], 500)).toBe(0)
})

test('a coupon that takes nothing off is not used', () => {
  const all = [cash(90), reduction(100, 20)]
  expect([99, 100].map(yuan => savingCoupons(all, yuan * 100).map(({ id }) => id))).toEqual([
    ['cash 90'],
    ['reduction'],
  ])
})

test('a coupon is limited where the goods do not come down by its full worth', () => {
  expect([800, 1000].map(saving => isLimited([cash(10)], 100, saving))).toEqual([true, false])
})

test('a charge coupon adds to the charge only, from its threshold on', () => {
  const charge = coupon('charge', { typeCode: 'pre_charge_coupon', meetPriceYuan: 100, rebatePriceYuan: 12 })
  expect([rechargeBonus(charge, 9999), rechargeBonus(charge, 10_000)]).toEqual([0, 1200])
  expect(rechargeBonus(cash(10), 10_000)).toBe(0)
  expect(couponSaving([charge], 10_000)).toBe(0)
})
