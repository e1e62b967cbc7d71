import { orderStatus } from '../../app/core/types/order'
import { trackingNumberOf } from '../../app/core/utils/orderLines'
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

/** A seller's orders of virtual goods whose buyers have got this serial code. */
export const codedDeals = (world: World, code: string, party: Party): Deal[] => {
  const isCoded = ({ order }: Deal) => order.typeCode === 'virtual' && trackingNumberOf(order) === code
  return currentDeals(world).filter(deal => isParty(deal, party) && isCoded(deal))
}

/** The order that a party names: a seller may also type the serial code that its buyer shows him. */
export const findNamed = (world: World, code: string | undefined, party: Party): Deal => {
  const coded = code && party.role === 'merchant' ? codedDeals(world, code, party) : []
  // Sellers choose their codes, so an old order may have the same.
  return (
    coded.find(({ order }) => order.status === orderStatus.paid) ?? coded[0] ?? findDeal(world, code, party)
  )
}
