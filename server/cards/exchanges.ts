import { EXCHANGE_REPEAT } from '../../app/core/calls/cardHolder'
import { exchangeState } from '../../app/pages/mainClerk/calls'
import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { countersOf } from '../messages/counters'
import { unreadCounts } from '../messages/endpoints'
import { people } from '../people/people'
import { isPlayed, PATIENCE } from '../people/played'
import { tell } from '../push/tell'
import { findCard, livingCard, type StoredCard, TEMPORARY, VALID } from './cards'
import { collect, collections, type Exchange, exchanges, hasEndedWithEnterprise, holds, tie } from './holder'

const WEEK = 7 * 86_400_000

export const hasExpired = (world: World, { status, time }: Exchange): boolean =>
  status === 'applied' && world.now() - time > WEEK

const isWaiting = (world: World, exchange: Exchange) =>
  exchange.status === 'applied' && !hasExpired(world, exchange)

/** Either side may have let the other's card go since. */
const isMutual = (world: World, { status, userId, clerkId, hisUserId, hisClerkId }: Exchange) =>
  status === 'done' && holds(world, userId, hisClerkId) && holds(world, hisUserId, clerkId)

/** How far the exchange between a person and a card that he has collected has gone. */
export const exchangeStateOf = (world: World, userId: string, clerkId: string): number => {
  const asked = exchanges(world).filter(one => one.userId === userId && one.hisClerkId === clerkId)
  const offered = exchanges(world).filter(one => one.hisUserId === userId && one.clerkId === clerkId)
  if ([...asked, ...offered].some(one => isMutual(world, one))) return exchangeState.mutual
  if (asked[0]?.status !== 'applied') return exchangeState.collected
  return hasExpired(world, asked[0]) ? exchangeState.expired : exchangeState.applied
}

/** The asker's address book looks at its open exchanges again whenever his counters arrive. */
const tellAsker = (world: World, { userId }: Exchange) => tell(world, userId, 'msgTips', null)

/** Accepting gives each side the other's card. */
export const answerExchange = (world: World, exchange: Exchange, isAccepted: boolean): void => {
  const { userId, clerkId, hisUserId, hisClerkId } = exchange
  if (!isWaiting(world, exchange)) refuse(hasExpired(world, exchange) ? '申请交换时间已过期' : '该申请已处理')
  if (isAccepted) {
    collect(world, hisUserId, findCard(world, clerkId))
    if (!holds(world, userId, hisClerkId)) tie(world, collections(world), userId, hisClerkId)
  }
  exchange.status = isAccepted ? 'done' : 'refused'
  tellAsker(world, exchange)
}

/** Offers one card for another, which the asker collects with that. */
export const applyForExchange = (world: World, offered: StoredCard, his: StoredCard): void => {
  if (offered.status !== VALID || offered.merchantCode === TEMPORARY) refuse('该名片不能用于交换')
  if (hasEndedWithEnterprise(world, offered)) refuse('交换失败，您的名片所属企业已失效')
  collect(world, offered.userId, his)
  const all = exchanges(world)
  const former = all.find(one => one.clerkId === offered.id && one.hisClerkId === his.id)
  const isRepeated = former && isWaiting(world, former)
  const exchange: Exchange = isRepeated
    ? former
    : {
        userId: offered.userId,
        clerkId: offered.id,
        hisUserId: his.userId,
        hisClerkId: his.id,
        status: 'applied',
        time: world.now(),
      }
  if (former) all.splice(all.indexOf(former), 1)
  all.unshift(exchange)
  if (holds(world, his.userId, offered.id)) {
    exchange.status = 'done'
    refuse('TA已收藏你的名片，名片交换成功', EXCHANGE_REPEAT)
  }
  const other = people(world).get(his.userId)
  if (!other || isRepeated) return
  const counters = countersOf(world, other.id)
  counters.exchangeClerkApplyCount = (counters.exchangeClerkApplyCount ?? 0) + 1
  tell(world, other.id, 'msgTips', unreadCounts(world, other))
  const acceptUnattended = () => {
    if (!isWaiting(world, exchange) || isPlayed(world, other.id)) return
    if (!livingCard(world, offered.id) || !livingCard(world, his.id)) return
    tie(world, collections(world), other.id, offered.id)
    exchange.status = 'done'
    tellAsker(world, exchange)
  }
  world.after(PATIENCE, acceptUnattended, 'cardExchange')
  world.after(WEEK + 1, () => hasExpired(world, exchange) && tellAsker(world, exchange))
}

export const exchangeControls: Record<string, Control> = {
  /** {clerkId, hisClerkId} */
  cardExchange: ({ clerkId, hisClerkId }, world) =>
    applyForExchange(world, findCard(world, clerkId), findCard(world, hisClerkId)),
}
