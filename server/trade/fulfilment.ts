import { orderStatus } from '../../app/core/types/order'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { changed, type Deal, type Party, requireStatus } from './deals'
import { codedDeals, findDeals } from './find'
import { requireAction, requireEnd } from './permission'
import { complete, release } from './sweep'

/** Cancels unpaid orders. */
export const cancelOrders = (world: World, party: Party, codes: string): Deal[] => {
  const found = findDeals(world, codes, party)
  requireStatus(found, orderStatus.unpaid)
  for (const deal of found) release(world, deal, party)
  return found
}

const isOver = ({ order: { status } }: Deal) =>
  [orderStatus.cancelled, orderStatus.completed, orderStatus.refunded].some(over => over === status)

/** Notes the tracking number of goods that have been sent, or the serial code of virtual ones. */
export const submitTrackingNumber = (world: World, party: Party, codes: string, number: string): Deal[] => {
  if (!number.trim()) refuse('请填写单号')
  const found = findDeals(world, codes, party)
  requireAction(found, party, 'ship', 'enterSerialCode')
  const isOther = (deal: Deal) => !isOver(deal) && !found.includes(deal)
  // Whoever shows the code in the shop would use up what another buyer has paid for.
  if (found[0].order.typeCode === 'virtual' && codedDeals(world, number.trim(), party).some(isOther))
    refuse('该串码已用于另一个未完成的订单，请换一个')
  for (const deal of found) {
    const { order } = deal
    order.trackingNumberExist = true
    deal.sentTime = world.now()
    order.variables = order.variables.filter(({ keyName }) => keyName !== 'tracking_number')
    order.variables.push({ keyName: 'tracking_number', value: number.trim() })
    changed(world, deal, 'submit_tracking_num', party)
  }
  return found
}

/** An agent has received what the supplier sent it for collection. */
export const signOrders = (world: World, party: Party, codes: string): Deal[] => {
  const found = findDeals(world, codes, party)
  requireAction(found, party, 'sign')
  for (const deal of found) {
    deal.order.isSigned = 1
    changed(world, deal, 'sign', party)
  }
  return found
}

/** The buyer has the goods, or an enterprise has written the order off. */
export const finishOrders = (world: World, party: Party, codes: string): Deal[] => {
  const found = findDeals(world, codes, party)
  requireEnd(found, party)
  for (const deal of found) complete(world, deal, party)
  return found
}

/** Removes orders that are over from the party's lists. */
export const hideOrders = (world: World, party: Party, codes: string): Deal[] => {
  const found = findDeals(world, codes, party)
  if (!found.every(isOver)) refuse('订单未完成，不能删除', 'status_error')
  for (const deal of found) deal.hiddenFrom.push(party.id)
  return found
}

/** Notes that a party has seen an order. */
export const readOrders = (world: World, party: Party, codes: string): void => {
  for (const { order } of findDeals(world, codes, party)) {
    if (party.role === 'customer') order.isCustomerReaded = 1
    if (party.id === order.storeCode) order.isStoreReaded = 1
    if (party.id === order.onshelfStoreCode) order.isOnshelfReaded = 1
  }
}
