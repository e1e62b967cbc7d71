import { fen2yuan } from '../../core/utils/money'

/** A record of goods. Lists have prices in yuan, the full record has them in fen. */
interface Priced {
  minPriceYuan?: string | number
  maxPriceYuan?: string | number
  minPrice?: number
  maxPrice?: number
  onshelf?: { onshelfSkus?: { price: number }[] } | null
}

/** The lowest and the highest price in yuan; "0" without any. */
export const goodsPrice = (goods: Priced): { least: string; most: string } => {
  const { minPriceYuan, maxPriceYuan, minPrice, maxPrice } = goods
  const prices = (goods.onshelf?.onshelfSkus ?? []).map(({ price }) => price)
  const [low, high] = prices.length ? [Math.min(...prices), Math.max(...prices)] : [minPrice, maxPrice]
  const isKnown = Boolean(low && high)
  return {
    least: String(minPriceYuan ?? (isKnown ? fen2yuan(low) : '0')),
    most: String(maxPriceYuan ?? (isKnown ? fen2yuan(high) : '0')),
  }
}

/** One price, or from the lowest to the highest. */
export const goodsPriceRange = (goods: Priced): string => {
  const { least, most } = goodsPrice(goods)
  return most === least || most === '0' ? least : `${least}-${most}`
}
