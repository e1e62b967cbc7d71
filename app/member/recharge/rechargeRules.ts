import type { CouponRecord } from '../../core/types/coupon'
import { getMaxPriceFen, yuan2fen } from '../../core/utils/money'
import { plainNumber } from '../../core/utils/numbers'
import { couponValue } from '../coupon/couponValue'

/** The amounts to choose from, in fen. */
export const rechargePresets = [5000, 10_000, 20_000, 50_000, 100_000, 200_000]

/** In place of a preset's index: the member types the amount. */
export const OWN_AMOUNT = -1

const AMOUNT = /^([1-9]\d*|\d(?=\.))(\.\d{1,2})?$/
const WHOLE = '充值金额必须为整数'

/** The last group of an amount with grouping commas is still being typed. */
const GROUP_BEGUN = /^[1-9]\d{0,2}(,\d{3})*,\d{0,2}$/

const formRefusal = (text: string): string => {
  const typed = plainNumber(text)
  if (typed === '0') return '金额不能为0'
  if (!typed || AMOUNT.test(typed)) return ''
  return typed.includes('.') ? WHOLE : '金额格式不对'
}

/**
 * What the member reads while he types a text that is no amount; "" when it is one, or becomes one with further
 * digits. The field keeps the text.
 */
export const typingRefusal = (text: string): string =>
  GROUP_BEGUN.test(plainNumber(text)) ? '' : formRefusal(text)

/** Why a typed text cannot be charged; "" when it can. */
export const amountRefusal = (text: string): string => {
  if (plainNumber(text).includes('.')) return WHOLE
  if (formRefusal(text)) return formRefusal(text)
  return yuan2fen(text) > getMaxPriceFen() ? `输入金额不能超过${getMaxPriceFen() / 100}元` : ''
}

export const couponGain = (coupon: CouponRecord): string => {
  const [, amount, unit] = couponValue(coupon)
  return unit ? amount + unit : `+¥${amount}`
}
