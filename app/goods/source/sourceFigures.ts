import type { SkuEntry } from '../../core/types/sku'
import type { SourceRecord } from '../../core/types/source'
import { priceRange, runningMin } from '../../core/utils/priceNumberUtils'

type Priced = Pick<SkuEntry, 'price' | 'suggestedPrice' | 'stock'>

/**
 * Whole percent that an agent earns at the suggested price. The multiplication comes first, so that no
 * fraction is lost.
 */
export const earningsOf = ({ price, suggestedPrice }: Priced): number =>
  price && suggestedPrice ? Math.floor(((suggestedPrice - price) * 100) / price) : 0

const totalStock = (skus: Priced[]) => skus.reduce((sum, sku) => sum + (sku.stock ?? 0), 0)
const suggestedPrices = (skus: Priced[]) => skus.flatMap(sku => sku.suggestedPrice || [])
const rangeOf = (prices: number[]) =>
  prices.length ? priceRange(Math.min(...prices), Math.max(...prices)) : ''

/** The lowest figures of a source, as its detail shows them; 0 for what it lacks. */
export const sourceFigures = ({
  skus,
  price = 0,
  stock = 0,
}: { skus?: Priced[] } & Pick<SourceRecord, 'price' | 'stock'>) => {
  if (!skus?.length) return { price, stock, suggestedPrice: 0, earnings: 0 }
  const suggested = suggestedPrices(skus)
  return {
    price: Math.min(...skus.map(sku => sku.price)),
    stock: totalStock(skus),
    suggestedPrice: suggested.length ? Math.min(...suggested) : 0,
    earnings: runningMin(skus.map(earningsOf)),
  }
}

/** The ranges over some SKUs, as texts; "" for a line that is left out. */
export const skuFigures = (skus: Priced[]) => {
  const earnings = skus.map(earningsOf)
  const [lowest, highest] = [runningMin(earnings), Math.max(0, ...earnings)]
  return {
    stock: totalStock(skus),
    price: rangeOf(skus.map(sku => sku.price)),
    suggestedPrice: rangeOf(suggestedPrices(skus)),
    earnings: lowest < highest && skus.length > 1 ? `${lowest} - ${highest}` : String(lowest || ''),
  }
}
