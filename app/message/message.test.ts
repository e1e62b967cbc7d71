import { packParamsByFriend } from '../core/share/packParamsByFriend'
import { packParamsByPyQ } from '../core/share/packParamsByPyQ'
import { d } from '../core/state'
import { HOUR } from '../core/utils/dates'
import { pillsOf } from './bubbles/ChatGoodsBubble'
import { subjectOf } from './chat/subjectOf'
import { forwardedCopy } from './forward/forwardedCopy'
import { calculateHeightMessageBody, forwardingContent } from './messageKinds'
import { isRunning, summaryLine } from './redEnvelope/claimSummary'
import { previewOf } from './sessions/sessionFacts'
import { shareMessageBody } from './shareMessage'
import { formatDate } from './timeLabels'

const at = (day: number) => new Date(2026, 5, day, 9, 5).getTime()

test.each([
  [at(10), '9:05'],
  [String(at(9) / 1000), '昨天 9:05'],
  [at(12), '后天 9:05'],
  [at(13), '06月13日'],
])('%s is labelled %s', (time, label) => expect(formatDate(time, at(10))).toBe(label))

test.each([
  [{ type: 1, count: 12 }, '[12条未读]50%'],
  [{ type: 0, count: 1, from: '1002' }, '[1条未读]我: 50%'],
  [{ type: 1, count: 0 }, '阿木: 50%'],
  [{ type: 2, count: 0 }, '50%'],
])('the preview of %j', ({ from, ...session }: { type: number; count: number; from?: string }, preview) => {
  d.user = { id: '1002' } as typeof d.user
  const ext = { type: 'text', text: '50\u2211\u220f', userName: '阿木', from }
  expect(previewOf({ userId: 'g', ext, ...session })).toBe(preview)
})

test.each([
  [
    { type: 'Card', text: '{"name":"阿木","headimg":"a.png"}' },
    { title: '阿木的名片，请惠存！', image: 'a.png' },
  ],
  [
    { type: 'goods', text: { title: '桃', fileJson: '{"illustration":["p.png"]}' } },
    { title: '桃', image: 'p.png' },
  ],
  [{ type: 'shareGoods', text: '{' }, null],
  [{ type: 'constructor' }, null],
])('the forward preview of %j', (envelope, preview) => expect(forwardingContent(envelope)).toEqual(preview))

test('a text of 26 characters measures three lines', () => {
  expect(calculateHeightMessageBody({ ext: { type: 'text', text: 'x'.repeat(26) } })).toBe(60)
})

test('a copy for one person keeps nothing of its group or its original', () => {
  const copy = forwardedCopy(
    { type: 'text', text: 'hi', messageId: '1', groupId: 'g', groupIds: ['g'] },
    { userId: 'b' },
  )
  expect([copy.text, copy.messageId, copy.groupId, copy.groupIds]).toEqual([
    'hi',
    undefined,
    undefined,
    undefined,
  ])
})

test('a shared project without anything on sale has the mark for no deposit, and no freight template', () => {
  const share = shareMessageBody({
    type: 'estateProject',
    data: { product: { id: 1, orderLogisticsTemple: {} } },
  })
  expect([share.shareType, share.depositPrice, share.product]).toEqual(['shareGoods', 999_999, { id: 1 }])
})

const shop = { code: 'M1', name: '青禾鲜果', headimg: 'm.png' }

test.each([
  ['shopProduct', 'E1', { code: 'E1', title: '脐橙', minPrice: 2000, typeCodeName: '原价', merchant: shop }],
  ['estateProject', 'E2', { code: 'E2', title: '云庭', onshelf: { onshelfSkus: [{ price: 50_000 }] } }],
  ['dynamic', '', { id: '3', title: '上新', merchantCode: 'M1', merchant: shop }],
])('a shared %s stays the same when a member shares it into the next chat', (type, eventCode, data) => {
  const first = shareMessageBody({ type, eventCode, data })
  expect(shareMessageBody({ type, eventCode, ...subjectOf(first) })).toEqual(first)
})

test("a host's room leads to it when a member shares it on from a chat", () => {
  const room = { roomId: 'R1', merchantCode: 'M1', channelCode: 'M1', merchantUserId: '2' }
  const message = shareMessageBody({ type: 'pushLive', data: shop, extraData: room })
  const props = { type: 'pushLive', ...subjectOf(message) } as const
  const link = packParamsByPyQ({ props, clerkCode: 'U2', wxMinId: '', shareQrigin: '', wxRouter: '' })
  const card = packParamsByFriend({ props, clerk_code: 'U2', wxMinId: '', path: '' })
  const place = { roomId: 'R1', merchantCode: 'M1', channelCode: 'M1' }
  expect([link, card]).toMatchObject([place, place])
})

test.each([
  [
    { product: { typeCode: 'logistics' }, addressType: 'merchant', typeCodeName: '原价' },
    ['到店商品', '原价商品'],
  ],
  [{ typeCodeName: '返利' }, []],
])('the pills of %j', (goods, pills) => expect(pillsOf(goods)).toEqual(pills))

test.each([
  [10, 75, true, '10个红包共10.00元，1分钟被抢光'],
  [10, 12_000, false, '10个红包，3小时被抢光'],
  [2, 45, false, '已领取2/10个'],
])('%d of ten shares gone after %d seconds', (numReceived, seconds, isSender, line) => {
  const summary = {
    amount: 1000,
    num: 10,
    numReceived,
    amountReceived: 0,
    createdTime: 1,
    modifiedTime: 1 + seconds * 1000,
  }
  expect(summaryLine(summary, isSender)).toBe(line)
})

test.each([
  [2, 23.9, true],
  [2, 24, false],
  [10, 1, false],
])('with %d of ten shares gone after %d hours an envelope still runs: %s', (numReceived, hours, runs) => {
  const summary = { amount: 1000, num: 10, numReceived, amountReceived: 0, createdTime: 1 }
  expect(isRunning(summary, 1 + hours * HOUR)).toBe(runs)
})
