import type { World } from '../core/world'
import type { StoredGoods } from '../goods/store'
import { tellPartners } from '../goods/tellPartners'
import { announcePrice } from '../live/commands'
import type { Person } from '../people/people'

/** An offer has a new price: the live rooms that show it push it again, and the shop's partners are told. */
export const priceChanged = (world: World, goods: StoredGoods, by?: Person): void => {
  announcePrice(world, goods.code)
  tellPartners(world, goods, 'updateEventPrice', by)
}
