import type { Occasion } from '../../app/core/types/occasion'
import { livingCard, type StoredCard, showCard, validCardsOf } from '../cards/cards'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import type { Person } from '../people/people'

export interface StoredOccasion extends Omit<Occasion, 'clerk'> {
  /** The cards that take part, in the order of joining. */
  clerkIds: string[]
}

export const occasions = piece(() => new Map<string, StoredOccasion>())

export const findOccasion = (world: World, id = ''): StoredOccasion =>
  occasions(world).get(id) ?? refuse('场合不存在', 'occasion.unknown')

/** Whoever deletes his card has left with it. */
export const membersOf = (world: World, { clerkIds }: StoredOccasion): StoredCard[] =>
  clerkIds.flatMap(id => livingCard(world, id) ?? [])

export const cardIn = (world: World, occasion: StoredOccasion, userId: string): StoredCard | undefined =>
  membersOf(world, occasion).find(card => card.userId === userId)

/** Those that a person has created or joined, the newest first. */
export const occasionsOf = (world: World, userId: string): StoredOccasion[] =>
  [...occasions(world).values()]
    .filter(one => one.userId === userId || cardIn(world, one, userId))
    .sort((a, b) => (b.createdTime ?? 0) - (a.createdTime ?? 0))

/** Nobody could look after an occasion whose creator has no account any more. */
export const endOccasionsOf = (world: World, userId: string): void => {
  for (const one of [...occasions(world).values()]) if (one.userId === userId) occasions(world).delete(one.id)
}

export const showOccasion = (world: World, stored: StoredOccasion, viewer: Person): Occasion => {
  const { clerkIds: _, ...occasion } = stored
  // The creator may have deleted the card with which he took part.
  const card = cardIn(world, stored, stored.userId) ?? validCardsOf(world, stored.userId)[0]
  return { ...occasion, clerk: card && showCard(world, card, viewer) }
}
