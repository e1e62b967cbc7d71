import type { CartLine } from '../../app/core/types/cart'
import type { SkuEntry } from '../../app/core/types/sku'
import { numberRefusal, statusMessage, submitCheck } from '../../app/product/purchaseCheck'
import { plainKey } from '../../app/product/skuMap'
import { refuse } from '../refusal'

/** The stored SKU of a line: the one record in which its stock stands. */
const skuOf = ({ event, skuProperties }: CartLine): SkuEntry =>
  event.product.skus.find(({ properties }) => plainKey(properties) === plainKey(skuProperties)) ??
  refuse('请选择产品规格', 'sku.unknown')

/** Refuses lines that cannot be bought, also when only together they ask for too many. */
export const checkStock = (lines: CartLine[], now: number): void => {
  const wanted = new Map<SkuEntry, number>()
  for (const line of lines) {
    const sku = skuOf(line)
    const num = (wanted.get(sku) ?? 0) + line.num
    wanted.set(sku, num)
    const hasEnded = line.event.endTime && line.event.endTime < now
    const chosen = { buyNum: num, selectStockNum: Number(sku.stock) }
    const code = hasEnded ? 'pastDue' : submitCheck(line.event, chosen)
    if (code) refuse(statusMessage(code), code)
    const refusal = numberRefusal(line.event, 1, num, Number(sku.stock))
    if (refusal) refuse(refusal, 'number.refused')
  }
}

export const takeStock = (lines: CartLine[]): void => {
  for (const line of lines) skuOf(line).stock -= line.num
}

export const returnStock = (lines: CartLine[]): void => {
  for (const line of lines) skuOf(line).stock += line.num
}
