import { isOf, says, sorted } from '../core/filters'
import { showRows } from '../core/paging'
import { entryOf } from '../core/received'
import type { World } from '../core/world'
import type { Person } from '../people/people'
import { type FullCard, livingCards, showCard, TEMPORARY } from './cards'

type Query = Partial<Record<'tagCode' | 'role' | 'level' | 'styleType' | 'keyword' | 'orderBy', string>>

/** Types that are found under the level of another one. */
const LEVELS: Record<string, string> = { mainStore: 'branchStore', channelPro: 'channel' }

const ORDERS: Record<string, (card: FullCard) => number> = {
  attention: card => card.shares ?? 0,
  time: card => Number(card.id),
  hot: card => card.hot,
}

/** All cards of a person, as he sees them. */
export const cardsOf = (world: World, user: Person): FullCard[] =>
  showRows(
    livingCards(world).filter(card => card.userId === user.id),
    card => showCard(world, card, user),
  )

export const selectCards = (all: FullCard[], query: Query): FullCard[] => {
  const found = all.filter(
    card =>
      isOf(query.tagCode, card.tagCode) &&
      isOf(query.role, card.role) &&
      isOf(query.styleType, card.styleType) &&
      isOf(query.level, LEVELS[card.merchantType] ?? card.merchantType) &&
      says(query.keyword, card.name, card.merchantName),
  )
  return sorted(found, entryOf(ORDERS, query.orderBy), 'desc')
}

/** The industries of some cards, each once. */
export const industriesOf = (all: Pick<FullCard, 'merchantCode' | 'tagCode' | 'tagName'>[]) => {
  const tagged = all.filter(card => card.tagCode && card.merchantCode !== TEMPORARY)
  return [...new Map(tagged.map(card => [card.tagCode, card.tagName]))].map(([code, name]) => ({
    code,
    name,
  }))
}
