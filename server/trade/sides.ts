import { Refusal, refuse } from '../core/refusal'
import type { World } from '../core/world'
import { wasDelegate } from '../enterprises/delegations'
import { enterpriseOwnedBy, enterprises } from '../enterprises/enterprises'
import { manages } from '../enterprises/roles'
import type { Person } from '../people/people'
import { buyerOf, isParty, type Party, storeOf } from './deals'
import { currentDeals, findDeal } from './find'

/** Every side on which a person stands: as buyer, and for the enterprises whose orders he manages. */
export const sidesOf = (world: World, user: Person): Party[] => {
  const codes = currentDeals(world).flatMap(({ order }) => [order.onshelfStoreCode, order.storeCode])
  const managed = [...new Set(codes)].filter(code => manages(world, user, code, 'orders'))
  return [buyerOf(user.id), ...managed.map(storeOf)]
}

/** The enterprise for which somebody asks: the named one, or his own. */
export const storeFor = (world: World, user: Person, code?: string): Party => {
  const wanted = code || enterpriseOwnedBy(world, user.id)?.code
  return wanted && manages(world, user, wanted, 'orders')
    ? storeOf(wanted)
    : refuse('没有该企业的订单管理权限', 'permission.denied')
}

/** Lets a person act on an order from the first side that may; else says why the last of his sides may not. */
export const act = <T>(world: World, user: Person, work: (party: Party) => T): T => {
  let reason: unknown = null
  for (const party of sidesOf(world, user)) {
    try {
      return work(party)
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      if (!reason || error.resultCode !== 'order.unknown') reason = error
    }
  }
  // Whoever has lost his right finds the order no more, and reads why.
  if (reason instanceof Refusal && reason.resultCode === 'order.unknown' && wasDelegate(world, user.id))
    refuse('订单不存在，或您已没有该企业的订单管理权限', 'order.unknown')
  throw reason
}

/**
 * The sides whose lists an order leaves when a person deletes it: his own, or else those that he manages. A request
 * that names no role deletes first the purchase of somebody who has bought in his own shop, and the shop's order with
 * the second one.
 */
export const hidingSides = (world: World, user: Person, code: string, role?: string): Party[] => {
  const deal = act(world, user, party => findDeal(world, code, party))
  const all = sidesOf(world, user).filter(party => isParty(deal, party))
  const named = all.filter(party => party.role === role)
  const sides = named.length ? named : all
  const own = sides.filter(
    one => one.role === 'customer' || enterprises(world).get(one.id)?.userId === user.id,
  )
  if (named.length && own.length) return own
  const next = own.find(({ id }) => !deal.hiddenFrom.includes(id)) ?? own.at(0)
  return next ? [next] : sides
}
