/**
 * The steps of which every check of a SKU is made. Each answers its fault or null, so they chain with `??`.
 */
import { fen2yuan, getMaxPriceFen, yuanRefusal } from '../../../core/utils/money'
import { number, plainNumber } from '../../../core/utils/numbers'
import { checkNumber } from '../../../core/utils/priceNumberUtils'
import { fenOf, type SkuField, type TypedSku } from './typedSku'

/** What is wrong, and in which field. The screen shows the text. */
export interface Fault<Field = SkuField> {
  field: Field
  text: string
}

export const MAX_STOCK = 100_000_000
export const MAX_KILOGRAMS = 100_000
const NO_EARNINGS = '收益必须大于0'

export const fault = <const Field = SkuField>(field: Field, text: string | false): Fault<Field> | null =>
  text ? { field, text } : null

/** The price cap as messages name it. */
export const capText = (): string => fen2yuan(getMaxPriceFen(), true)

export const capFault = (sku: TypedSku, field: SkuField, lead: string): Fault | null =>
  fault(field, fenOf(sku[field]) > getMaxPriceFen() && lead + capText())

/** A required amount; `missing` is the message for an empty one. */
export const amountFault = (sku: TypedSku, field: SkuField, missing: string, notZero = true): Fault | null =>
  fault(field, sku[field] ? yuanRefusal(sku[field], notZero) : missing)

export const priceFault = (sku: TypedSku, priceStr: string): Fault | null =>
  amountFault(sku, 'price', `请填写${priceStr}`) ?? capFault(sku, 'price', `${priceStr}不能超过`)

/** Why a text is no stock; "" when it is one. */
export const checkStock = (text: string, label = '库存'): string => {
  if (!/^\d+$/.test(plainNumber(text))) return `请填写正确的${label}！`
  return number(text) > MAX_STOCK ? `${label}不能大于1亿！` : ''
}

export const stockFault = ({ stock }: TypedSku): Fault | null =>
  fault('stock', stock ? checkStock(stock) : '请填写库存数量')

/** Why a text is no weight in kilograms; "" when it is one. */
export const checkWeight = (text: string): string => {
  const typed = plainNumber(text)
  if (!typed || typed !== checkNumber(typed)) return '请填写正确的重量！'
  if (Number(typed) === 0) return '重量不能为0！'
  if (/\.\d{4}/.test(typed)) return '重量单位不能小于1克！'
  return Number(typed) > MAX_KILOGRAMS ? '重量不能大于10万' : ''
}

export const weightFault = ({ weight }: Pick<TypedSku, 'weight'>, missing = '请填写重量'): Fault | null =>
  fault('weight', weight ? checkWeight(weight) : missing)

/** Amounts that may be left out, or be 0. */
export const optionalFault = (sku: TypedSku, ...fields: SkuField[]): Fault | null => {
  const field = fields.find(one => sku[one] && yuanRefusal(sku[one], false))
  return field ? { field, text: yuanRefusal(sku[field]!, false) } : null
}

/** Both partner commissions are required, and may be 0. `ending` closes the message for an empty one. */
export const partnersFault = (sku: TypedSku, ending: string): Fault | null =>
  fault('bonus', !sku.bonus && `请填写共享${ending}`) ??
  fault('managerBonus', !sku.managerBonus && `请填写事业${ending}`) ??
  optionalFault(sku, 'bonus', 'managerBonus')

export const suggestedFault = (sku: TypedSku, label: string, priceStr: string): Fault | null =>
  amountFault(sku, 'suggestedPrice', `请填写${label}`) ??
  fault('suggestedPrice', fenOf(sku.price) >= fenOf(sku.suggestedPrice) && `${label}必须大于${priceStr}`)

/** Of the suggested price a branch has to keep something after the factory price and the locked commissions. */
export const lockedCommissionsFault = (sku: TypedSku): Fault | null => {
  const costs = fenOf(sku.price) + fenOf(sku.sharePartnerBonus) + fenOf(sku.causePartnerBonus)
  return fault('suggestedPrice', fenOf(sku.suggestedPrice) <= costs && NO_EARNINGS)
}

/** A penalty may be 0, and as much as the price. */
export const penaltyFault = (sku: TypedSku, limit: string): Fault | null =>
  amountFault(sku, 'damagePrice', '请填写违约金', false) ??
  fault('damagePrice', fenOf(sku.damagePrice) > fenOf(sku.price) && `违约金不能超过${limit}`)

export const earningsFault = (earningsFen: number): Fault | null =>
  fault('price', earningsFen <= 0 && NO_EARNINGS)

/** Runs a check only if its condition holds. */
export const when = <F>(applies: unknown, step: () => F | null): F | null => (applies ? step() : null)

export interface SkuFailure extends Fault {
  /** The place of the SKU in its list. */
  index: number
}

export const firstFailure = (skus: TypedSku[], check: (sku: TypedSku) => Fault | null): SkuFailure | null => {
  for (const [index, sku] of skus.entries()) {
    const found = check(sku)
    if (found) return { ...found, index }
  }
  return null
}
