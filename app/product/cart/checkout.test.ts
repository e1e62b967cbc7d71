import type { StoreCouponCalculation } from '../../core/types/coupon'
import { BY_PIECE, BY_WEIGHT, type CartFreight, CHARGED, NOT_DELIVERED } from '../../core/types/freight'
import { calculationParam } from '../../member/calculationParam'
import { cartGroups, tick } from './cartGroups'
import { cartsToPay } from './cartPayment'
import { checkoutOf } from './checkout'
import { freightText, undeliveredLines, withFreight } from './checkoutFreight'
import { checkoutTotal, couponCarts, storeTotal } from './checkoutTotal'
import { exampleLine } from './exampleCart'

const pieces = { proBasicNum: 1, basicPrice: 1000, increaseNum: 1, increasePrice: 500, freePostageNum: 0 }
const grams: Partial<CartFreight> = {
  logisticsTemple: { chargeType: BY_WEIGHT },
  proBasicNum: 1000,
  basicPrice: 800,
  increaseNum: 500,
  increasePrice: 200,
  freePostageNum: 5000,
}

const rule = (productCode: string, changes: Partial<CartFreight>): CartFreight => ({
  productCode,
  logistictempCode: 'T1',
  provinceCode: '440000',
  provinceName: '广东省',
  areaType: CHARGED,
  logisticsTemple: { chargeType: BY_PIECE },
  ...pieces,
  ...changes,
})

/** Lines of one store by product, number, weight and template. */
const storesOf = (...lines: [code: string, num: number, weight?: number, template?: string | null][]) => {
  const groups = cartGroups(
    lines.map(([code, num, weight, logistictempCode = 'T1']) => {
      const skus = [{ properties: 'color=白&size=L', price: 1900, stock: 99, weight }]
      return exampleLine(
        code,
        { num },
        { product: { code, logistictempCode: logistictempCode ?? undefined, skus } },
      )
    }),
  )
  return checkoutOf(groups, tick(new Set(), groups[0].lines, true))!.merchantData
}

test.each([
  ['pieces of one template count together', storesOf(['A', 2], ['B', 1]), {}, 2000],
  ['grams too', storesOf(['A', 3, 1000], ['B', 1, 1500]), grams, 2200],
  ['until they ship free', storesOf(['A', 3, 1000], ['B', 1, 2500]), grams, 0],
  ['goods without a template ship free', storesOf(['C', 5]), {}, 0],
])('%s', (_, stores, changes, price) => {
  const [store] = withFreight(stores, [rule('A', changes), rule('B', changes)])
  expect(store.logisticsPrice).toBe(price)
  expect(undeliveredLines([store])).toEqual({})
})

test('a freight is told once there is an address, and goods that nobody sends have none', () => {
  const stores = storesOf(['A', 1])
  expect(freightText(stores, false)).toBe('填写地址后计算')
  expect(freightText(stores, true)).toBe('--')
  expect(freightText(withFreight(stores, [rule('A', {})]), true)).toBe('¥10.00')
  expect(freightText([{ ...stores[0], logistics: [] }], false)).toBe('¥0.00')
})

test('an undelivered line is neither paid nor counted, and a new province starts afresh', () => {
  const stores = storesOf(['A', 1], ['B', 2])
  const there = withFreight(stores, [rule('A', {}), rule('B', { areaType: NOT_DELIVERED })])
  const undelivered = undeliveredLines(there)
  expect(Object.keys(undelivered)).toEqual(['B'])
  expect(storeTotal(there[0])).toEqual({ totalPrice: 3500, balance: 0, payPrice: 3500 })
  expect(cartsToPay(there)).toEqual([{ cartId: 'A', num: 1, couponIds: [] }])
  expect(calculationParam(couponCarts(there), undelivered, { S1: ['C1'] })).toEqual([
    { storeCode: 'S1', carts: [{ cartId: 'A', couponIds: [] }], couponCodes: ['C1'] },
  ])
  expect(undeliveredLines(withFreight(there, [rule('A', {}), rule('B', {})]))).toEqual({})
  // Without a rule the goods have lost their template since the cart was loaded.
  const [free] = withFreight(there, [])
  expect([undeliveredLines([free]), free.logisticsPrice]).toEqual([{}, 0])
})

test('each store has its own coupons and balance', () => {
  const calculation = { couponPrice: 900, preChangeInfo: { allowDeductionBalance: 5000 } }
  const stores = [...storesOf(['A', 1, 0, null]), { ...storesOf(['B', 4, 0, null])[0], storeCode: 'S2' }]
  const calculations = { S1: calculation as StoreCouponCalculation }
  expect(checkoutTotal(stores, calculations)).toEqual({ totalPrice: 11_600, balance: 0, payPrice: 11_600 })
  expect(checkoutTotal(stores, calculations, true)).toMatchObject({ balance: 1600, payPrice: 10_000 })
})
