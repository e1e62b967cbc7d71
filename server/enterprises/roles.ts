import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import type { Person } from '../people/people'
import { type Right, rightsOf } from './delegations'
import { enterpriseOwnedBy, enterprises, type StoredEnterprise } from './enterprises'

/** What a service needs: a right that can be delegated, or `owner` for what cannot. */
type Needed = Right | 'owner'

/**
 * Whether a person may see and change a part of an enterprise. Its owner and its main store's owner may do
 * everything, others what was delegated to them.
 */
export const manages = (
  world: World,
  person: Person | null,
  merchantCode: string | undefined,
  needed: Needed,
): boolean => {
  const merchant = enterprises(world).get(merchantCode ?? '')
  if (!person || !merchant) return false
  const main = enterprises(world).get(merchant.mainStoreCode ?? '')
  if (merchant.userId === person.id || (main?.status && main.userId === person.id)) return true
  return needed !== 'owner' && rightsOf(world, person.id, merchant.code).includes(needed)
}

/** Refuses whoever does not manage that part of the enterprise. */
export const requireRight = (...asked: Parameters<typeof manages>): void => {
  if (!manages(...asked)) refuse('没有权限操作该企业', 'permission.denied')
}

/** Refuses all but the enterprise's own owner, that of its main store too. */
export const requireOwner = (world: World, { id }: Person, merchantCode = ''): void => {
  if (enterprises(world).get(merchantCode)?.userId !== id) refuse('没有权限操作该企业', 'permission.denied')
}

/** The enterprise that a person owns and has not cancelled. */
export const requireOwnEnterprise = (world: World, { id }: Pick<Person, 'id'>): StoredEnterprise => {
  const own = enterpriseOwnedBy(world, id)
  return own?.status ? own : refuse('请先完成企业入驻', 'merchant.unknown')
}
