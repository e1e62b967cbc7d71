import type { OrderRole } from '../core/types/order'
import type { AnyOrder } from '../core/utils/orderLines'
import { type ActionLook, rules } from './orderActionRules'
import { type OrderFacts, type OrderPlace, orderFacts } from './orderFacts'

type Rule = keyof typeof rules
export type OrderActionName = Rule | 'more'

export interface OrderAction {
  name: OrderActionName
  text: string
  look: ActionLook
}

const CONTACTS: OrderActionName[] = ['contactBuyer', 'contactSupplier', 'contactAgent', 'contactSeller']
const WORK: Rule[] = ['writeOff', 'sign', 'ship', 'enterSerialCode']
const PARTIES: Rule[] = ['contactSupplier', 'contactBuyer', 'contactAgent']

/** Which buttons can stand where, from left to right. */
const bars: Record<OrderRole, Record<OrderPlace, Rule[]>> = {
  customer: {
    card: ['pay', 'cancel', 'showCode', 'receive', 'contactSeller', 'hide', 'sendBack'],
    detail: ['pay', 'cancel', 'showCode', 'receive', 'hide', 'contactSeller', 'sendBack'],
    delegated: [],
  },
  merchant: {
    card: [...WORK, 'finish', ...PARTIES, 'sendBack', 'hide'],
    detail: [
      ...WORK,
      'finish',
      'agree',
      'refuse',
      'sendBack',
      'takeBack',
      'contactBuyer',
      'contactSupplier',
      'contactAgent',
      'hide',
    ],
    delegated: [...WORK, ...PARTIES, 'sendBack', 'hide'],
  },
}

const read = <T extends string>(value: T | ((facts: OrderFacts) => T), facts: OrderFacts): T =>
  typeof value === 'function' ? value(facts) : value

const barOf = (facts: OrderFacts): OrderAction[] =>
  bars[facts.role][facts.place]
    .filter(name => rules[name].when(facts))
    .map(name => ({ name, text: read(rules[name].text, facts), look: read(rules[name].look, facts) }))

const isContact = ({ name }: OrderAction) => CONTACTS.includes(name)

/**
 * The buttons of an order for one viewer at one place, from left to right. `viewer` is the code of the
 * enterprise that looks; buyers have none. Where an agent takes part, a full bar keeps the contacts in a
 * menu behind "更多".
 */
export const orderActions = (
  order: AnyOrder,
  role: OrderRole,
  viewer: string | null | undefined,
  place: OrderPlace,
): OrderAction[] => {
  const facts = orderFacts(order, role, viewer ?? '', place)
  const actions = barOf(facts)
  const first = actions.findIndex(isContact)
  const isFull = place === 'detail' && first >= 2 && (facts.isSupplierOnly || facts.isAgentOnly)
  if (!isFull) return actions
  const others = actions.filter(action => !isContact(action))
  return [...others.slice(0, first), { name: 'more', text: '更多', look: 'plain' }, ...others.slice(first)]
}

/** Whom the viewer of a detail can write to. */
export const contactActions = (order: AnyOrder, role: OrderRole, viewer?: string | null): OrderAction[] =>
  barOf(orderFacts(order, role, viewer ?? '', 'detail')).filter(isContact)
