import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { people } from '../people/people'
import { tell } from '../push/tell'
import { tickets } from './codes'

export const ticketControls: Record<string, Control> = {
  /** {userId, amount, channel?}: gives a ticket, the amount in fen. Without a channel it founds a branch of his chain. Answers its code. */
  ticket({ userId, amount, channel }, world) {
    if (!people(world).has(userId)) refuse(`${userId} is no user`)
    if (!Number.isSafeInteger(amount) || amount <= 0) refuse(`${amount} is no amount of fen`)
    const own = enterpriseOwnedBy(world, userId)
    if (!channel && own?.merchantType !== 'mainStore') refuse(`${userId} has no chain`)
    const code = `TL${token(4)}`
    tickets(world).set(code, { amount, mainStoreCode: channel ? undefined : own?.code })
    tell(world, userId, channel ? 'eventTicket' : 'branchStoreTicket', { code, channel })
    return code
  },
}
