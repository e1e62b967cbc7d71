import type { UserSettlement } from '../../core/types/settlement'
import { billQuery, filterAt, totalsText } from './billFilters'
import { billTexts, signedAmount, withdrawalTexts } from './billTexts'

test.each([
  [0, 0, '收入¥1.00  支出¥2.00'],
  [1, 0, '支出¥2.00'],
  [3, 2, '收入¥1.00'],
  [4, 0, '收入¥1.00  支出¥2.00'],
  [6, 0, '支出¥2.00'],
  [7, 0, '退款¥3.00'],
])('the filter %i/%i totals "%s", and never a 0', (kind, subKind, text) => {
  const filter = filterAt(kind, subKind)
  expect(totalsText(filter, { income: 100, expense: 200, refund: 300 })).toBe(text)
  expect(totalsText(filter, { income: 0, expense: 0, refund: 0 })).toBe('')
})

test('tips that were given are asked for as settled ones', () => {
  expect(billQuery(filterAt(4, 2))).toEqual({
    relationType: 'relation_type_gift',
    types: '["type_pay"]',
    statuses: '["4"]',
  })
})

const order = {
  onshelfStore: { name: '店' },
  store: { name: '厂' },
  user: { nickname: '客' },
  productName: '橙',
}
const bill = { relationType: 'relation_type_customer_order', amount: 100, status: 1, statusName: '状态名' }

test.each([
  [{ type: 'type_pay' }, '购买-从店买入', '-¥1.00', '交易成功'],
  [{ type: 'type_income' }, '卖出-给客', '¥1.00', '状态名'],
  [{ type: 'type_income', status: 2 }, '卖出-给客', '¥1.00', '交易成功'],
  [{ type: 'type_income', status: 5 }, '卖出-给客', '¥1.00', '状态名'],
  [{ type: 'type_income', status: 6 }, '卖出-给客', '¥1.00', '状态名'],
  [{ type: 'type_refund', status: 3 }, '商家-厂-结算中', '¥1.00', '结算中'],
  [{ type: 'type_income', relationType: 'relation_type_gift' }, '打赏-来自', '¥1.00', '状态名'],
])('the bill %j reads "%s"', (change, headline, amount, state) => {
  const texts = billTexts({ ...bill, ...change } as UserSettlement, { order })
  expect(texts).toMatchObject({ headline, amount })
  expect(texts.lines).toContainEqual(['当前状态', state])
})

test.each([
  ['type_pay', 100, '-1.00'],
  ['type_income', 100, '+1.00'],
  ['type_pay', 0, '0.00'],
  ['type_unheardOf' as 'type_pay', 100, '1.00'],
] as const)('in the list, a %s of %i reads "%s"', (type, amount, text) => {
  expect(signedAmount({ type, amount })).toBe(text)
})

test.each([
  [2, '处理中', ''],
  [3, '提现失败', '卡号有误'],
])('a withdrawal of status %i that is "%s" does not read as a success', (status, statusName, result) => {
  const texts = withdrawalTexts({
    code: 'W1',
    totalAmount: 1,
    status,
    statusName,
    result: '卡号有误',
    createdTime: 1,
  })
  expect(texts.lines).toContainEqual(['当前状态', statusName])
  expect(texts.result).toBe(result)
})
