import {
  BY_PIECE,
  BY_WEIGHT,
  CHARGED,
  type ChargeType,
  FREE,
  type FreightPrice,
  type FreightRule,
  type ProductFreight,
} from '../types/freight'

/** What a delivery costs in fen, and whether the province is delivered at all. */
export interface Freight {
  price: number
  logistic: boolean
  provinceName: string | null
}

/** Anything with a weight in grams. */
type Weighed = { weight?: number | null } | null | undefined

const NOWHERE: Freight = { price: 0, logistic: false, provinceName: null }

/** Whether a rule charges nothing, whatever is sent. */
export const isFreeRule = (rule: FreightPrice): boolean =>
  !rule.basicPrice && !(rule.proBasicNum && rule.increaseNum && rule.increasePrice)

/** The price of `amount` grams or pieces under a rule. */
const priceOf = (rule: FreightRule, amount: number): number => {
  const { basicPrice = 0, proBasicNum, increaseNum, increasePrice, freePostageNum } = rule
  if (freePostageNum && amount >= freePostageNum) return 0
  if (!proBasicNum || !increaseNum || !increasePrice || amount <= proBasicNum) return basicPrice
  return basicPrice + Math.ceil((amount - proBasicNum) / increaseNum) * increasePrice
}

const charge = (
  rule: FreightRule,
  chargeType: ChargeType | undefined,
  num: number,
  weight = 0,
): Omit<Freight, 'provinceName'> => {
  if (rule.areaType === FREE) return { price: 0, logistic: true }
  if (rule.areaType !== CHARGED) return { price: 0, logistic: false }
  if (chargeType === BY_PIECE) return { price: priceOf(rule, num), logistic: true }
  const price = rule.basicPrice ?? 0
  if (chargeType !== BY_WEIGHT) return { price, logistic: true }
  return weight ? { price: priceOf(rule, num * weight), logistic: true } : { price, logistic: false }
}

/** Freight of `num` pieces of one SKU to a province, by the template of its product. */
export const logisticsCharging = (
  template: ProductFreight | null | undefined,
  provinceCode: string | null | undefined,
  num = 0,
  sku?: Weighed,
): Freight => {
  const rule = template?.chargerDetailList?.find(one => one.provinceCode === provinceCode)
  if (!rule) return NOWHERE
  const { provinceName } = rule
  return { ...charge(rule, template?.chargeType, num, sku?.weight ?? 0), provinceName }
}

/** Freight of one line of a cart, whose rule the server has picked for the buyer's province. */
export const logisticsCartCharging = (
  rule: (FreightRule & { logisticsTemple?: { chargeType: ChargeType } | null }) | null | undefined,
  num?: number,
  sku?: Weighed,
): Freight => {
  if (!rule || !num) return NOWHERE
  const { provinceName } = rule
  return { ...charge(rule, rule.logisticsTemple?.chargeType, num, sku?.weight ?? 0), provinceName }
}
