import { type OrderActionName, orderActions } from '../../app/order/orderActions'
import type { OrderPlace } from '../../app/order/orderFacts'
import { canWriteOff } from '../../app/order/writeOff/canWriteOff'
import { refuse } from '../core/refusal'
import type { Deal, Party } from './deals'

const PLACES: OrderPlace[] = ['card', 'detail', 'delegated']

const requireAll = (found: Deal[], test: (deal: Deal) => boolean) => {
  if (!found.every(test)) refuse('订单状态已改变', 'status_error')
}

/** Refuses what none of the party's screens would offer for the orders as they are now. */
export const requireAction = (found: Deal[], { role, id }: Party, ...names: OrderActionName[]): void =>
  requireAll(found, ({ order }) =>
    PLACES.some(place => orderActions(order, role, id, place).some(({ name }) => names.includes(name))),
  )

/** Refuses to end orders that their buyer cannot receive, or that the enterprise cannot write off. */
export const requireEnd = (found: Deal[], party: Party): void =>
  party.role === 'merchant'
    ? requireAll(found, ({ order }) => canWriteOff(order, party.id))
    : requireAction(found, party, 'receive')
