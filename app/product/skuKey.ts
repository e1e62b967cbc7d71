import type { ProductSpecGroup, SpecChoice } from '../core/types/sku'
import { type SkuPriceMap, skuOf } from './skuMap'

/**
 * The key of the SKU that a choice names: "" while a specification has no value, and for products
 * without specifications. Whether such a SKU exists tells `skuOf`. The keys of some products name
 * only two of their specifications.
 */
export const skuKey = (
  specs: ProductSpecGroup[],
  chosen: (SpecChoice | null)[],
  map: SkuPriceMap,
): string => {
  const pairs = chosen.flatMap(choice => (choice ? [`${choice.specCode}=${choice.value}`] : []))
  const key = pairs.length === specs.length ? pairs.sort().join('&') : ''
  const byTwo = pairs.flatMap((one, i) => pairs.slice(i + 1).map(other => `${one}&${other}`))
  const known = [key, ...byTwo].flatMap(candidate => (candidate && skuOf(map, candidate)) || [])
  return known[0]?.properties ?? key
}
