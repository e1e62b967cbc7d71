import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { type Deal, deals, isParty, type Party } from './deals'
import { sweep } from './sweep'

/** All orders in their present state. */
export const currentDeals = (world: World): Deal[] => {
  sweep(world)
  return [...deals(world).values()]
}

/**
 * The orders behind codes joined by commas: their own or those of their lines. Nobody finds an order of
 * others.
 */
export const findDeals = (world: World, codes: string | undefined, party: Party): Deal[] => {
  const wanted = new Set((codes ?? '').split(',').filter(Boolean))
  const isWanted = ({ order }: Deal) =>
    wanted.has(order.code) || order.items.some(({ code }) => wanted.has(code))
  const found = currentDeals(world).filter(deal => isWanted(deal) && isParty(deal, party))
  return found.length ? found : refuse('订单不存在', 'order.unknown')
}

export const findDeal = (world: World, code: string | undefined, party: Party): Deal =>
  findDeals(world, code, party)[0]
