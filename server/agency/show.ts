import type { AgencyQuery } from '../../app/core/calls/agency'
import type { ProductAgent } from '../../app/core/types/agency'
import { format } from '../../app/core/utils/dates'
import type { Received } from '../core/answers'
import { among, inIndustry, isOf, says } from '../core/filters'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { paidOrdersOf } from '../goods/salesData'
import { showSource } from '../goods/show'
import { findSource } from '../goods/store'
import { agencies, oneClickAgentsOf, type StoredAgency } from './store'

/** The newest first. */
export const agenciesFor = (world: World, query: Received<AgencyQuery>): StoredAgency[] =>
  [...agencies(world).values()].reverse().filter(agency => {
    const source = findSource(world, agency.productCode)
    return (
      isOf(query.agentCode, agency.agentCode) &&
      isOf(query.storeCode, agency.storeCode) &&
      isOf(query.productCode, agency.productCode) &&
      among(query.statuses, agency.status) &&
      among(query.productStatuses, source.status) &&
      among(query.sourceTypes, source.sourceType) &&
      inIndustry(query.tagCodes, source.tagCode) &&
      says(query.keyword, source.name, source.description)
    )
  })

export const showAgency = (world: World, agency: StoredAgency): ProductAgent => {
  const { code, agentCode, storeCode, productCode, status, appliedTime } = agency
  const product = showSource(world, findSource(world, productCode))
  return {
    code,
    agentCode,
    storeCode,
    productCode,
    status,
    agentAll: oneClickAgentsOf(world, storeCode).has(agentCode),
    name: product.name,
    description: product.description ?? '',
    agent: findEnterprise(world, agentCode),
    store: product.store,
    product,
    orderNum: paidOrdersOf(world, productCode).filter(({ order }) => order.onshelfStoreCode === agentCode)
      .length,
    startTime: format(appliedTime, 'YYYY-MM-DD HH:mm:ss'),
    endTime: product.endTime ? format(product.endTime, 'YYYY-MM-DD HH:mm:ss') : '',
  }
}
