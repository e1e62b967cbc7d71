import { messageCalls } from '../../app/core/calls/messages'
import { radarCalls } from '../../app/core/calls/radar'
import { noticeCalls } from '../../app/notice/calls'
import { feedbackCalls } from '../../app/notice/feedback/calls'
import { helpCalls } from '../../app/notice/help/calls'
import { demoWorld } from '../core/testing'
import { tellOfGift } from '../live/giftMessages'
import { people } from '../people/people'
import { buyerOf, changed, deals, storeOf } from '../trade/deals'
import { book } from '../wallet/ledger'
import { messagesOf } from './store'

const [BUYER, OWNER, DELEGATE] = ['1001', '1002', '1006']

test('a paid order reaches the owner and the holder of the order right, unless they have switched it off', async () => {
  const { world, ask } = demoWorld()
  const deal = [...deals(world).values()].find(({ order }) => order.storeCode === 'M1001')!
  const unread = async () => [
    (await ask(messageCalls, 'messageUnReadCountTips', {}, OWNER)).msgSystemUnread!,
    (await ask(messageCalls, 'messageUnReadCountTips', {}, DELEGATE)).msgPermissonUnread!,
  ]
  const [own, delegated] = await unread()
  changed(world, deal, 'pay', buyerOf(BUYER))
  expect(await unread()).toEqual([own + 1, delegated + 1])

  await ask(noticeCalls, 'messageTypeStatusSet', { type: 'msg.type.order', status: 0 }, OWNER)
  const [pushes, commands] = [jest.spyOn(world.line, 'push'), jest.spyOn(world.line, 'command')]
  changed(world, deal, 'pay', buyerOf(BUYER))
  expect(await unread()).toEqual([own + 1, delegated + 2])
  const silent = expect.objectContaining({
    extras: { type: 'pay', data: expect.objectContaining({ isSilent: true }) },
  })
  const recount = expect.objectContaining({ extras: { type: 'msgTips', data: null } })
  expect(pushes.mock.calls.filter(([userId]) => userId === OWNER)).toEqual([
    [OWNER, silent],
    [OWNER, recount],
  ])
  expect(commands.mock.calls.map(([userId]) => userId)).toEqual([DELEGATE])

  // What one of them has done leaves the counters of the other.
  pushes.mockClear()
  changed(world, deal, 'submit_tracking_num', storeOf('M1001'))
  for (const userId of [OWNER, DELEGATE]) expect(pushes).toHaveBeenCalledWith(userId, recount)
})

test("a gift tells its giver, and its host the day's sum", () => {
  const { world } = demoWorld()
  const [from, to] = [BUYER, OWNER].map(id => people(world).get(id)!.user)
  const newest = (userId: string) => JSON.parse(messagesOf(world, userId, 'system')[0].json!)
  const give = () => {
    const bill = {
      relationType: 'relation_type_gift',
      relationCode: 'G',
      amount: 660,
      summary: '打赏',
    } as const
    book(world, { ...bill, userId: OWNER, type: 'type_income' })
    tellOfGift(world, { from, to, merchantCode: 'M1001', price: 660, payMode: '微信支付' })
    return newest(OWNER)
  }
  const { sumToday, countToday } = give()
  expect(give()).toMatchObject({ sumToday: sumToday + 660, countToday: countToday + 1 })
  expect(newest(BUYER)).toMatchObject({ giftAmountYuan: '6.60', toUserNickname: '周启明' })
})

test('a visit of 30 seconds is one message; a look at own goods is none', async () => {
  const { world, ask } = demoWorld()
  const before = messagesOf(world, OWNER, 'visitor').length
  for (const visitor of [BUYER, OWNER])
    for (let ping = 0; ping < 7; ping++)
      await ask(
        radarCalls,
        'collect_pingGoodView',
        { eventCode: 'E10001', merchantCode: 'M1002', h5Once: 1 },
        visitor,
      )
  expect([before, messagesOf(world, OWNER, 'visitor').length]).toEqual([25, 26])
})

test.each([
  ['an empty list', { ids: [] }, [59, 25]],
  ['all visitor messages', { type: 1 }, [59, 0]],
  ['everything else', {}, [0, 25]],
])('deleting %s', async (_, deletion, left) => {
  const { world, ask } = demoWorld()
  await ask(noticeCalls, 'messagesCenterDelete', deletion, OWNER)
  expect((['system', 'visitor'] as const).map(box => messagesOf(world, OWNER, box).length)).toEqual(left)
  expect(messagesOf(world, BUYER, 'system')).not.toEqual([])
})

test("nobody reads or deletes another's message", async () => {
  const { world, ask } = demoWorld()
  const [{ id }] = messagesOf(world, OWNER, 'system')
  await ask(noticeCalls, 'messageRead', { id }, BUYER)
  await ask(noticeCalls, 'messagesCenterDelete', { id }, BUYER)
  expect(messagesOf(world, OWNER, 'system')[0]).toMatchObject({ id, isRead: 0 })
})

test('a page is narrowed by category, role and dates', async () => {
  const { world, ask } = demoWorld()
  const types = async (query: object) =>
    (await ask(noticeCalls, 'messagePageFilter', { permission: 0, ...query }, OWNER))!.list.map(
      one => one.type,
    )
  const { createdTime, type } = messagesOf(world, OWNER, 'system')[9]
  expect(await types({ types: ['msg.type.gift'] })).toEqual(['giftReceive', 'giftPay'])
  expect(await types({ types: ['msg.type.gift'], roles: ['customer'] })).toEqual(['giftPay'])
  expect(await types({ startDT: createdTime, endDT: createdTime })).toEqual([type])
})

test('a verdict is given once, by whoever holds the session', async () => {
  const { ask } = demoWorld()
  const verdict = { questionId: '9001', operation: '2' }
  await ask(helpCalls, 'operationHandle', verdict, BUYER)
  await expect(ask(helpCalls, 'operationHandle', verdict, BUYER)).rejects.toThrow('不能重复选择')
  const detail = await ask(helpCalls, 'getQuestionDetail', { id: '9001', userId: BUYER }, OWNER)
  expect(detail.userOptions.status).toBe('0')
})

test('feedback is answered after 30 seconds, unless somebody was quicker', async () => {
  const { world, ask, control } = demoWorld()
  const own = async () => (await ask(feedbackCalls, 'feedbackPage', {}, OWNER))!.list
  for (const content of ['一', '二'])
    await ask(feedbackCalls, 'post_back_add', { content, feedTypeId: 1 }, OWNER)
  control('feedbackReply', { id: (await own())[0].id, text: '已修复', solved: true })
  world.clock.advance(30_000)
  expect(await own()).toMatchObject([
    { result: '1', replyContent: '已修复' },
    { result: '0', replyContent: expect.stringContaining('感谢') },
  ])
})
