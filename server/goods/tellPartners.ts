import { OWNER, staffOf } from '../cards/staff'
import type { World } from '../core/world'
import { offerDetails } from '../messages/details'
import type { Person } from '../people/people'
import { tell } from '../push/tell'
import { isOnSale } from './query'
import type { StoredGoods } from './store'

/** Tells a shop's partners what has become of an offer that they can sell. `by` has done it, and knows. */
export const tellPartners = (
  world: World,
  goods: StoredGoods,
  kind: 'newEvent' | 'updateEventPrice',
  by?: Person,
): void => {
  if (!isOnSale(world, goods)) return
  const { code, typeCode, storeCode: merchantCode } = goods
  for (const { userId, role } of staffOf(world, merchantCode))
    if (role !== OWNER && userId !== by?.id)
      tell(world, userId, kind, { merchantCode, code, typeCode }, { details: offerDetails(goods) })
}
