import { bankLook } from './banks'

test.each([
  ['中国工商银行', '工'],
  ['上海浦东发展银行', '浦'],
  ['中国银行', '中'],
  ['中信银行', '信'],
  ['招商银行', '招'],
  ['工商银行', ''],
  ['ICBC', ''],
  ['', ''],
])('%s', (name, sign) => {
  expect(bankLook(name).sign).toBe(sign)
})
