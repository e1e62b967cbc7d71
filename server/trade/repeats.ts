import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { MINUTE } from '../../app/core/utils/dates'
import { piece, type World } from '../core/world'
import type { Person } from '../people/people'
import { deals } from './deals'

/** The code of the order that each request has made, by buyer and request. */
const answered = piece(() => new Map<string, string>())

/** A buyer whose answer was lost sends the same request again: within a minute he gets the same unpaid order. */
export const orderOnce = (
  world: World,
  buyer: Person,
  request: object,
  place: () => BatchOrder,
): BatchOrder => {
  const key = JSON.stringify([buyer.id, request])
  const former = deals(world).get(answered(world).get(key) ?? '')?.order
  if (former?.status === orderStatus.unpaid && world.now() - former.createdTime < MINUTE) return former
  const order = place()
  answered(world).set(key, order.code)
  return order
}
