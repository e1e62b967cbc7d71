import { cardCalls } from '../../app/core/calls/cards'
import { goodsCalls } from '../../app/core/calls/goods'
import { newsCalls } from '../../app/core/calls/news'
import { orderCalls } from '../../app/core/calls/orders'
import { sourceCalls } from '../../app/core/calls/sources'
import { messageTarget } from '../../app/core/routing/messageTargets'
import type { RouteName } from '../../app/core/types/navigation'
import { MESSAGE_KINDS } from './kinds'
import { messageStore, unreadMessages } from './store'
import { ACTS, type Stage, stage } from './testing'

/** What a screen asks for first, where the message names the record that it shows. */
const RECORDS: Partial<Record<RouteName, (stage: Stage, params: any, userId: string) => Promise<unknown>>> = {
  MerchantOrderDetail: ({ ask }, { orderCode: code }, userId) => ask(orderCalls, 'info', { code }, userId),
  CustomerOrderDetail: ({ ask }, { orderCode: code }, userId) => ask(orderCalls, 'info', { code }, userId),
  MerchantProduct: ({ ask }, params, userId) => ask(goodsCalls, 'getEventProductInfo', params, userId),
  GroupGoodsDetail: ({ ask }, params, userId) => ask(sourceCalls, 'product_info', params, userId),
  MerchantNewsDetail: ({ ask }, params, userId) => ask(newsCalls, 'bizUserMerchantNewInfo', params, userId),
  WorkCard: ({ ask }, { id }, userId) => ask(cardCalls, 'clerk_info', { id }, userId),
}

test.each(MESSAGE_KINDS)('%s: its act tells all whom it concerns, once, and it opens', async kind => {
  const [act, whom, opens] = ACTS[kind]
  const shown = stage()
  const { all } = messageStore(shown.world)
  const unread = () =>
    whom.map(userId => {
      const { msgSystemUnread, msgPermissonUnread } = unreadMessages(shown.world, userId)
      return msgSystemUnread + msgPermissonUnread
    })
  const [before, counts] = [all.length, unread()]
  await act(shown)

  const sent = all.slice(before)
  const own = sent.filter(one => one.type === kind)
  expect(own.map(one => one.userId).sort()).toEqual([...whom].sort())
  const risen = whom.map((userId, i) => counts[i] + sent.filter(one => one.userId === userId).length)
  expect(unread()).toEqual(risen)
  for (const { userId, json } of own) {
    const target = messageTarget(kind, JSON.parse(json!))
    expect(target?.[0]).toBe(Array.isArray(opens) ? opens[whom.indexOf(userId)] : opens)
    if (target) await RECORDS[target[0]]?.(shown, target[1], userId)
  }
})
