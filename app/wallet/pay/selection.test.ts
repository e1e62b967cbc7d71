import type { BankCardRecord, PayChannelCode } from '../../core/types/payment'
import { cardLabel, defaultChannel, selectionLabel } from './selection'

test.each([
  [['WEIXIN_APP', 'ALIPAY_H5'], 'WEIXIN_APP'],
  [['WEIXIN_APP', 'ALIPAY_H5', 'WEIXIN_APP2'], 'WEIXIN_APP2'],
  [['ALIPAY_NATIVE', 'ALIPAY_H5', 'UNIONPAY_APP'], 'ALIPAY_H5'],
  [['BANK', 'UNIONPAY_APP'], 'unionPay'],
  [['BANK'], undefined],
  [[], undefined],
] as [PayChannelCode[], string | undefined][])('of %j the channel %s is chosen', (codes, expected) => {
  const choice = defaultChannel(Object.fromEntries(codes.map(code => [code, 1])))
  expect(choice?.selectPay ?? choice?.selectType).toBe(expected)
})

test.each([
  ['招商银行', '6225881002345678', '招商银行(5678)'],
  ['', '6225881002345678', '(5678)'],
  ['招商银行', '1234', '招商银行1234'],
])('a card of "%s" with the number %s is %s', (bank, bankCard, label) => {
  expect(cardLabel({ bank, bankCard })).toBe(label)
  expect(selectionLabel({ selectType: 'card', selectPay: { bank, bankCard } as BankCardRecord })).toBe(label)
})
