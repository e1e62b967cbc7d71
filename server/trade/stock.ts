import type { CartLine } from '../../app/core/types/cart'
import type { SkuEntry } from '../../app/core/types/sku'
import { numberRefusal, statusMessage, submitCheck } from '../../app/product/purchaseCheck'
import { plainKey } from '../../app/product/skuMap'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { isOnSale } from '../goods/query'
import { findGoods, findSource } from '../goods/store'

/** The stored SKU of a line: the one record in which its stock stands. */
const skuOf = (world: World, { event, skuProperties }: CartLine): SkuEntry => {
  const key = plainKey(skuProperties)
  const { skus } = findSource(world, event.productCode)
  return (
    skus.find(({ properties }) => plainKey(properties) === key) ?? refuse('请选择产品规格', 'sku.unknown')
  )
}

/** In a cart the refusal says of which goods it speaks. */
const ofGoods = ({ id, event }: CartLine, message: string): string =>
  id ? `“${event.title}”${message.replace(/^该商品/, '')}` : message

/** Refuses lines that cannot be bought, also when only together they ask for too many. */
export const checkStock = (world: World, lines: CartLine[]): void => {
  const wanted = new Map<SkuEntry, number>()
  for (const line of lines) {
    if (!(Number.isInteger(line.num) && line.num > 0)) refuse('购买数量不能小于1！', 'number.refused')
    const sku = skuOf(world, line)
    const num = (wanted.get(sku) ?? 0) + line.num
    wanted.set(sku, num)
    const hasEnded = line.event.endTime && line.event.endTime < world.now()
    const chosen = { buyNum: num, selectStockNum: Number(sku.stock) }
    const refused = hasEnded ? 'pastDue' : submitCheck(line.event, chosen)
    const code = refused || (isOnSale(world, findGoods(world, line.event.code)) ? '' : 'OutOfStock')
    if (code) refuse(ofGoods(line, statusMessage(code)), code)
    const refusal = numberRefusal(line.event, 1, num, Number(sku.stock))
    if (refusal) refuse(ofGoods(line, refusal), 'number.refused')
  }
}

export const takeStock = (world: World, lines: CartLine[]): void => {
  for (const line of lines) skuOf(world, line).stock -= line.num
}

/** For the demo's past orders: goods that are sold out today have none left, not less. */
export const takeRemainingStock = (world: World, lines: CartLine[]): void => {
  for (const line of lines) {
    const sku = skuOf(world, line)
    sku.stock = Math.max(0, sku.stock - line.num)
  }
}

export const returnStock = (world: World, lines: CartLine[]): void => {
  for (const line of lines) skuOf(world, line).stock += line.num
}

/** Counts lines among the sales of their goods; with -1 it takes refunded ones out again. */
export const countSold = (world: World, lines: CartLine[], sign: 1 | -1 = 1): void => {
  for (const { eventCode, num } of lines) {
    const goods = findGoods(world, eventCode)
    goods.totalNum += sign * num
    goods.total = (goods.total ?? 0) + sign
  }
}
