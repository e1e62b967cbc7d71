import { exampleGoods, specs } from '../core/examples/exampleGoods'
import { skuDataMap, skuOf } from './skuMap'
import {
  firstSelection,
  keptSelection,
  memoOf,
  otherSkuSelect,
  selectedSku,
  selectSpec,
} from './skuSelection'

const [L, M] = specs[0].productSpecs
const [grey, white] = specs[1].productSpecs
const event = exampleGoods()

test('the price on the shelf wins over the product, and blanks in keys mean nothing', () => {
  expect(skuDataMap(event).size).toBe(3)
  expect(skuOf(skuDataMap(event), 'color = 深空灰 & size = L')).toEqual({
    properties: 'color=深空 灰&size=L',
    stock: 5,
    weight: 400,
    price: 2000,
    url: 'grey.png',
    discountPrice: 100,
  })
})

test.each([
  ['original', 'originalEventProducts', 0, 2000],
  ['original', 'originalEventProducts', 1500, 1500],
  ['universalRebate', 'rebateEventProducts', 1500, 1500],
  ['inreward', 'inRewardEventProduct', 0, 0],
  ['inreward', 'inRewardEventProduct', undefined, 2000],
  ['discount', 'originalEventProducts', 1500, 2000],
] as const)('%s goods whose list gives the price %s%s cost %s', (typeCode, list, price, expected) => {
  const sku = { skuProperties: 'color=深空灰&size=L', discountPrice: 0, price }
  const goods = exampleGoods({ typeCode, originalEventProducts: undefined, [list]: [sku] })
  expect(skuOf(skuDataMap(goods), sku.skuProperties)?.price).toBe(expected)
})

test('the first values are chosen, with the stock and discount of their SKU', () => {
  const selection = firstSelection(event, specs)
  expect(selection.selectMap).toEqual([L, grey])
  expect(selection).toMatchObject({ buyNum: 1, selectStockNum: 5, discountPrice: 100 })
})

test('a tap changes the SKU, also one whose key stands in another order; the same tap again nothing', () => {
  const chosen = selectSpec(event, specs, firstSelection(event, specs), { mIndex: 1, sIndex: 1 })
  expect(chosen.selectMap).toEqual([L, white])
  expect(chosen).toMatchObject({
    selectPropertiesStr: 'size=L&color=白',
    selectStockNum: 2,
    discountPrice: 0,
  })
  expect(selectSpec(event, specs, chosen, { mIndex: 1, sIndex: 1 })).toBe(chosen)
})

test('a combination without a SKU is shown as chosen, but names none', () => {
  const chosen = selectSpec(event, specs, firstSelection(event, specs), { mIndex: 0, sIndex: 1 })
  expect(chosen.selectMap).toEqual([M, grey])
  expect(selectedSku(event, chosen)).toBeUndefined()
})

test('goods with three specifications may have SKUs that name two of them', () => {
  const box = { name: '包装', productSpecs: [{ code: 'b1', specCode: 'box', value: '礼盒' }] }
  expect(firstSelection(event, [specs[0], box, specs[1]])).toMatchObject({
    selectPropertiesStr: 'color=深空 灰&size=L',
    selectStockNum: 5,
  })
})

test('goods without specifications have one SKU, with an empty key', () => {
  const plain = exampleGoods({
    onshelf: { code: 'O1', onshelfSkus: [] },
    originalEventProducts: [],
    product: { skus: [{ properties: '', price: 800, stock: 3 }] },
  })
  const selection = firstSelection(plain, [])
  expect(selection).toMatchObject({ selectPropertiesStr: '', selectStockNum: 3 })
  expect(selectedSku(plain, selection)?.price).toBe(800)
})

test('commissions range over all SKUs', () => {
  const skuProperties = 'color=白&size=M'
  const bonuses = [
    { skuProperties, discountPrice: 0, bonus: 500, managerBonus: 300 },
    { skuProperties: 'size=L&color=白', discountPrice: 0, bonus: 200 },
  ]
  expect(
    firstSelection(exampleGoods({ typeCode: 'inreward', inRewardEventProduct: bonuses }), specs),
  ).toMatchObject({ minBonus: 200, maxBonus: 500, minManagerBonus: 0, maxManagerBonus: 300 })
  expect(
    firstSelection(exampleGoods({ typeCode: 'universalRebate', rebateEventProducts: bonuses }), specs),
  ).toMatchObject({ rebateeventBonus: 200, maxBonus: 0 })
})

test('attached choices travel as a memo and never change the choice they came from', () => {
  const attachSpecList = [
    { text: '口味', values: ['甜', '辣'] },
    { text: '份量', values: ['小', '大'] },
    { text: '', values: ['x'] },
  ]
  const goods = exampleGoods({ product: { attachSpecList } })
  const { otherSelectMap } = firstSelection(goods, specs)
  expect(memoOf(otherSkuSelect(goods, otherSelectMap, { mIndex: 0, sIndex: 1 }))).toBe('口味:辣&份量:小')
  expect(memoOf(otherSkuSelect(goods, otherSelectMap, { mIndex: 0, sIndex: 9 }))).toBe('口味:甜&份量:小')
  expect(memoOf(otherSelectMap)).toBe('口味:甜&份量:小')
  expect(memoOf(otherSkuSelect(event, null, { mIndex: 0, sIndex: 0 }))).toBe('')
})

test.each([
  ['as the goods are now', {}, [L, white], 'size=L&color=白', 7],
  ['unless its colour is not offered any more', { color: grey }, [L, grey], 'color=深空 灰&size=L', 1],
])('a former choice stays, %s', (_, { color }: { color?: typeof grey }, values, key, buyNum) => {
  const chosen = selectSpec(event, specs, firstSelection(event, specs), { mIndex: 1, sIndex: 1 })
  const offered = color ? [specs[0], { ...specs[1], productSpecs: [color] }] : specs
  const kept = keptSelection(event, offered, { ...chosen, selectStockNum: 99, buyNum: 7 })
  expect(kept).toMatchObject({ selectMap: values, selectPropertiesStr: key, buyNum })
  expect(kept.selectStockNum).toBe(color ? 5 : 2)
})
