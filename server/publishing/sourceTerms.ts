import { tellAgents } from '../agency/tellAgents'
import type { World } from '../core/world'
import type { StoredSource } from '../goods/store'

type Terms = Partial<Pick<StoredSource, 'returnAble' | 'autoFinishTime' | 'logistictempCode'>>
type SkuTerms = Partial<Pick<StoredSource['skus'][number], 'weight' | 'damagePrice'>>

/** A weight that no template needs any more is no news. */
const hasNews = (record: Record<string, any>, terms: Terms | SkuTerms): boolean =>
  Object.entries(terms).some(([name, value]) => value !== undefined && value !== record[name])

/**
 * Takes the terms from an offer that a brand has made of its own source; `skuTerms` stands in the order of the
 * SKUs. Agents sell under the same terms, so they are told of a change.
 */
export const changeSourceTerms = (
  world: World,
  source: StoredSource,
  terms: Terms,
  skuTerms: SkuTerms[],
): void => {
  const isChanged = hasNews(source, terms) || source.skus.some((sku, i) => hasNews(sku, skuTerms[i]))
  Object.assign(source, terms)
  for (const [i, sku] of source.skus.entries()) Object.assign(sku, skuTerms[i])
  if (isChanged) tellAgents(world, source, 'updateProductInfo')
}
