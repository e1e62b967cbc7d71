import type { ProductSpecGroup, SpecChoice } from '../core/types/sku'
import { type SkuPriceMap, skuOf } from './skuMap'

/**
 * The key of the SKU that a choice names: "" while a specification has no value, and for products
 * without specifications. Whether such a SKU exists tells `skuOf`.
 */
export const skuKey = (
  specs: ProductSpecGroup[],
  chosen: (SpecChoice | null)[],
  map: SkuPriceMap,
): string => {
  const pairs = chosen.flatMap(choice => (choice ? [`${choice.specCode}=${choice.value}`] : []))
  if (pairs.length !== specs.length) return ''
  const key = pairs.sort().join('&')
  return skuOf(map, key)?.properties ?? key
}
