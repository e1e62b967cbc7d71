import { addressBookCalls, exchangeAnswer } from '../../app/pages/mainClerk/calls'
import { findCard, livingCard, showCard } from '../cards/cards'
import { answerExchange, exchangeStateOf, hasExpired } from '../cards/exchanges'
import { collections, type Exchange, exchanges } from '../cards/holder'
import { industriesOf } from '../cards/mine'
import { answers } from '../core/answers'
import { isOf } from '../core/filters'
import { pageFromZero, pageOf, showRows } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import type { Person } from '../people/people'

/** The code of the first category, which filters nothing. */
const ALL = 'all'

const byName = new Intl.Collator('zh').compare

/** The latest first. */
const collectedBy = (world: World, user: Person) =>
  showRows(
    collections(world)
      .filter(one => one.userId === user.id)
      .flatMap(one => livingCard(world, one.clerkId) ?? []),
    card => showCard(world, card, user),
  )

const answerOf = (world: World, exchange: Exchange) => {
  if (hasExpired(world, exchange)) return exchangeAnswer.expired
  const { waiting, accepted, refused } = exchangeAnswer
  return { applied: waiting, done: accepted, refused }[exchange.status]
}

export const addressBookEndpoints = answers(addressBookCalls, {
  getTagCodeByUserId: (_, { world, user }) => [
    { code: ALL, name: '全部' },
    ...industriesOf(collectedBy(world, user)),
  ],

  getClerkBook({ tagCode, orderBy, orderValue, ...paging }, { world, user }) {
    const found = collectedBy(world, user).filter(card => tagCode === ALL || isOf(tagCode, card.tagCode))
    if (orderValue === 'name') found.sort((a, b) => byName(b.name, a.name))
    if (orderBy === 'asc') found.reverse()
    return pageOf(found, paging, card => ({
      ...card,
      status: exchangeStateOf(world, user.id, card.id),
    }))
  },

  getApplyList: (paging, { world, user }) =>
    pageFromZero(
      exchanges(world).filter(one => one.hisUserId === user.id),
      paging,
      exchange => ({
        id: `${exchange.clerkId}-${exchange.hisClerkId}`,
        clerk: showCard(world, findCard(world, exchange.clerkId), user),
        clerkId: exchange.hisClerkId,
        merchantCode: findCard(world, exchange.hisClerkId).merchantCode,
        status: answerOf(world, exchange),
        time: exchange.time,
      }),
    ),

  handleExchangeClerk({ apply_clerkId, clerkId, status }, { world, user }) {
    const exchange =
      exchanges(world).find(one => one.clerkId === apply_clerkId && one.hisClerkId === clerkId) ??
      refuse('申请不存在', 'application.unknown')
    if (exchange.hisUserId !== user.id) refuse('只能处理发给自己的申请', 'permission.denied')
    const isAccepted = Number(status) === exchangeAnswer.accepted
    if (!isAccepted && Number(status) !== exchangeAnswer.refused) refuse('处理结果不正确')
    answerExchange(world, exchange, isAccepted)
    return null
  },

  clerk_favorite_list: (_, { world, user }) =>
    collectedBy(world, user).map(clerk => ({
      id: clerk.id,
      clerk,
      merchant: { bgUrls: clerk.merchantBgUrls },
    })),
})
