import { goodsPrice, goodsPriceRange } from './goodsPrice'

const goods = (...prices: number[]) => ({ onshelf: { onshelfSkus: prices.map(price => ({ price })) } })

test.each([
  [goods(1200, 900, 1500), '9.00-15.00'],
  [goods(900), '9.00'],
  [{ ...goods(900, 1500), minPriceYuan: '8', maxPriceYuan: '8' }, '8'],
  [{ minPrice: 500, maxPrice: 700 }, '5.00-7.00'],
  [{}, '0'],
])('%j costs %s', (record, range) => {
  expect(goodsPriceRange(record)).toBe(range)
  expect(goodsPrice(record).least).toBe(range.split('-')[0])
})
