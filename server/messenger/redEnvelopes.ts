import { randomInt } from 'node:crypto'
import {
  ENVELOPE_LIFE,
  envelopeRefusal,
  LONGEST_GREETING,
  type RedEnvelopeClaim,
  type RedEnvelopeOrder,
  redEnvelopeCalls,
} from '../../app/core/calls/redEnvelopes'
import type { ImMessageEnvelope } from '../../app/core/types/im'
import { settlementStatus } from '../../app/core/types/settlement'
import { fen2yuan } from '../../app/core/utils/money'
import { truncatedString } from '../../app/core/utils/texts'
import { answers, type Received } from '../core/answers'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { type Charge, closeFormer, payOrderOf } from '../gateway/payOrders'
import { findGoods } from '../goods/store'
import { memberOf } from '../groups/contacts'
import { findGroup, findOwnGroup, groups, mutedIn } from '../groups/store'
import { findNews } from '../news/store'
import type { Person } from '../people/people'
import { tell } from '../push/tell'
import { billedPayMode, book } from '../wallet/ledger'
import { post } from './sending'

export interface RedEnvelope extends RedEnvelopeOrder {
  relationCode: string
  from: string
  createdTime: number
  /** By the claimer's id, in the order of claiming. */
  claims: Map<string, RedEnvelopeClaim>
}

export const redEnvelopes = piece(() => new Map<string, RedEnvelope>())

const claimedOf = ({ claims }: RedEnvelope) =>
  [...claims.values()].reduce((sum, { amount }) => sum + amount, 0)
const isUsedUp = ({ claims, num }: RedEnvelope) => claims.size === num
const isExpired = (world: World, { createdTime }: RedEnvelope) => world.now() >= createdTime + ENVELOPE_LIFE

const billOf = ({ relationCode, from }: RedEnvelope) =>
  ({ relationType: 'relation_type_group', relationCode, relation: { fromUserId: from } }) as const

/** Up to twice the average of what is left, and so that a fen stays for each later share. */
const nextShare = (envelope: RedEnvelope) => {
  const left = envelope.amount - claimedOf(envelope)
  const shares = envelope.num - envelope.claims.size
  if (shares === 1) return left
  return randomInt(1, Math.min(Math.floor((2 * left) / shares), left - shares + 1) + 1)
}

/** Notes a member's share, and answers it. */
export const drawShare = (
  world: World,
  envelope: RedEnvelope,
  userId: string,
  time = world.now(),
): number => {
  const { name = '', headimg = '' } = memberOf(world, findGroup(world, envelope.groupId), userId)
  const amount = nextShare(envelope)
  envelope.claims.set(userId, { toUserName: name, toUserheadImg: headimg, amount, modifiedTime: time })
  return amount
}

/** The message that shows an envelope in its group. */
export const messageOf = (world: World, envelope: RedEnvelope): ImMessageEnvelope => {
  const {
    relationCode,
    from,
    groupId,
    contentText,
    attachedType,
    attachedId,
    createdTime: timestamp,
  } = envelope
  const { name: userName, headimg } = memberOf(world, findGroup(world, groupId), from)
  const common = { type: 'redEnvelope', from, groupId, timestamp }
  return {
    ...common,
    text: JSON.stringify({
      ...common,
      relationCode,
      contentText,
      attachedType,
      attachedId,
      userName,
      headimg,
    }),
  }
}

/** Books what the sender gets back, and answers it. */
const refund = (world: World, envelope: RedEnvelope): number => {
  const amount = envelope.amount - claimedOf(envelope)
  if (amount)
    book(world, {
      ...billOf(envelope),
      userId: envelope.from,
      type: 'type_refund',
      amount,
      summary: '红包退款',
      tradingTime: envelope.createdTime + ENVELOPE_LIFE,
    })
  return amount
}

