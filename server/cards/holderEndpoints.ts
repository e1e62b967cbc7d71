import { cardHolderCalls } from '../../app/core/calls/cardHolder'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { occasionsOf, showOccasion } from '../occasions/store'
import { people } from '../people/people'
import { findCard, livingCard, ownCard, showCard, validCardsOf } from './cards'
import { applyForExchange } from './exchanges'
import {
  browsings,
  cardVisitors,
  collect,
  collections,
  hasEndedWithEnterprise,
  holds,
  tie,
  untie,
  visitorsOf,
} from './holder'

const MOST_VISITORS = 20

export const cardHolderEndpoints = answers(cardHolderCalls, {
  clerk_check_follow: ({ clerkId = '' }, { world, user }) => (holds(world, user.id, clerkId) ? 1 : 0),

  clerk_situation_add_clerk({ clerkId }, { world, user }) {
    collect(world, user.id, findCard(world, clerkId))
    return null
  },

  clerk_situation_delete_ids({ clerkIds }, { world, user }) {
    for (const id of listIn(clerkIds) ?? []) untie(collections(world), user.id, id)
    return null
  },

  clerk_clerksituation_getClerkSituationSearch({ search, kind }, { world, user }) {
    if (kind === 'situation')
      return occasionsOf(world, user.id)
        .filter(one => says(search, one.groupName ?? ''))
        .map(one => showOccasion(world, one, user))
    return collections(world)
      .filter(one => one.userId === user.id)
      .flatMap(one => livingCard(world, one.clerkId) ?? [])
      .map(card => showCard(world, card, user))
      .filter(card => says(search, card.name, card.company, card.position, card.phone))
  },

  clerk_browsingel_add({ clerkId }, { world, user }) {
    const card = findCard(world, clerkId)
    if (card.userId !== user.id) tie(world, browsings(world), user.id, card.id)
    return null
  },

  setClerkCollect({ targetId }, { world, visitor }) {
    const card = findCard(world, targetId)
    if (visitor && visitor.id !== card.userId) tie(world, cardVisitors(world), visitor.id, card.id)
    return null
  },

  clerk_update_hot({ id }, { world, visitor }) {
    const card = findCard(world, id)
    if (visitor?.id !== card.userId) card.hot++
    return null
  },

  clerk_brow_records({ id = '' }, { world, visitor }) {
    // Only the card's owner learns who has looked at it.
    if (!visitor || livingCard(world, id)?.userId !== visitor.id) return []
    return visitorsOf(world, id)
      .slice(0, MOST_VISITORS)
      .flatMap(({ userId, time }) => {
        const user = people(world).get(userId)?.user
        return user ? { userId, time, nickname: user.nickname, headimg: user.headimg } : []
      })
  },

  ListExchangeClerks: (paging, { world, user }) =>
    pageOf(
      validCardsOf(world, user.id).filter(card => !hasEndedWithEnterprise(world, card)),
      paging,
      card => showCard(world, card, user),
    ).list,

  exchangeClerkApply({ clerkId, hisClerkId }, { world, user }) {
    applyForExchange(world, ownCard(world, user, clerkId), findCard(world, hisClerkId))
    return true
  },
})
