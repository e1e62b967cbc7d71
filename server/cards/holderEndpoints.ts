import { cardHolderCalls, EXCHANGE_REPEAT } from '../../app/core/calls/cardHolder'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { countersOf } from '../messages/counters'
import { unreadCounts } from '../messages/endpoints'
import { people } from '../people/people'
import { tell } from '../push/tell'
import { findCard, livingCard, livingCards, ownCard, showCard, TEMPORARY, VALID } from './cards'
import {
  browsings,
  cardVisitors,
  collect,
  collections,
  exchanges,
  holds,
  requireCollectable,
  tie,
  untie,
} from './holder'

const MOST_VISITORS = 20

export const cardHolderEndpoints = answers(cardHolderCalls, {
  clerk_check_follow: ({ clerkId = '' }, { world, user }) => (holds(world, user.id, clerkId) ? 1 : 0),

  clerk_situation_add_clerk({ clerkId }, { world, user }) {
    collect(world, user.id, findCard(world, clerkId))
    return true
  },

  clerk_situation_delete_ids({ clerkIds }, { world, user }) {
    for (const id of listIn(clerkIds) ?? []) untie(collections(world), user.id, id)
    return null
  },

  clerk_clerksituation_getClerkSituationSearch: ({ search, kind }, { world, user }) =>
    collections(world)
      .filter(one => kind === 'clerk' && one.userId === user.id)
      .flatMap(one => livingCard(world, one.clerkId) ?? [])
      .filter(card => says(search, card.name, card.company, card.position))
      .map(card => showCard(world, card, user)),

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

  clerk_brow_records: ({ id }, { world }) =>
    cardVisitors(world)
      .filter(one => one.clerkId === id)
      .slice(0, MOST_VISITORS)
      .flatMap(({ userId, time }) => {
        const user = people(world).get(userId)?.user
        return user ? { userId, time, nickname: user.nickname, headimg: user.headimg } : []
      }),

  ListExchangeClerks: (paging, { world, user }) =>
    pageOf(
      livingCards(world).filter(card => card.userId === user.id),
      paging,
      card => showCard(world, card, user),
    ).list,

  exchangeClerkApply({ clerkId, hisClerkId }, { world, user }) {
    const offered = ownCard(world, user, clerkId)
    const his = findCard(world, hisClerkId)
    if (offered.status !== VALID || offered.merchantCode === TEMPORARY) refuse('该名片不能用于交换')
    requireCollectable(world, user.id, his)
    const all = exchanges(world)
    const waiting = all.find(
      one => one.clerkId === offered.id && one.hisClerkId === his.id && one.status === 'applied',
    )
    const exchange = waiting ?? {
      userId: user.id,
      clerkId: offered.id,
      hisUserId: his.userId,
      hisClerkId: his.id,
      status: 'applied',
      time: world.now(),
    }
    if (!waiting) all.unshift(exchange)
    if (holds(world, his.userId, offered.id)) {
      exchange.status = 'done'
      collect(world, user.id, his)
      refuse('TA已收藏你的名片，名片交换成功', EXCHANGE_REPEAT)
    }
    const other = people(world).get(his.userId)
    if (other && !waiting) {
      const counters = countersOf(world, other.id)
      counters.exchangeClerkApplyCount = (counters.exchangeClerkApplyCount ?? 0) + 1
      tell(world, other.id, 'msgTips', unreadCounts(world, other))
    }
    return true
  },
})
