import { isIdNumber } from '../../account/certification/identity'
import type { Flag } from '../../core/types/basics'
import type { BankCardRecord } from '../../core/types/payment'
import { Edits } from '../../core/utils/edits'
import { halfWidth } from '../../core/utils/numbers'
import { isRealPhone } from '../../core/utils/texts'
import { bankOfNumber } from '../banks'

/** The entries of the form for a bank card. */
export interface BankCardForm {
  /** The name of the holder, or of the company. */
  username: string
  bankCard: string
  idCard: string
  phone: string
  bank: string
  bankName: string
  /** The interbank number of a company account. */
  bankCode: string
  isDefault: Flag
}

/** The entries that are typed. */
export type BankCardText = Exclude<keyof BankCardForm, 'isDefault'>

export const formOf = (card?: BankCardRecord): BankCardForm => ({
  username: card?.name ?? '',
  bankCard: card?.bankCard ?? '',
  idCard: card?.idCard ?? '',
  phone: card?.phone ?? '',
  bank: card?.bank ?? '',
  bankName: card?.bankName ?? '',
  bankCode: card?.bankCode ?? '',
  isDefault: card?.isDefault ?? 0,
})

export const editsOf = (card?: BankCardRecord) =>
  new Edits(formOf(card), [
    ['bankCard', 'bank', 'bankName', 'bankCode'],
    ['username', 'idCard'],
  ])

export const digitsOf = (text: string): string => halfWidth(text).replace(/\D/g, '')

/** The digits at the start of a card's number that stand for its bank; "" while some are missing. */
const bankDigitsOf = (bankCard = '') => digitsOf(bankCard).match(/^\d{6}/)?.[0] ?? ''

/**
 * The form with another card number. The name of a bank that we do not recognise stays only while its digits do; that
 * of the stored card comes back with them.
 */
export const withNumber = (form: BankCardForm, bankCard: string, stored?: BankCardRecord): BankCardForm => {
  const present = bankDigitsOf(bankCard)
  const former = bankDigitsOf(form.bankCard)
  const kept = !former || present === former ? form.bank : ''
  const held = present && present === bankDigitsOf(stored?.bankCard) ? stored?.bank : ''
  return { ...form, bankCard, bank: bankOfNumber(digitsOf(bankCard)) || kept || held || '' }
}

/** Branch and interbank number of a personal card. The form does not show them, so they are dropped when the bank changes. */
export const branchOf = (
  bank: string,
  card?: BankCardRecord,
): Pick<BankCardForm, 'bankName' | 'bankCode'> => {
  const before = formOf(card)
  return before.bank === bank
    ? { bankName: before.bankName || bank, bankCode: before.bankCode }
    : { bankName: bank, bankCode: '' }
}

const phoneRefusal = (phone: string) => {
  if (!phone) return '手机号不能为空'
  return isRealPhone(phone) ? null : '请输入正确手机号码！'
}

/** Why a personal card cannot be bound yet. */
export const personalRefusal = ({ username, bankCard, idCard, phone }: BankCardForm): string | null => {
  if (!username) return '持卡人姓名不能为空'
  if (!digitsOf(bankCard)) return '银行卡卡号不能为空'
  if (!idCard) return '身份证号不能为空'
  if (!isIdNumber(idCard)) return '请输入正确的身份证号'
  return phoneRefusal(phone)
}

/** Why a company account cannot be bound yet. */
export const companyRefusal = (form: BankCardForm): string | null => {
  if (!form.username) return '公司名称不能为空'
  if (!digitsOf(form.bankCard)) return '银行卡卡号不能为空'
  if (!form.bankCode) return '银联号不能为空'
  if (!form.bankName) return '银行名称不能为空'
  return phoneRefusal(form.phone)
}