/** Books what the sender has paid, and gives back what nobody claims in time. */
export const bookEnvelope = (world: World, envelope: RedEnvelope, payMode: string): void => {
  const { from, amount, createdTime } = envelope
  book(world, {
    ...billOf(envelope),
    userId: from,
    type: 'type_pay',
    amount,
    summary: '发出群红包',
    payMode: billedPayMode(payMode),
    tradingTime: createdTime,
  })
  // An old envelope of the demo world is no news.
  if (isExpired(world, envelope)) return void refund(world, envelope)
  world.after(createdTime + ENVELOPE_LIFE - world.now(), () => {
    const left = refund(world, envelope)
    if (left) tell(world, from, 'type_refund', {}, { details: { yuan: fen2yuan(left) } })
  })
}

const checkedOrder = (world: World, userId: string, params: Received<RedEnvelopeOrder>): RedEnvelopeOrder => {
  const group = findOwnGroup(world, params.groupId, userId)
  if (mutedIn(world, group).includes(userId)) refuse('你已被禁言')
  const [amount, num] = [Number(params.amount), Number(params.num)]
  const refusal = envelopeRefusal(amount, num, group.affiliations.length)
  if (refusal) refuse(refusal)
  const contentText = truncatedString(params.contentText, LONGEST_GREETING)
  const order = { groupId: group.groupId, amount, num, contentText }
  const { attachedType, attachedId } = params
  if (attachedType === 'goods')
    return { ...order, attachedType, attachedId: findGoods(world, attachedId).code }
  if (attachedType === 'dynamic')
    return { ...order, attachedType, attachedId: findNews(world, attachedId).id }
  return { ...order, attachedType: '' }
}

/** The payment of an envelope. The platform posts it itself, whenever the money comes. */
export const redEnvelopeCharge = (
  world: World,
  { id: from }: Person,
  params: Received<RedEnvelopeOrder>,
): Charge => {
  const order = checkedOrder(world, from, params)
  const subjects = [`redEnvelope ${order.groupId}`]
  closeFormer(world, from, subjects)
  const charge: Charge = {
    title: '群红包',
    subjects,
    amount: order.amount,
    balance: 0,
    settle(payMode) {
      if (!groups(world).get(order.groupId)?.affiliations.includes(from)) return false
      const relationCode = payOrderOf(world, one => one.charge === charge)!.orderNo
      const envelope: RedEnvelope = {
        ...order,
        relationCode,
        from,
        createdTime: world.now(),
        claims: new Map(),
      }
      redEnvelopes(world).set(relationCode, envelope)
      bookEnvelope(world, envelope, payMode)
      post(world, { from, to: order.groupId, chatType: 1, envelope: messageOf(world, envelope), isExt: true })
      return true
    },
    abandon() {},
  }
  return charge
}

const findEnvelope = (world: World, relationCode = '', userId: string) => {
  const envelope = redEnvelopes(world).get(relationCode) ?? refuse('红包不存在')
  findOwnGroup(world, envelope.groupId, userId)
  return envelope
}

export const redEnvelopeEndpoints = answers(redEnvelopeCalls, {
  group_pay_income_status({ relationCode }, { world, user }) {
    const envelope = findEnvelope(world, relationCode, user.id)
    const own = envelope.claims.get(user.id)
    if (own || isUsedUp(envelope)) return { status: 2, data: { amount: own?.amount } }
    return { status: isExpired(world, envelope) ? 3 : 1, data: {} }
  },

  group_pay_callIncome({ relationCode }, { world, user }) {
    const envelope = findEnvelope(world, relationCode, user.id)
    if (envelope.claims.has(user.id)) refuse('你已经领取过该红包')
    if (isUsedUp(envelope)) return {}
    if (isExpired(world, envelope)) refuse('红包已过期')
    const amount = drawShare(world, envelope, user.id)
    book(world, {
      ...billOf(envelope),
      userId: user.id,
      type: 'type_income',
      status: settlementStatus.withdrawable,
      amount,
      summary: '收到群红包',
    })
    return { amount }
  },

  group_pay_income_page({ relationCode, ...paging }, { world, user }) {
    const envelope = findEnvelope(world, relationCode, user.id)
    const { amount, num, createdTime } = envelope
    const claims = [...envelope.claims.values()].reverse()
    const received = { numReceived: claims.length, amountReceived: claimedOf(envelope) }
    return {
      ...pageOf(claims, paging),
      extend: { amount, num, createdTime, modifiedTime: claims[0]?.modifiedTime, ...received },
    }
  },
})
