import type { PosterOrder } from '../../app/core/types/poster'
import { type FullCard, livingCard, showCard } from '../cards/cards'
import type { Received } from '../core/answers'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import type { Person } from '../people/people'
import { keepRecord } from '../share/records'

export interface Ordered {
  order: Received<PosterOrder>
  /** Whose poster it is, as the orderer sees the card: everybody can read what is printed. */
  card: FullCard | null
  /** Opens what the poster is about. */
  link: string
  time: number
}

/** For so long a poster is being made. */
const MAKING = 2000

const posters = piece(() => new Map<string, Ordered>())

/** The link in a poster's code: it opens the card, or without one the enterprise. */
export const linkOf = (world: World, order: Received<PosterOrder>, pages: string): string => {
  const { clerkId, merchantCode, higherLevelCode } = order
  const card = { cardId: clerkId, workerId: clerkId, key: 'businessCardDetail' }
  const batchId = keepRecord(world, {
    merchantCode,
    higherLevelCode,
    clerk_code: higherLevelCode,
    ...(clerkId ? card : { key: 'merchantHome' }),
  })
  return `${pages}/share/${clerkId ? 'cardsIndex' : 'index'}?batchId=${batchId}`
}

/** Takes an order; answers the path at which the poster will lie. */
export const orderPoster = (
  world: World,
  order: Received<PosterOrder>,
  pages: string,
  orderer: Person | null,
): string => {
  const link = linkOf(world, order, pages)
  const stored = livingCard(world, order.clerkId ?? '')
  const card = stored ? showCard(world, stored, orderer) : null
  const id = token(8)
  posters(world).set(id, { order, card, link, time: world.now() })
  return `/posters/made/${id}.png`
}

export const madePoster = (world: World, id: string): Ordered | null => {
  const ordered = posters(world).get(id)
  return ordered && world.now() - ordered.time >= MAKING ? ordered : null
}
