import { piece, type World } from '../core/world'
import { enterprises, isLiving } from '../enterprises/enterprises'

export interface Ticket {
  /** The most that it takes off, in fen. */
  amount: number
  /** The fee order that holds it or has spent it. */
  orderCode?: string
  /** The promoter who has it to give away. */
  ownerId?: string
  /** The main store whose branch a check-in with it founds. */
  mainStoreCode?: string
  /** Set once the order that holds it is paid. */
  used?: { merchantCode: string; time: number }
}

/** The one that a chain of the demo world has to give away. */
export const BRANCH_TICKET = 'TLSYJ500'

/** Recharge tickets, by their code. */
export const tickets = piece(
  () =>
    new Map<string, Ticket>([
      ['TL500', { amount: 50_000 }],
      [BRANCH_TICKET, { amount: 50_000, mainStoreCode: 'M1004' }],
    ]),
)

/** The main store whose branch a check-in with this ticket founds, if it is still there. */
export const mainStoreOf = (world: World, ticketCode: unknown): string | undefined => {
  const ticket = typeof ticketCode === 'string' ? tickets(world).get(ticketCode.trim()) : undefined
  const main = enterprises(world).get(ticket?.mainStoreCode ?? '')
  return main && isLiving(main) ? main.code : undefined
}
