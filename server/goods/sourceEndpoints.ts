import { sourceCalls } from '../../app/core/calls/sources'
import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import type { Flag } from '../../app/core/types/basics'
import { SOURCE_CATEGORY } from '../../app/core/types/category'
import { DELETED, EXPIRED, OFF_SHELF, ON_SHELF, type ShelfStatus } from '../../app/core/types/source'
import { endAgenciesOfSource } from '../agency/lifecycle'
import { offerToAgents } from '../agency/offering'
import { agenciesOfSource } from '../agency/store'
import { tellAgents } from '../agency/tellAgents'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { papersOf } from '../enterprises/audit'
import { requireRight } from '../enterprises/roles'
import { requirePublic } from '../publishing/fields'
import { hasApplied, maySeeSource, requireStockRight, visibleSource } from './access'
import { categoriesOf, countCategories } from './categories'
import { pushCounters } from './pushCounters'
import { salesData } from './salesData'
import { showSource } from './show'
import { sourcesFor } from './sourceQuery'
import { findSource, type StoredSource } from './store'

export const managedSource = ({ world, user }: Context, code?: string): StoredSource => {
  const source = findSource(world, code)
  requireRight(world, user, source.storeCode, 'sources')
  return source.status === DELETED ? refuse('货源不存在', 'product.unknown') : source
}

/** Its agents hear when a source leaves the shelf. */
export const setSourceStatus = (world: World, source: StoredSource, status: ShelfStatus): void => {
  const closes = source.status === ON_SHELF && status !== ON_SHELF
  source.status = status
  const agents = agenciesOfSource(world, source.code, AGENCY_ACCEPTED).map(one => one.agentCode)
  if (closes) tellAgents(world, source, 'closeProduct')
  pushCounters(world, source.storeCode, ...agents)
}

/** Its agents hear that their agency has ended, not also that the source has left the shelf. */
export const deleteSource = (world: World, source: StoredSource): void => {
  endAgenciesOfSource(world, source.code)
  setSourceStatus(world, source, DELETED)
}

export const sourceEndpoints = answers(sourceCalls, {
  productStorePage(query, { world, user }) {
    requireStockRight(world, user, query.storeCode)
    return pageOf(sourcesFor(world, query), query, source => showSource(world, source))
  },

  product_info({ productCode }, { world, visitor }) {
    const source = visibleSource(world, visitor, productCode)
    const shown = showSource(world, source)
    const certified: Flag = papersOf(world, source.storeCode).dataStatus === 1 ? 1 : 0
    return {
      ...shown,
      store: { ...shown.store, certified },
      agented: hasApplied(world, visitor, source.code),
    }
  },

  productSalesData: ({ productCode }, { world, visitor }) =>
    salesData(world, visibleSource(world, visitor, productCode)),

  eventType_productTypeListget({ storeCode = '', excludeEmpty, agency, ...query }, { world, visitor }) {
    const sources = sourcesFor(world, { ...query, storeCode, isChannel: agency }).filter(source =>
      maySeeSource(world, visitor, source),
    )
    return countCategories(categoriesOf(world, storeCode, SOURCE_CATEGORY), sources, excludeEmpty === '1')
  },

  setProductStatus({ productCode, status }, context) {
    const source = managedSource(context, productCode)
    if (status !== '1' && status !== '2') refuse('状态不正确')
    if (source.status === EXPIRED) refuse('货源已过期', 'product.expired')
    const isNew = status === '1' && source.draft === 1
    if (isNew) requirePublic(context.world, source.storeCode)
    if (isNew) source.draft = 0
    setSourceStatus(context.world, source, status === '1' ? ON_SHELF : OFF_SHELF)
    if (isNew) offerToAgents(context.world, source, 'newProduct')
    else if (status === '1') {
      const words = { title: '货源已重新上架', content: `您代理的货源「${source.name}」已重新上架` }
      tellAgents(context.world, source, 'updateProductInfo', words)
    }
    return null
  },

  productCancel({ productCode }, context) {
    deleteSource(context.world, managedSource(context, productCode))
    return null
  },
})
