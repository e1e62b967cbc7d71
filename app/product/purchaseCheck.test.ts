import { exampleGoods } from '../core/examples/exampleGoods'
import {
  bUserInputAddress,
  numberRefusal,
  statusMessage,
  submitCheck,
  submitCheckDetail,
} from './purchaseCheck'

const one = { buyNum: 1, selectStockNum: 5 }

test.each([
  [{}, ''],
  [{ status: 4 }, 'OutOfStock'],
  [{ status: '3' }, 'pastDue'],
  [{ status: 5 }, 'Invalid'],
  [{ product: { status: 2 } }, 'Invalid'],
  [{ merchant: { hidden: 1 } }, 'MerchantHidden'],
  [{ product: { typeCode: 'book' } }, 'typeInvalid'],
  [{ product: { typeCode: undefined } }, ''],
])('goods with %j: "%s"', (changes, code) => {
  expect(submitCheck(exampleGoods(changes as any), one)).toBe(code)
  expect(Boolean(statusMessage(code))).toBe(Boolean(code))
})

test('the stock is that of the chosen SKU, before the choice that of all', () => {
  const event = exampleGoods()
  expect(submitCheck(event, { buyNum: 3, selectStockNum: 2 })).toBe('lackStock')
  expect(submitCheck(event, { buyNum: 0, selectStockNum: 0 })).toBe('lackStock')
  expect(submitCheckDetail(event, { buyNum: 7, selectStockNum: 2 })).toBe('')
  expect(submitCheckDetail(event, { buyNum: 8, selectStockNum: 2 })).toBe('lackStock')
})

test.each([
  ['logistics', undefined, true],
  ['logistics', 'merchant', false],
  ['service', 'user', false],
] as const)('%s with address type %s asks for an address: %s', (typeCode, addressType, asks) => {
  expect(bUserInputAddress(exampleGoods({ addressType, product: { typeCode } }))).toBe(asks)
})

test.each([
  ['LOGISTICS', 4, 5, ''],
  ['LOGISTICS', 5, 6, '库存不足'],
  ['LOGISTICS', 8, 7, ''],
  ['LOGISTICS', 1, 0, '购买数量不能小于1！'],
  ['VIRTUAL', 1, 2, '虚拟类型商品单次只能购买一个商品'],
  ['VIRTUAL', 1, 0, '购买数量不能小于1！'],
] as const)('%s goods from %s to %s pieces: "%s"', (typeCodeEnum, old, num, message) => {
  expect(numberRefusal(exampleGoods({ product: { typeCodeEnum } }), old, num, 5)).toBe(message)
})
