import { toast } from '../toast'
import { type Numeric, number, plainNumber } from './numbers'

/** Services write money in whole fen and weights in whole grams; people read and type yuan and kilograms. */
/** Yuan with two decimals. Edit fields, which pass true, get and accept the same text. */
export const fen2yuan = (fen: Numeric, _edit?: boolean): string => (Math.round(number(fen)) / 100).toFixed(2)

/** Shown in place of a figure that has not been loaded. */
export const UNKNOWN = '--'

/** An amount that may not have been loaded. */
export const knownYuan = (fen?: number): string => (fen === undefined ? UNKNOWN : fen2yuan(fen))

/** What is taken off a price: "-¥5.00", and "¥0.00" where that is nothing. */
export const minusYuan = (fen: Numeric): string => `${Math.round(number(fen)) ? '-' : ''}¥${fen2yuan(fen)}`

export const yuan2fen = (yuan: Numeric): number => Math.round(number(yuan) * 100)

export const priceStr = (fen: Numeric): string => fen2yuan(fen)

export const g2kg = (grams: Numeric, _edit?: boolean): string => String(Math.round(number(grams)) / 1000)

export const kg2g = (kilograms: Numeric): number => Math.round(number(kilograms) * 1000)

/** The largest price that any input may hold: 99万 yuan. */
export const getMaxPriceFen = (): number => 99_000_000

/** Why a typed text is no amount in yuan; "" when it is one. With `notZero` off, 0 is an amount too. */
export const yuanRefusal = (text: string, notZero = true): string => {
  const typed = plainNumber(text)
  if (!/^-?(0|[1-9]\d*)(\.\d{1,2})?$/.test(typed)) return '请填写正确的金额！'
  if (Number(typed) < 0) return '金额不能为负数！'
  return Number(typed) === 0 && notZero ? '金额不能为0！' : ''
}

/** The amount of an edit field in yuan, or null after a message. */
export const checkYuan = (text: string, notZero = true): number | null => {
  const refusal = yuanRefusal(text, notZero)
  toast(refusal)
  return refusal ? null : number(text)
}

/** Whether a text is an amount; says why not. */
export const checkAmount = (text: Numeric, notZero = true, notEmpty = true): boolean => {
  const typed = plainNumber(String(text ?? ''))
  const wrong = () => {
    if (typed === '') return notEmpty && '金额不能为空'
    if (typed !== '0' && !/^([1-9]\d*|\d(?=\.))(\.\d{1,2})?$/.test(typed)) return '金额格式不对'
    return Number(typed) === 0 && notZero && '金额不能为0'
  }
  const message = wrong()
  if (message) toast(message)
  return !message
}

/** The yuan in an edit field, which stays empty while there is no amount. */
export const yuanOrEmpty = (fen?: number | ''): string => (fen ? fen2yuan(fen, true) : '')
