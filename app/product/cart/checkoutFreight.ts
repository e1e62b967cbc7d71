import { BY_WEIGHT, type CartFreight } from '../../core/types/freight'
import { type Freight, logisticsCartCharging } from '../../core/utils/freight'
import { skuOfLine } from './cartLine'
import { type CartStoreOrder, type CheckoutLine, linesOfStore } from './checkout'

const FREE: Freight = { price: 0, logistic: true, provinceName: null }
const NOWHERE: Freight = { price: 0, logistic: false, provinceName: null }

const weightOf = (line: CheckoutLine) => Number(skuOfLine(line)?.weight ?? 0)

/** What several lines cost that share a template: their pieces, or grams, count together. */
const templatePrice = (rule: CartFreight, lines: CheckoutLine[]): number => {
  if (rule.logisticsTemple?.chargeType === BY_WEIGHT) {
    const weight = lines.reduce((sum, line) => sum + weightOf(line) * line.num, 0)
    return logisticsCartCharging(rule, 1, { weight }).price
  }
  const pieces = lines.reduce((sum, { num }) => sum + num, 0)
  return logisticsCartCharging(rule, pieces).price
}

/** The stores with the freight that the rules of one province give. Goods without a template ship free. */
export const withFreight = (stores: CartStoreOrder[], rules: CartFreight[]): CartStoreOrder[] =>
  stores.map(store => {
    const byTemplate = new Map<string, { rule: CartFreight; lines: CheckoutLine[] }>()
    const logistics = store.logistics.map(line => {
      const { code, logistictempCode } = line.event.product
      if (!logistictempCode) return { ...line, lgisticsResult: FREE }
      const rule = rules.find(({ productCode }) => productCode === code)
      if (!rule) return { ...line, lgisticsResult: NOWHERE }
      const lgisticsResult = logisticsCartCharging(rule, line.num, { weight: weightOf(line) })
      if (lgisticsResult.logistic) {
        const group = byTemplate.get(logistictempCode) ?? { rule, lines: [] }
        group.lines.push(line)
        byTemplate.set(logistictempCode, group)
      }
      return { ...line, lgisticsResult }
    })
    const prices = [...byTemplate.values()].map(({ rule, lines }) => templatePrice(rule, lines))
    return { ...store, logistics, logisticsPrice: prices.reduce((sum, price) => sum + price, 0) }
  })

const isUndelivered = ({ lgisticsResult }: CheckoutLine) => lgisticsResult?.logistic === false

export const deliverableLines = (store: CartStoreOrder): CheckoutLine[] =>
  linesOfStore(store).filter(line => !isUndelivered(line))

/** The lines that do not reach the chosen province, by their id. They are neither paid nor ordered. */
export const undeliveredLines = (stores: CartStoreOrder[]): Record<string, CheckoutLine> =>
  Object.fromEntries(
    stores.flatMap(({ logistics }) => logistics.filter(isUndelivered)).map(line => [line.id, line]),
  )
