import { openAgency } from '../agency/store'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy, enterprises, findEnterprise } from '../enterprises/enterprises'
import { manages } from '../enterprises/roles'
import { settings, settingsOf } from '../enterprises/settings'
import type { Person } from '../people/people'
import { findSource, type StoredSource } from './store'

/** Freight templates, agencies and the list of sources serve both who manages goods and who manages sources. */
export const managesStock = (world: World, person: Person | null, merchantCode?: string): boolean =>
  manages(world, person, merchantCode, 'goods') || manages(world, person, merchantCode, 'sources')

export const requireStockRight = (...asked: Parameters<typeof managesStock>): void => {
  if (!managesStock(...asked)) refuse('没有权限操作该企业', 'permission.denied')
}

/** A draft is shown to its own enterprise only, a private source also to its branches and its agents. */
export const maySeeSource = (world: World, person: Person | null, source: StoredSource): boolean => {
  if ((!source.draft && !source.hidden) || managesStock(world, person, source.storeCode)) return true
  if (source.draft) return false
  return [...enterprises(world).values()].some(
    ({ code, mainStoreCode }) =>
      managesStock(world, person, code) &&
      (mainStoreCode === source.storeCode || openAgency(world, code, source.code)),
  )
}

export const visibleSource = (world: World, person: Person | null, code?: string): StoredSource => {
  const source = findSource(world, code)
  return maySeeSource(world, person, source) ? source : refuse('货源不存在', 'product.unknown')
}

/** Whether the person's own enterprise has applied for the source, or is its agent. */
export const hasApplied = (world: World, person: Person | null, productCode: string): boolean => {
  const own = person && enterpriseOwnedBy(world, person.id)
  return Boolean(own && openAgency(world, own.code, productCode))
}

/** Refuses a branch whose main store lets it sell no goods of its own. */
export const requireSelfSelling = (world: World, storeCode: string): void => {
  if (findEnterprise(world, storeCode).merchantType !== 'branchStore') return
  const setting = settingsOf(settings(world), storeCode).find(({ code }) => code === 'branch.store.self')
  if (setting?.value === '0')
    refuse('总店已控制旗下子店不允许自卖，请联系总店开放权限。', 'branch.self.denied')
}
