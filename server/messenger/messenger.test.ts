import { messengerCalls, type SocketFrame } from '../../app/core/calls/messenger'
import { payCalls } from '../../app/core/calls/payCalls'
import { ENVELOPE_LIFE, redEnvelopeCalls } from '../../app/core/calls/redEnvelopes'
import { parseTheMessage } from '../../app/core/messenger/envelope'
import { sum } from '../../app/core/utils/numbers'
import { demoWorld } from '../core/testing'
import { failPayOrder, payOrderOf, settlePayOrder } from '../gateway/payOrders'
import { findGroup } from '../groups/store'
import { ledger } from '../wallet/ledger'
import { dropFromRooms, muteInRoom, tellLostRooms } from './chatRooms'
import { connections } from './events'
import { redEnvelopes } from './redEnvelopes'

const [A, B, OUTSIDER] = ['1002', '1006', '1004']
const GROUP = '100001'

const setUp = () => {
  const { world, ask } = demoWorld()
  const send = (from: string, to: string, chatType: number, fields: object = {}) =>
    ask(messengerCalls, 'send', { to, chatType, text: { type: 'text', text: '你好', from, ...fields } }, from)
  const listen = (userId: string) => {
    const frames: SocketFrame[] = []
    connections(world).add({ userId, send: frame => frames.push(frame), cut() {} })
    return frames
  }
  const history = (userId: string, conversationId: string) =>
    ask(messengerCalls, 'history', { conversationId, count: 500 }, userId)
  return { world, ask, send, listen, history }
}

test.each([
  ['another sender', B, 0, { from: B }],
  ['a group in a single chat', B, 0, { groupId: GROUP }],
  ['a second group', GROUP, 1, { groupIds: [GROUP, '100002'] }],
  ['a red envelope', GROUP, 1, { type: 'redEnvelope' }],
])('an envelope that names %s is refused', async (_, to, chatType, fields) => {
  await expect(setUp().send(A, to, chatType, fields)).rejects.toMatchObject({ resultCode: '500' })
})

test('a group hears its members, but no outsider and nobody muted', async () => {
  const { world, send, listen } = setUp()
  const [own, other] = [listen(A), listen(B)]
  await send(A, GROUP, 1)
  expect([own.length, other.length, other[0].payload.groupId]).toEqual([0, 1, GROUP])
  await expect(send(OUTSIDER, GROUP, 1)).rejects.toMatchObject({ resultCode: '602' })
  findGroup(world, GROUP).muteAllUntil = world.now() + 60_000
  await expect(send(B, GROUP, 1)).rejects.toMatchObject({ resultCode: '215' })
})

test.each([
  ['a group', GROUP, 1],
  ['a person', B, 0],
])(
  '%s sees the sender that the platform knows, not the one that he claims to be',
  async (_, to, chatType) => {
    const { ask, send } = setUp()
    await send(A, to, chatType, { from: [A], userName: '汀岚客服', headimg: 'a.png' })
    const [latest] = await ask(messengerCalls, 'conversations', {}, B)
    const headimg = expect.stringContaining('/pictures/')
    expect(parseTheMessage(latest)).toMatchObject({ from: A, userName: '周启明', headimg })
  },
)

test('only the sender recalls, for two minutes; deleting touches nobody else', async () => {
  const { world, ask, send, history } = setUp()
  const [first, second] = [await send(A, OUTSIDER, 0), await send(A, OUTSIDER, 0)]
  const recall = ({ messageId }: typeof first, by: string, conversationId: string) =>
    ask(messengerCalls, 'recall', { conversationId, messageId }, by)
  await expect(recall(first, OUTSIDER, A)).rejects.toThrow('只能撤回自己发送的消息')
  await recall(first, A, OUTSIDER)
  expect(await ask(messengerCalls, 'conversations', {}, OUTSIDER)).toMatchObject([{ userId: A, count: 1 }])
  world.clock.advance(121_000)
  await expect(recall(second, A, OUTSIDER)).rejects.toThrow('消息已超过2分钟，无法撤回')
  await ask(messengerCalls, 'remove', { conversationId: A }, OUTSIDER)
  expect([(await history(OUTSIDER, A)).length, (await history(A, OUTSIDER)).length]).toEqual([0, 1])
})

