import { exampleGoods } from '../../core/examples/exampleGoods'
import { firstSelection } from '../skuSelection'
import { orderNotice } from './orderNotice'

const notice = (product: object, buyNum = 3) => {
  const skus = [{ properties: '', price: 2000, stock: 9, damagePrice: 500, ...product }]
  const event = exampleGoods({ onshelf: undefined, originalEventProducts: [], product: { ...product, skus } })
  return orderNotice(event, { ...firstSelection(event, []), buyNum })?.text
}

test.each([
  ['a refundable deposit', { typeCode: 'deposit', returnAble: 1 }, '如需退款商家将扣除违约金¥15.00'],
  ['a deposit without a penalty', { typeCode: 'deposit', returnAble: 1, damagePrice: 0 }, undefined],
  ['a deposit that nobody refunds', { typeCode: 'deposit', returnAble: 0 }, undefined],
  ['a service', { typeCode: 'service', autoFinishTime: 7 }, '支付成功7天后，自动核销'],
  ['a service without a period', { typeCode: 'service', autoFinishTime: 0 }, undefined],
  ['shipped goods', { typeCode: 'logistics', autoFinishTime: 7 }, undefined],
])('before the order of %s', (_, product, text) => {
  expect(notice(product)).toBe(text)
})
