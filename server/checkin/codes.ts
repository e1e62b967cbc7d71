import { piece } from '../core/world'

export interface Ticket {
  /** The most that it takes off, in fen. */
  amount: number
  /** The fee order that holds it or has spent it. */
  orderCode?: string
  /** The promoter who has it to give away. */
  ownerId?: string
  /** Set once the order that holds it is paid. */
  used?: { merchantCode: string; time: number }
}

/** Recharge tickets, by their code. */
export const tickets = piece(() => new Map<string, Ticket>([['TL500', { amount: 50_000 }]]))
