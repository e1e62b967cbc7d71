import { openAgency } from '../agency/store'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy, enterprises, findEnterprise } from '../enterprises/enterprises'
import { manages } from '../enterprises/roles'
import { settings, settingsOf } from '../enterprises/settings'
import type { Person } from '../people/people'
import { findGoods, findSource, goodsStore, type StoredGoods, type StoredSource } from './store'

/** Freight templates, agencies and the list of sources serve whoever manages goods or sources. */
export const managesStock = (world: World, person: Person | null, merchantCode?: string): boolean =>
  manages(world, person, merchantCode, 'goods') || manages(world, person, merchantCode, 'sources')

export const requireStockRight = (...asked: Parameters<typeof managesStock>): void => {
  if (!managesStock(...asked)) refuse('没有权限操作该企业', 'permission.denied')
}

/** Goods that are a draft exist only for those who manage the shop. */
export const visibleGoods = (world: World, person: Person | null, code?: string): StoredGoods => {
  const goods = findGoods(world, code)
  const isHidden = goods.draft && !manages(world, person, goods.storeCode, 'goods')
  return isHidden ? refuse('商品不存在', 'event.unknown') : goods
}

const goodsOn = (world: World, { code }: StoredSource) =>
  [...goodsStore(world).events.values()].filter(goods => goods.productCode === code)

/** The source that publishing makes repeats its goods' texts and prices, so it is a draft as long as they are. */
const isDraft = (world: World, source: StoredSource) => {
  const goods = source.sourceType === 'self_sell' ? goodsOn(world, source) : []
  return Boolean(source.draft) || (goods.length > 0 && goods.every(({ draft }) => draft))
}

/** A draft is shown to its own enterprise only, a private source also to its branches and its agents. */
export const maySeeSource = (world: World, person: Person | null, source: StoredSource): boolean => {
  if (managesStock(world, person, source.storeCode)) return true
  if (isDraft(world, source)) return false
  if (!source.hidden) return true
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

/** Buyers choose among the specifications of published goods, even where the source behind them is private. */
export const sourceForSpecs = (world: World, person: Person | null, code?: string): StoredSource => {
  const source = findSource(world, code)
  return goodsOn(world, source).some(({ draft }) => !draft) ? source : visibleSource(world, person, code)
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
