import type { SourceRecord } from '../../core/types/source'

type Stocked = Pick<SourceRecord, 'skus'>

/**
 * Replaces each stock that a form has not changed by the present one, so that what was sold meanwhile stays
 * sold.
 */
export const withFreshStocks = <Sku extends { properties?: string; stock: string | number }>(
  skus: Sku[],
  loaded: Stocked,
  fresh: Stocked,
): Sku[] =>
  skus.map(sku => {
    const stockIn = (source: Stocked) => source.skus.find(one => one.properties === sku.properties)?.stock
    return Number(sku.stock) === stockIn(loaded) ? { ...sku, stock: stockIn(fresh) ?? sku.stock } : sku
  })
