import type { World } from '../core/world'
import type { Person } from '../people/people'
import { enterprises } from './enterprises'

/** Whether a person may see and change what belongs to an enterprise: its owner, or its main store's. */
export const manages = (world: World, person: Person | null, merchantCode = ''): boolean => {
  const merchant = enterprises(world).get(merchantCode)
  const main = enterprises(world).get(merchant?.mainStoreCode ?? '')
  return Boolean(person && merchant && [merchant.userId, main?.userId].includes(person.id))
}
