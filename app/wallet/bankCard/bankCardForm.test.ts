import type { BankCardRecord } from '../../core/types/payment'
import {
  type BankCardForm,
  branchOf,
  companyRefusal,
  formOf,
  personalRefusal,
  withNumber,
} from './bankCardForm'

const form: BankCardForm = {
  ...formOf(),
  username: '林晓岚',
  bankCard: '6222 0210-0112 3451234',
  idCard: '330106199001011234',
  phone: '13800000001',
  bankName: '中国工商银行杭州分行',
  bankCode: '102331000000',
}

test.each<[Partial<BankCardForm>, string | null, string | null]>([
  [{}, null, null],
  [{ username: '' }, '持卡人姓名不能为空', '公司名称不能为空'],
  [{ bankCard: '  - ' }, '银行卡卡号不能为空', '银行卡卡号不能为空'],
  [{ idCard: '' }, '身份证号不能为空', null],
  [{ idCard: '33010619900101123' }, '请输入正确的身份证号', null],
  [{ bankCode: '' }, null, '银联号不能为空'],
  [{ bankName: '' }, null, '银行名称不能为空'],
  [{ phone: '' }, '手机号不能为空', '手机号不能为空'],
  [{ phone: '1380000000' }, '请输入正确手机号码！', '请输入正确手机号码！'],
])('%j is refused with %s for a person, with %s for a company', (change, person, company) => {
  expect(personalRefusal({ ...form, ...change })).toBe(person)
  expect(companyRefusal({ ...form, ...change })).toBe(company)
})

test('a changed card keeps its branch only while its bank stays', () => {
  const branch = { bankName: '中国工商银行杭州分行', bankCode: '102331000000' }
  const card = { bank: '中国工商银行', ...branch } as BankCardRecord
  expect(branchOf('中国工商银行', card)).toEqual(branch)
  expect(branchOf('招商银行', card)).toEqual({ bankName: '招商银行', bankCode: '' })
  expect(branchOf('招商银行')).toEqual({ bankName: '招商银行', bankCode: '' })
})

test.each([
  ['中国工商银行', '6222021001123451234', '6217001003456000001', '中国建设银行'],
  ['中国工商银行', '6222021001123451234', '6217993300012345678', ''],
  ['邮储银行', '6217993300012345678', '6221553300012345678', ''],
  ['邮储银行', '6217993300012345678', '6217 9933 0001 2345 67', '邮储银行'],
  ['邮储银行', '', '6', '邮储银行'],
])('the bank %s, when the number %s becomes %s, is "%s"', (bank, before, after, expected) => {
  expect(withNumber({ ...form, bank, bankCard: before }, after).bank).toBe(expected)
})

test('the bank of a stored card comes back when its number is typed again', () => {
  const stored = { bank: '邮储银行', bankCard: '6217993300012345678' } as BankCardRecord
  const typed = { ...form, bank: '', bankCard: '62179' }
  expect(withNumber(typed, '621799', stored).bank).toBe('邮储银行')
})
