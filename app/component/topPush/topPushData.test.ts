import { listen } from '../../core/events'
import { d } from '../../core/state'
import { formatDate } from '../../core/utils/dates'
import { Banners } from './Banners'
import { messageLine } from './bannerTexts'
import { bannerOf } from './commands'
import { newConversations } from './conversations'
import { dealSlide } from './dealSlide'
import { type BannerItem, type BannerQueue, dealRoute, dynamicDealData } from './topPushData'

const order = { mqType: 'order_merchant', orderCode: 'A', role: 'store' }

test.each<[BannerItem, Record<string, number[]>]>([
  [{ mqType: 'im_single', userId: '7' }, { im_single7: [1, 2] }],
  [order, { order_merchantA: [2] }],
  [{ ...order, role: undefined }, {}],
  [{ mqType: 'share_merchant', clerkId: '3' }, { share_merchant3: [1] }],
  [{ mqType: 'view_product' }, {}],
  [{ mqType: 'clerkApply', _patch: 'p' }, { clerkApplyp: [2] }],
  [{ mqType: 'newProduct', code: 'P' }, { newProductP: [2] }],
  [{ mqType: 'newProductAgent', role: 'agent' }, { newProductAgentagent: [2] }],
  [{ mqType: 'bgAudit', type: 'logo' }, { bgAuditlogo: [2] }],
  [{ mqType: 'live' }, { live: [2] }],
  [{}, {}],
])('%j, queued twice, leaves %j', (item, expected) => {
  const queue = [1, 2].reduce<BannerQueue>((all, turn) => dynamicDealData(all, { ...item, turn }), new Map())
  expect(Object.fromEntries([...queue].map(([key, items]) => [key, items.map(one => one.turn)]))).toEqual(
    expected,
  )
})

const NAME = '一二三四五六七八九十冬腊'

test.each([
  ['pay', 'store', 2, '您有新的订单请求，请及时受理', '订单[一二三四五六七八九..]等待处理'],
  ['pay', 'customer', 2, '您的订单已生成', '订单[一二三四五六七八九..]已生成'],
  ['submit_tracking_num', 'customer', 2, '您购买的商品已成功发货！', '[一二三四五六七八九..]已发货'],
  ['submit_tracking_num', 'store', 2, '您购买的商品已成功发货！', '[一二三四五六七八九..]成功发货'],
  ['finish', 'store', 3, '您的订单已完成', '[一二三四五六七八九..]订单已完成'],
  ['cancel', 'customer', 0, '您有新的订单状态', undefined],
  ['sign', 'store', 2, '您有新的订单状态', undefined],
])('the command %s for the %s', (mqType, role, status, title, content) => {
  const item = bannerOf(
    JSON.stringify({ banner: { mqType, role, status, productName: NAME, statusName: '状态' } }),
  )
  expect([item?.mqType, item?.title, item?.content]).toEqual([
    role === 'store' ? 'order_merchant' : 'order_customer',
    title,
    content,
  ])
})

test('a card application keeps its kind; other commands and junk are no banners', () => {
  const banner = { mqType: 'clerkApply', type: 'clerkApply', bgUrl: 'a.png', name: { not: 'a text' } }
  const item = bannerOf(JSON.stringify({ banner }))
  expect(item).toMatchObject({ mqType: 'clerkApply', title: '您有新的名片申请！', headimg: 'a.png' })
  expect(item?.name).toBeUndefined()
  expect(['{"mqType":"gift"}', '{', 'null', '{"banner":[]}'].map(bannerOf)).toEqual([null, null, null, null])
})

