import { type OrderActionName, orderActions } from '../../app/order/orderActions'
import type { OrderPlace } from '../../app/order/orderFacts'
import { refuse } from '../core/refusal'
import type { Deal, Party } from './deals'

const PLACES: OrderPlace[] = ['card', 'detail', 'delegated']

/** Refuses what none of the party's screens would offer for the orders as they are now. */
export const requireAction = (found: Deal[], { role, id }: Party, ...names: OrderActionName[]): void => {
  const isOffered = ({ order }: Deal) =>
    PLACES.some(place => orderActions(order, role, id, place).some(({ name }) => names.includes(name)))
  if (!found.every(isOffered)) refuse('订单状态已改变', 'status_error')
}
