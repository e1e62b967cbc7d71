import type { SourceQuery } from '../../app/core/calls/goods'
import type { Received } from '../core/answers'
import { among, inCategory, inIndustry, inStatuses, isOf, says, sorted } from '../core/filters'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { current, goodsStore, type StoredSource } from './store'

const FOR_AGENTS = '1'

export const sourcesFor = (world: World, query: Received<SourceQuery>): StoredSource[] => {
  const { sources, events } = goodsStore(world)
  const store = query.storeCode || query.merchantCode
  // Within one shop its name would find everything.
  const shopName = ({ storeCode }: StoredSource) => (store ? '' : findEnterprise(world, storeCode).name)
  const found = [...sources.values()].filter(
    source =>
      isOf(store, source.storeCode) &&
      inStatuses(query.statuses, current(world, source).status) &&
      isOf(query.logistictempCode, source.logistictempCode) &&
      among(query.typeCodes, source.typeCode) &&
      among(query.sourceTypes, source.sourceType) &&
      (query.isChannel !== FOR_AGENTS || source.sourceType === 'agent') &&
      inIndustry(query.tagCodes, source.tagCode) &&
      inCategory(query.categoryCode, source.categoryCodes) &&
      isOf(query.draft, source.draft) &&
      isOf(query.hidden, source.hidden) &&
      says(query.keyword, source.name, source.description, shopName(source)),
  )
  const sold = new Map<string, number>()
  for (const { productCode, totalNum } of events.values())
    sold.set(productCode, (sold.get(productCode) ?? 0) + totalNum)
  const number = ({ code }: StoredSource) => Number(code.slice(1))
  const measure = query.sortType === 'hot' ? ({ code }: StoredSource) => sold.get(code) ?? 0 : number
  return sorted(found, measure, query.sortOrder || 'desc')
}