describe('a tapped banner', () => {
  const asked = (item: BannerItem, user: object | null = { id: '1' }) => {
    Object.assign(d, { user, scenes: [{ routeName: 'MerchantOrderDetail' }] })
    const heard: unknown[] = []
    const stops = [
      listen('NavView', ({ func, name, options }) => heard.push(func, name, options)),
      listen('showAlertInputPopups', ({ title, code }) => heard.push(title, code)),
    ]
    dealRoute(item)
    for (const stop of stops) stop()
    return heard
  }

  test.each<[BannerItem, unknown[]]>([
    [order, ['replace', 'MerchantOrderDetail', { orderCode: 'A' }]],
    [
      { mqType: 'newEvent', code: 'E', typeCode: 'estate' },
      ['navigate', 'RealEstateGoodDetail', { eventCode: 'E', typeCode: 'estate' }],
    ],
    [{ mqType: 'newEvent', code: 'E' }, []],
    [
      { mqType: 'view_clerk', userId: '2', merchantCode: 'M', clerkId: '3' },
      ['navigate', 'Statistics', { clerkId: '3' }],
    ],
    [{ mqType: 'productAgentAccepted' }, []],
    [{ mqType: 'live', merchantCode: 'M', isPrivate: 1 }, ['房间密码', 'M']],
    [{ mqType: 'merchantCheckIn' }, []],
    [{ mqType: 'constructor' }, []],
  ])('%j asks for %j', (item, expected) => expect(asked(item)).toEqual(expected))

  test('opens nothing for a guest', () => expect(asked(order, null)).toEqual([]))
})

test('a conversation is announced once for each new message', () => {
  const kinds = (...list: BannerItem[]) => newConversations(list).map(one => one.mqType)
  const [person, group] = [
    { userId: 'a', type: 0, timestamp: 5 },
    { userId: 'b', timestamp: 5 },
  ]
  expect(kinds(group)).toEqual([])
  expect(kinds(person, group)).toEqual(['im_single', 'im_group'])
  expect(kinds(person, { ...group, timestamp: 6 })).toEqual(['im_group'])
})

test('a message is not announced over its own chat, opened while the banner waited', () => {
  jest.useFakeTimers()
  Object.assign(d, { user: { id: '1' }, scenes: [] })
  const banners = new Banners()
  banners.View = (() => null) as never
  banners.addMessages([{ userId: 'open', type: 0, timestamp: 5 }])
  banners.addMessages([{ userId: 'other', type: 0, timestamp: 5 }])
  d.sessionId = 'open'
  banners.startTimer(1000)
  jest.advanceTimersByTime(1000)
  banners.stopTimer()
  jest.useRealTimers()
  expect(banners.state.showing?.typeKey).toBe('im_singleother')
})

test.each([
  [{ type: 'text', text: '你好' }, '你好', '你好'],
  [{ type: 'text', text: '看 http://a' }, '您有新的[链接消息]', '您有新的[链接消息]'],
  [{ type: 'shareLive' }, '您有新的[直播消息]', '您有新的[分享直播消息]'],
  [{ type: 'text', text: {} }, '您有一条新的消息', '您有一条新的消息'],
  [null, '您有一条新的消息', '您有一条新的消息'],
])('the message %j reads %s', (envelope, banner, row) => {
  const json = JSON.stringify(envelope)
  expect([messageLine(json, 'banner'), messageLine(json, 'row')]).toEqual([banner, row])
})

test.each([
  [new Date(2026, 2, 11, 0, 5).getTime(), '今天 0:05'],
  [String(new Date(2026, 2, 13, 9, 5).getTime()), '后天 9:05'],
  [new Date(2026, 2, 9, 14, 30).getTime(), '03月9日 14:30'],
  ['soon', ''],
])('the time %s reads %s', (time, text) =>
  expect(formatDate(time, new Date(2026, 2, 11, 12).getTime())).toBe(text),
)

test.each([
  [3, 0.1, 'tap'],
  [40, 0.5, 'flyOff'],
  [100, 0.2, 'return'],
  [-160, 0.2, 'flyOff'],
])('a release at %d with speed %d is a %s', (offset, speed, meaning) =>
  expect(dealSlide(offset, speed)).toBe(meaning),
)
