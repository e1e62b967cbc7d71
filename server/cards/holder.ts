import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { visits } from '../radar/visits'
import { cards, type StoredCard, TEMPORARY } from './cards'

/** A person's tie to a card. */
export interface CardTie {
  userId: string
  clerkId: string
  time: number
}

/** `userId` offers his card `clerkId` for the card `hisClerkId` of `hisUserId`. */
export interface Exchange extends CardTie {
  hisUserId: string
  hisClerkId: string
  status: 'applied' | 'done' | 'refused'
}

const EXPIRED = 3
const CLOSED = 0

/** Each of these lists has its newest row first, and one row for each person and card. */
export const collections = piece((): CardTie[] => [])
export const browsings = piece((): CardTie[] => [])
export const cardVisitors = piece((): CardTie[] => [])
export const exchanges = piece((): Exchange[] => [])

const placeOf = (ties: CardTie[], userId: string, clerkId: string) =>
  ties.findIndex(one => one.userId === userId && one.clerkId === clerkId)

export const untie = (ties: CardTie[], userId: string, clerkId: string): void => {
  const place = placeOf(ties, userId, clerkId)
  if (place >= 0) ties.splice(place, 1)
}

/** Puts the row first, in place of a former one. */
export const tie = (world: World, ties: CardTie[], userId: string, clerkId: string): void => {
  untie(ties, userId, clerkId)
  ties.unshift({ userId, clerkId, time: world.now() })
}

/** Who has looked at a card, the latest first: the radar's visits, and openings that it was not told of. */
export const visitorsOf = (world: World, clerkId = ''): CardTie[] => {
  const holderId = cards(world).get(clerkId)?.userId
  const seen = visits(world)
    .filter(one => one.kind === 'clerk' && one.thingId === clerkId && one.visitorId !== holderId)
    .map(({ visitorId: userId, lastTime: time }) => ({ userId, clerkId, time }))
  return [...cardVisitors(world).filter(one => one.clerkId === clerkId), ...seen]
    .sort((one, other) => other.time - one.time)
    .filter((one, place, all) => placeOf(all, one.userId, clerkId) === place)
}

export const holds = (world: World, userId: string, clerkId: string): boolean =>
  placeOf(collections(world), userId, clerkId) >= 0

/** Whether a card's enterprise has expired or closed, so that nobody can collect the card. */
export const hasEndedWithEnterprise = (world: World, { merchantCode }: StoredCard): boolean =>
  [EXPIRED, CLOSED].includes(findEnterprise(world, merchantCode).status)

export const requireCollectable = (world: World, userId: string, card: StoredCard): void => {
  if (card.userId === userId) refuse('不能收藏自己的名片哦')
  if (card.merchantCode === TEMPORARY) refuse('临时名片不能收藏')
  if (hasEndedWithEnterprise(world, card)) refuse('收藏失败，该名片所属企业已失效')
}

export const collect = (world: World, userId: string, card: StoredCard): void => {
  requireCollectable(world, userId, card)
  if (!holds(world, userId, card.id)) tie(world, collections(world), userId, card.id)
}