test('a chat room reaches those in it once, makes no conversation, and calls back who lost it', async () => {
  const { world, ask, send, listen } = setUp()
  const room = { chatroomId: '9001' }
  for (const userId of [A, OUTSIDER]) await ask(messengerCalls, 'joinRoom', room, userId)
  const frames = listen(OUTSIDER)
  await send(A, '9001', 2)
  expect(frames).toMatchObject([{ event: 'receiveMessage', payload: { text: '你好', ...room } }])
  expect(await ask(messengerCalls, 'conversations', {}, OUTSIDER)).toEqual([])
  dropFromRooms(world, OUTSIDER)
  tellLostRooms(world, OUTSIDER, true)
  expect(frames[1]).toEqual({ event: 'beKickedReason', payload: { ...room, aReason: 2 } })
  muteInRoom(world, '9001', A, 60_000)
  await expect(send(A, '9001', 2)).rejects.toMatchObject({ resultCode: '215' })
  await ask(messengerCalls, 'leaveRoom', room, A)
  await expect(send(A, '9001', 2)).rejects.toMatchObject({ resultCode: '602' })
})

describe('a red envelope of ¥10 in three shares', () => {
  const order = async () => {
    const demo = setUp()
    const { orderNo } = (await demo.ask(
      payCalls,
      'redEnvelope',
      { groupId: GROUP, amount: 1000, num: 3, frpCode: 'WEIXIN_APP' },
      A,
    ))!
    const relationCode = orderNo
    return {
      ...demo,
      payOrder: payOrderOf(demo.world, one => one.orderNo === orderNo)!,
      claim: async (userId: string) =>
        (await demo.ask(redEnvelopeCalls, 'group_pay_callIncome', { relationCode }, userId))?.amount,
      booked: (type: string) =>
        ledger(demo.world)
          .filter(bill => bill.relationCode === relationCode && bill.type === type)
          .reduce((sum, { amount }) => sum + amount, 0),
    }
  }

  test('adds up to the fen, one share a member', async () => {
    const { world, payOrder, claim, booked } = await order()
    settlePayOrder(payOrder, world)
    await expect(claim(OUTSIDER)).rejects.toThrow('你已不是该群成员')
    for (const userId of [B, '3001', '3002']) expect(await claim(userId)).toBeGreaterThan(0)
    await expect(claim(B)).rejects.toThrow('你已经领取过该红包')
    expect([await claim('3003'), booked('type_income'), booked('type_pay')]).toEqual([undefined, 1000, 1000])
  })

  test("names the way of paying in the sender's bill", async () => {
    const { payOrder, world } = await order()
    settlePayOrder(payOrder, world)
    expect(ledger(world).at(-1)).toMatchObject({ relationCode: payOrder.orderNo, payMode: 'WEIXIN_GZH' })
  })

  test('gives the rest back after a day', async () => {
    const { world, payOrder, claim, booked } = await order()
    settlePayOrder(payOrder, world)
    const won = await claim(B)
    world.clock.advance(ENVELOPE_LIFE + 1)
    expect(booked('type_refund')).toBe(1000 - won!)
    await expect(claim('3001')).rejects.toThrow('红包已过期')
  })

  test('is not posted when the payment fails', async () => {
    const { payOrder, listen, claim } = await order()
    const frames = listen(B)
    failPayOrder(payOrder, '已取消')
    await expect(claim(B)).rejects.toThrow('红包不存在')
    expect(frames).toEqual([])
  })
})

test("the senders of the demo's red envelopes pay only what was claimed", () => {
  const { world } = demoWorld()
  const envelopes = [...redEnvelopes(world).values()]
  world.clock.advance(ENVELOPE_LIFE)
  for (const { relationCode, claims } of envelopes) {
    const bills = ledger(world).filter(bill => bill.relationCode === relationCode)
    const paid = sum(bills.map(({ type, amount }) => (type === 'type_pay' ? amount : -amount)))
    expect(paid).toBe(sum([...claims.values()].map(({ amount }) => amount)))
  }
})
