import type { MemberCardRecord } from '../core/types/member'
import { enterpriseRefusal, growthOf } from './card/memberCardRules'
import { amountRefusal, typingRefusal } from './recharge/rechargeRules'
import { historyFacts, rowsOf } from './records/recordRows'

const card = (fields: object) => fields as MemberCardRecord

test.each([
  [29, 2, { percent: 29, next: { level: 2, missing: 71 } }],
  [130, 2, expect.objectContaining({ percent: 100 })],
  [undefined, 2, { percent: 0, next: { level: 2, missing: 100 } }],
  [29, 1, { percent: 100 }],
  [29, 0, null],
])('a growth of %s of 100 before level %i', (growthValue, serialNum, growth) => {
  const vipLevelInfo = { serialNum: 1, initVal: 0, finalVal: 100 }
  expect(
    growthOf(card({ growthValue, vipLevelInfo, nextVipLevelInfo: { serialNum, initVal: 100 } })),
  ).toEqual(growth)
})

test.each([
  [1, 0, ''],
  [1, 1, '企业已被下架'],
  [3, 0, '企业已过期'],
  [2, 0, '企业状态异常'],
])('an enterprise of status %i, hidden %i: "%s"', (storeStatus, storeHidden, refusal) => {
  expect(enterpriseRefusal(card({ storeStatus, storeHidden }))).toBe(refusal)
})

test.each([
  ['990000', ''],
  ['990001', '输入金额不能超过990000元'],
  ['0', '金额不能为0'],
  ['012', '金额格式不对'],
  ['12.', '充值金额必须为整数'],
  ['12.5', '充值金额必须为整数'],
  ['0.5', '充值金额必须为整数'],
  ['１，０００', ''],
  ['1000000,0', '金额格式不对'],
  ['1,00', '金额格式不对'],
])('the own amount %s: "%s"', (text, refusal) => {
  expect(amountRefusal(text)).toBe(refusal)
})

test.each([
  ['1,234,567', ''],
  ['１，０００', ''],
  ['1234,5', '金额格式不对'],
  ['1,,', '金额格式不对'],
])('who types %s reads at most "%s"', (text, refusal) => {
  const read = Array.from(text, (_, i) => typingRefusal(text.slice(0, i + 1)))
  expect(read.filter(Boolean).at(0) ?? '').toBe(refusal)
})

test('a month that goes on on the next page stands once, and the first has no header', () => {
  const groups = ['六月', '五月', '五月'].map((keyName, index) => ({ keyName, value: [index] }))
  expect(rowsOf(groups).map(row => ('group' in row ? row.group.keyName : row.record))).toEqual([
    0,
    '五月',
    1,
    2,
  ])
})

test.each([
  ['-5', '-', '5'],
  [undefined, '+', '0'],
])('a change of %s points', (valueStr, sign, amount) => {
  expect(historyFacts({ valueStr, createdTime: '' })).toMatchObject({ sign, amount })
})
