import { fireEvent, screen } from '@testing-library/react-native'
import { renderFor } from '../core/hooks/renderScreen'
import type { CouponRecord } from '../core/types/coupon'
import ShoppingCartCouponSelect from './ShoppingCartCouponSelect'

const coupon = (code: string): CouponRecord => ({
  id: code,
  code,
  couponName: code,
  typeCode: 'cash_coupon',
  cashAmountYuan: 5,
  status: 1,
  storeCode: 'M1',
})

test('coupons that the platform has chosen together stay chosen when the buyer only looks', async () => {
  const calculation = {
    storeCode: 'M1',
    couponList: [...['A', 'B', 'C'].map(coupon), { ...coupon('C'), id: 'another C' }],
    currentUseVipCouponCodes: ['A', 'C'],
    couponPrice: 1000,
    isVipStore: true,
    userIsCurrentStoreVip: true,
  }
  const chosen = renderFor('ShoppingCartCouponSelect', ShoppingCartCouponSelect, {
    storeCode: 'M1',
    couponCalculationMap: {},
    storeCouponSelectMap: { M1: calculation },
  })
  fireEvent.press(screen.getByText('确定'))
  expect(await chosen).toEqual(['A', 'C'])
})
