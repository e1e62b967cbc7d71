import type { CartLine } from '../../core/types/cart'
import { BY_WEIGHT, type CartFreight } from '../../core/types/freight'
import { type Freight, logisticsCartCharging } from '../../core/utils/freight'
import { fen2yuan, UNKNOWN } from '../../core/utils/money'
import { FREIGHT_LATER } from '../productFreight'
import { skuOfLine } from './cartLine'
import { type CartStoreOrder, type CheckoutLine, linesOfStore } from './checkout'

const FREE: Freight = { price: 0, logistic: true, provinceName: null }

const weightOf = (line: CartLine) => Number(skuOfLine(line)?.weight ?? 0)

const ruleOf = ({ event }: CartLine, rules: CartFreight[]) =>
  rules.find(({ productCode }) => productCode === event.product.code)

/** Goods without a rule ship free: they have no template, or have lost it since the cart was loaded. */
const lineFreight = (line: CartLine, rules: CartFreight[]): Freight => {
  const rule = ruleOf(line, rules)
  return rule ? logisticsCartCharging(rule, line.num, { weight: weightOf(line) }) : FREE
}

/** What lines cost that share a template: their pieces, or grams, count together. */
const templatePrice = (rule: CartFreight, lines: CartLine[]): number => {
  if (rule.logisticsTemple?.chargeType === BY_WEIGHT) {
    const weight = lines.reduce((sum, line) => sum + weightOf(line) * line.num, 0)
    return logisticsCartCharging(rule, 1, { weight }).price
  }
  const pieces = lines.reduce((sum, { num }) => sum + num, 0)
  return logisticsCartCharging(rule, pieces).price
}

/** The freight of one store's delivered lines under the rules of a province, and how each line fares. */
export const linesFreight = (
  lines: CartLine[],
  rules: CartFreight[],
): { price: number; results: Freight[] } => {
  const results = lines.map(line => lineFreight(line, rules))
  const templates = new Map<string, CartLine[]>()
  lines.forEach((line, index) => {
    const code = ruleOf(line, rules)?.logistictempCode
    if (code && results[index].logistic) templates.set(code, [...(templates.get(code) ?? []), line])
  })
  const prices = [...templates.values()].map(together => templatePrice(ruleOf(together[0], rules)!, together))
  return { price: prices.reduce((sum, price) => sum + price, 0), results }
}

/** The stores of a checkout with their freight. */
export const withFreight = (stores: CartStoreOrder[], rules: CartFreight[]): CartStoreOrder[] =>
  stores.map(store => {
    const { price, results } = linesFreight(store.logistics, rules)
    const logistics = store.logistics.map((line, index) => ({ ...line, logisticsResult: results[index] }))
    return { ...store, logistics, logisticsPrice: price }
  })

/** What the delivery of stores costs, or why that is not known. */
export const freightText = (stores: CartStoreOrder[], hasAddress: boolean): string => {
  const isOpen = stores.some(
    ({ logistics, logisticsPrice }) => logistics.length > 0 && logisticsPrice === undefined,
  )
  if (isOpen) return hasAddress ? UNKNOWN : FREIGHT_LATER
  return `¥${fen2yuan(stores.reduce((sum, { logisticsPrice = 0 }) => sum + logisticsPrice, 0))}`
}

const isUndelivered = ({ logisticsResult }: CheckoutLine) => logisticsResult?.logistic === false

export const deliverableLines = (store: CartStoreOrder): CheckoutLine[] =>
  linesOfStore(store).filter(line => !isUndelivered(line))

/** The lines that do not reach the chosen province, by their id. They are neither paid nor ordered. */
export const undeliveredLines = (stores: CartStoreOrder[]): Record<string, CheckoutLine> =>
  Object.fromEntries(
    stores.flatMap(({ logistics }) => logistics.filter(isUndelivered)).map(line => [line.id, line]),
  )
