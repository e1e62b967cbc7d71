import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { type Person, people } from '../people/people'

export interface Ticket {
  /** The most that it takes off, in fen. */
  amount: number
  /** The fee order that holds it or has spent it. */
  orderCode?: string
}

/** Recharge tickets, by their code. */
export const tickets = piece(() => new Map<string, Ticket>([['TL500', { amount: 50_000 }]]))

export const DEMO_PROMOTER = '3004'
people.alsoSeed(all => {
  all.get(DEMO_PROMOTER)!.user.promoterCode = '888888'
})

export const promoterOf = (world: World, code: string): Person =>
  [...people(world).values()].find(({ user }) => user.promoterCode === code) ??
  refuse('邀请码不存在', 'promoter.unknown')
