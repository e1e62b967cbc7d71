import { orderStatus } from '../../app/core/types/order'
import type { World } from '../core/world'
import { settleArrived } from '../gateway/payOrders'
import { returnBalance } from './balance'
import { returnCoupons } from './coupons'
import { changed, type Deal, deals, type Party } from './deals'
import { markShares } from './shares'
import { returnStock } from './stock'

/** Ends an unpaid order and gives back all that it held. */
export const release = (world: World, deal: Deal, by?: Party): void => {
  const { order, bought } = deal
  order.status = orderStatus.cancelled
  returnBalance(world, [deal])
  returnStock(world, bought)
  returnCoupons(world, order.code)
  markShares(
    world,
    bought.flatMap(({ coupons }) => coupons),
    false,
  )
  changed(world, deal, 'cancel', by)
}

/** Does what time does to orders: late money arrives, unpaid ones lapse, written-off periods and deposits end. */
export const sweep = (world: World): void => {
  settleArrived(world)
  const now = world.now()
  for (const deal of deals(world).values()) {
    const { order } = deal
    if (order.status === orderStatus.unpaid && now > order.endPayTime) release(world, deal)
    if (order.status === orderStatus.paid && order.dueTime && now > order.dueTime) {
      order.status = orderStatus.completed
      changed(world, deal, 'finish')
    }
  }
}
