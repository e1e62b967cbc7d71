import { d } from '../../core/state'
import { BarrageLanes, nextBarrageId } from './BarrageLanes'
import { appendEntry, type ChatRow, olderPage, TheDateConversion } from './chatList'
import { parseCommand } from './commands'
import { merchanChange } from './merchanChange'
import { linkIn, outgoingText, receivedMessage } from './messages'
import { PoorNetwork } from './PoorNetwork'
import { passwordRefusal } from './passwordRule'
import { nextPhase, type PushEvent, type PushPhase, pushFacts } from './pushState'
import { firstValues } from './roomTitles'
import { decideSwipe, inRoom, neighbour } from './swipe'
import { clockText, hasTimeLeft, remainingTimeBroadcastRoom } from './timeTexts'

test.each([
  ['<b>有 货</b>\n吗', { text: '有货吗' }],
  [' \n', { refusal: '请输入您需要发送的内容' }],
  ['😀'.repeat(60), { text: '😀'.repeat(60) }],
  ['好'.repeat(61), { refusal: '最多输入60字' }],
  ['[null]', { text: '*' }],
])('the typed text %j', (typed, outgoing) => expect(outgoingText(typed)).toEqual(outgoing))

test('a received message is dropped when it is for another room, unreadable, or of a local kind', () => {
  const message = { chatroomId: '1', type: 'text', text: '你好' }
  expect(receivedMessage(JSON.stringify(message), '1')).toMatchObject(message)
  expect(receivedMessage({ ...message, chatroomId: 1 }, '1')).toMatchObject({ text: '你好' })
  expect(receivedMessage({ ...message, userName: { not: 'a text' } }, '1')?.userName).toBe('')
  const dropped = [
    '{',
    { ...message, chatroomId: '2' },
    ...['redPer', 'warning', 'joinUser'].map(type => ({ ...message, type })),
  ]
  expect(dropped.map(one => receivedMessage(one, '1'))).toEqual(dropped.map(() => null))
})

test('a link is found without the words around it', () => {
  expect(['看这里 https://a.example.com/x 很好', 'http不是链接'].map(linkIn)).toEqual([
    'https://a.example.com/x',
    null,
  ])
})

test.each([
  ['{"typeCode":"gift","groupId":"1"}', true],
  ['{"type":"join","text":"来了"}', true],
  ['{"typeCode":"gift","groupId":"2"}', false],
  ['{"typeCode":"other","groupId":"1"}', false],
  ['no JSON', false],
])('the command %s', (text, isTaken) => expect(parseCommand(text, '1') !== null).toBe(isTaken))

test('the chat list keeps 50 rows and each id once, and older pages come in the order of time', () => {
  const history = Array.from({ length: 60 }, (_, n) => ({
    ext: { type: 'text', text: `${n}`, messageId: `m${n}` },
  }))
  const rows = [...history, history[59], { text: '(null)' }].reduce<readonly ChatRow[]>(appendEntry, [])
  expect([rows.length, rows[0].message.text]).toEqual([50, '10'])
  expect(olderPage(history, 50)).toEqual(history.slice(0, 10))
  expect(olderPage(history, 60)).toEqual([])
  expect(TheDateConversion('2020年5月3日 9:05')).toBe(new Date(2020, 4, 3, 9, 5).getTime())
})

test('comments wait for a free lane, and a repeated one flies empty', () => {
  const lanes = new BarrageLanes(2)
  for (const id of [1, 2, 3]) lanes.add({ id, title: '一二三四五六七八九十' })
  expect([0, 500, 5700, 5720].map(now => lanes.tick(now))).toEqual([true, true, false, true])
  expect(lanes.flying.map(one => [one.indexOfLine, one.title.length])).toEqual([
    [0, 10],
    [1, 0],
    [0, 0],
  ])
  expect(nextBarrageId(100_000)).toBe(0)
})

test('a swipe needs more than a fifth of the page and a second room, and follows a turned room', () => {
  expect(decideSwipe({ dx: 0, dy: -160 }, 800, 2).step).toBe(0)
  expect(decideSwipe({ dx: 60, dy: 161 }, 800, 2)).toEqual({ step: -1, barrage: false })
  expect(decideSwipe({ dx: -60, dy: -400 }, 800, 1)).toEqual({ step: 0, barrage: true })
  expect(decideSwipe(inRoom({ dx: 200, dy: 0 }, true), 375, 2).step).toBe(1)
  expect([neighbour(0, -1, 3), neighbour(2, 1, 3)]).toEqual([2, 0])
})

test('warnings of a poor network come ever more rarely, and then start over', () => {
  const minutes: number[] = []
  const warn = jest.fn()
  let pending: (() => void) | undefined
  const network = new PoorNetwork(warn, (wait, work) => {
    minutes.push(wait / 60_000)
    pending = work
  })
  network.report(true)
  network.report(true)
  for (let round = 0; round < 4; round++) {
    network.report(false)
    network.report(false)
    pending?.()
  }
  network.report(false)
  expect(minutes).toEqual([5, 10, 15, 20])
  expect(warn.mock.calls.flat()).toEqual([true, false, false, false, false, true])
})

test.each<[PushEvent[], boolean]>([
  [['start', 'started'], true],
  [['start', 'started', 'pause'], false],
  [['start', 'started', 'pause', 'started'], false],
  [['start', 'stop', 'started'], false],
  [['start', 'fail'], false],
  [['start', 'fail', 'started'], true],
])('after %j a reconnect restarts the push: %s', (events, restarts) =>
  expect(pushFacts(events.reduce<PushPhase>(nextPhase, 'idle')).restarts).toBe(restarts),
)

test.each([
  ['merchant', 90, 0, '1.50小时'],
  ['merchant', 90, undefined, '1.50小时'],
  ['365', 90, 31, '59分钟'],
  ['merchant', 60, 61, '0分钟'],
  ['merchant', -1, 5, ''],
  ['365store', 90, 0, ''],
])('a %s with %i minutes, %s used, reads %j', (merchantType, timePack, liveDuration, text) => {
  d.user = { merchantType } as never
  expect(remainingTimeBroadcastRoom({ timePack, liveDuration })).toBe(text)
  expect(hasTimeLeft({ timePack, liveDuration })).toBe(text !== '0分钟')
})

test('texts and first values', () => {
  expect(clockText(125 * 60 + 1)).toBe('02:05:01')
  expect(merchanChange({ fileJson: '{' })).toMatchObject({ productHeading: null, minPrice: 0 })
  const onshelf = { onshelfSkus: [{ price: 990 }] } as never
  expect([{ minPrice: 880 }, { minPrice: 880, onshelf }].map(one => merchanChange(one)?.minPrice)).toEqual([
    880, 990,
  ])
  expect(['000', '12', '1a3'].map(passwordRefusal)).toEqual([
    null,
    '密码必须大于等于三位数，小于等于六位数',
    '密码只能由3～6位纯数字构成',
  ])
  const room = { description: '未设置', bgUrl: 'old', auditUrl: 'new', bgStatus: 2 }
  expect(firstValues(room, { name: '青禾' })).toEqual({
    title: '青禾',
    titleSource: '企业',
    cover: 'new',
    coverSource: '历史',
  })
  const name = '广州暖阳母婴用品有限公司'
  expect(firstValues({ title: name }, { name, shortName: '暖阳母婴' }).title).toBe('暖阳母婴')
  expect(firstValues({}, { name }).title).toBe('广州暖阳母婴用品有限')
})
