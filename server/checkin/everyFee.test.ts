import { enterpriseCalls } from '../../app/core/calls/enterprise'
import { merchantEditCalls } from '../../app/core/calls/merchantEdit'
import { type PayKind, payCalls } from '../../app/core/calls/payCalls'
import { DAY, MINUTE } from '../../app/core/utils/dates'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { demoWorld } from '../core/testing'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { payOrderOf, settlePayOrder } from '../gateway/payOrders'
import { goOnAir } from '../live/broadcasts'
import { findRoom, roomOfEnterprise } from '../live/rooms'
import { messagesOf } from '../messages/store'
import { waitingRewardSum } from '../promoters/rewards'
import { codeFor } from '../promoters/store'
import { CONFIRMED_AGENT, SECOND_LEVEL, STAR } from '../promoters/table'
import { billsOf } from '../wallet/sums'
import { dueStep, openOrderOf } from './feeOrders'
import { boughtServices, PAST_DUE } from './membership'

/** The owners of enterprises of each kind; the first has none yet. */
const [NEWCOMER, SHOP, EXPIRED, CHAIN, BRANCH, OFFICE] = ['1001', '2008', '2022', '2004', '2005', '2014']
const IN_FORCE = 1

const form = (merchantType: string) => ({
  merchantType,
  name: '晓岚花店',
  phone: '13800000001',
  lat: 30.2,
  lng: 120.1,
  addr: '文三路1号',
  tagList: [merchantType === 'official' ? 'museum' : 'fruit'],
})
const LIVE_HOURS = { services: [{ code: 'merchant.live.time' }] }
const NEW = 'merchantCheckInApply merchantCheckIn'

const market = () => {
  const demo = demoWorld()
  const { world, ask } = demo
  const pay = async (kind: PayKind, userId: string, params: object) => {
    const submitted = await ask(payCalls, kind, { frpCode: 'WEIXIN_APP', ...params }, userId)
    const order = payOrderOf(world, one => one.orderNo === submitted!.orderNo)
    if (order?.state === 'open') settlePayOrder(order, world)
    const due = openOrderOf(world, userId)
    if (due?.way === 'stepOnlineMore') await pay('merchantStep', userId, { stepCode: dueStep(due)!.code })
  }
  /** The sum of somebody's new bills about fees. */
  const booked = (userId: string, type: 'type_pay' | 'type_income', since: number) =>
    billsOf(world, userId)
      .filter(bill => bill.type === type && bill.tradingTime >= since)
      .reduce((sum, { amount }) => sum + amount, 0)
  return { ...demo, pay, booked, own: (userId: string) => enterpriseOwnedBy(world, userId)! }
}

/** Title, kind, payer, order, what is paid, the part of it that is the annual fee, the years bought, the news. */
type Row = [string, PayKind, string, object, paid: number, annual: number, years: number, news: string]

const rows: Row[] = [
  ['a check-in', 'checkin', NEWCOMER, { ...form('merchant'), ...LIVE_HOURS }, 322_000, 298_000, 1, NEW],
  [
    'a check-in in parts',
    ...(['checkin', NEWCOMER, { ...form('channel'), stepType: 'stepOnlineMore' }] as const),
    ...([980_000, 980_000, 1, NEW] as const),
  ],
  [
    'a check-in by transfer',
    ...(['checkin', NEWCOMER, { ...form('merchant'), stepType: 'stepOfflineOnce' }] as const),
    ...([298_000, 298_000, 1, 'merchantPay merchantCheckIn'] as const),
  ],
  [
    'a smart card, free with a ticket',
    ...(['checkin', NEWCOMER, { ...form('365'), clerkName: '晓岚', ticketCode: 'TL500' }] as const),
    ...([0, 0, 1, 'merchantCheckInAgree'] as const),
  ],
  ['an office', 'checkin', NEWCOMER, form('official'), 0, 0, 1, NEW],
  ['a renewal', 'renew', SHOP, { ticketCode: 'TL500' }, 248_000, 248_000, 1, 'merchantPayRenew'],
  [
    'a late renewal with a deposit',
    ...(['renew', EXPIRED, { stepType: 'stepDeposit' }, 298_000, 298_000, 1, 'merchantPayRenew'] as const),
  ],
  [
    'a renewal as a higher type',
    ...(['renew', SHOP, { merchantType: 'channel' }, 980_000, 980_000, 1, 'merchantPayUpgrade'] as const),
  ],
  ['a chain', 'renew', CHAIN, {}, 2_980_000, 2_980_000, 1, 'merchantPayRenew'],
  ['a branch', 'renew', BRANCH, {}, 298_000, 298_000, 1, 'merchantPayRenew'],
  ['the renewal of an office', 'renew', OFFICE, {}, 0, 0, 1, 'merchantPayRenew'],
  [
    'an upgrade within the period',
    ...(['upgrade', SHOP, { merchantType: 'channel' }, 682_000, 682_000, 0, 'merchantPayUpgrade'] as const),
  ],
  [
    'an upgrade after the period',
    ...([
      'upgrade',
      EXPIRED,
      { merchantType: 'channel' },
      980_000,
      980_000,
      1,
      'merchantPayUpgrade',
    ] as const),
  ],
  ['services alone', 'service', SHOP, LIVE_HOURS, 24_000, 0, 0, ''],
  ['a smart card beside the type', 'merchantTypeBuy', SHOP, {}, 36_500, 0, 0, ''],
]

test.each(rows)('%s is paid, works, and ends', async (_, kind, userId, params, paid, annual, years, news) => {
  const { world, ask, pay, booked, own } = market()
  const since = world.now()
  const formerEnd = kind === 'checkin' ? since : Math.max(since, own(userId).checkInET!)
  await pay(kind, userId, { promoterCode: codeFor(SECOND_LEVEL), ...params })
  world.clock.advance(5 * 60_000)
  if (news.endsWith('merchantCheckIn'))
    await ask(merchantEditCalls, 'bizMerchantEditData', { items: 'docs', docs: ['/a.png'] }, userId)
  world.clock.advance(DAY)

  expect(openOrderOf(world, userId)).toBeUndefined()
  expect(own(userId).status).toBe(IN_FORCE)
  expect(Math.round((own(userId).checkInET! - formerEnd) / DAY)).toBe(years * 365)
  expect(booked(userId, 'type_pay', since)).toBe(paid)
  const earned = [SECOND_LEVEL, CONFIRMED_AGENT, STAR].map(id => booked(id, 'type_income', since))
  expect(earned).toEqual([annual * 0.2, annual * 0.05, annual * 0.02])

  world.clock.advance(own(userId).checkInET! - world.now() + DAY)
  expect(own(userId).status).toBe(PAST_DUE)
  const read = messagesOf(world, userId, 'system').filter(
    one => one.createdTime >= since && one.msgType === 'msg.type.checkin',
  )
  const kinds = read.map(one => one.type).reverse()
  expect(kinds).toEqual([...news.split(' ').filter(Boolean), 'merchantTips', 'merchantTips'])
})

test('an upgrade in the last week of a year buys the next one too', async () => {
  const { world, pay, own } = market()
  const end = own(SHOP).checkInET!
  world.clock.advance(end - DAY - world.now())
  await pay('upgrade', SHOP, { merchantType: 'channel' })
  expect(own(SHOP)).toMatchObject({ merchantType: 'channel', checkInET: end + 365 * DAY })
})

test('the ticket of a chain founds a branch of it', async () => {
  const { world, control, ask, pay, own } = market()
  const withTicket = { ticketCode: control('ticket', { userId: CHAIN, amount: 50_000 }) }
  const branches = () => ask(mainMineApi, 'getMainStoreSas', { merchantCode: own(CHAIN).code }, CHAIN)
  const { brancheCount, newBrancheCount } = await branches()
  await expect(pay('checkin', NEWCOMER, { ...form('channel'), ...withTicket })).rejects.toThrow('企业')
  await pay('checkin', NEWCOMER, { ...form('merchant'), ...withTicket })
  expect(own(NEWCOMER)).toMatchObject({ merchantType: 'branchStore', mainStoreCode: own(CHAIN).code })
  expect(await branches()).toMatchObject({
    brancheCount: brancheCount + 1,
    newBrancheCount: newBrancheCount + 1,
  })
  expect(messagesOf(world, CHAIN, 'system')[0].content).toContain(own(NEWCOMER).name)
})

test('a new introduction during the check-in is no verdict on the enterprise', async () => {
  const { world, ask, pay, own } = market()
  await pay('checkin', NEWCOMER, form('merchant'))
  await ask(merchantEditCalls, 'bizMerchantEditData', { items: 'intro', intro: '新的介绍' }, NEWCOMER)
  world.clock.advance(MINUTE)
  expect([own(NEWCOMER).intro, own(NEWCOMER).status]).toEqual(['新的介绍', 2])
  expect(messagesOf(world, NEWCOMER, 'system')[0].type).toBe('merchantChangeAuditAgree')
})

test('papers that come after the paid year pass, and the enterprise has to renew', async () => {
  const { world, ask, pay, own } = market()
  await pay('checkin', NEWCOMER, form('merchant'))
  world.clock.advance(366 * DAY)
  const news = messagesOf(world, NEWCOMER, 'system').filter(one => one.type === 'merchantTips')
  expect([own(NEWCOMER).status, news.length]).toEqual([2, 2])
  await ask(merchantEditCalls, 'bizMerchantEditData', { items: 'docs', docs: ['/a.png'] }, NEWCOMER)
  world.clock.advance(MINUTE)
  expect(own(NEWCOMER).status).toBe(PAST_DUE)
  await pay('renew', NEWCOMER, {})
  expect(own(NEWCOMER).status).toBe(IN_FORCE)
})

test('a free check-in leaves the rewards of its promoter waiting, a paid one brings them', async () => {
  const { world, pay } = market()
  const order = { promoterCode: '888888', clerkName: '晓岚' }
  await pay('checkin', NEWCOMER, { ...form('365'), ...order, ticketCode: 'TL500' })
  expect(waitingRewardSum(world, STAR)).toBeGreaterThan(0)
  await pay('checkin', '1004', { ...form('365'), ...order })
  expect(waitingRewardSum(world, STAR)).toBe(0)
})

test('nobody earns on his own fee, neither with his own code nor with that of somebody below him', async () => {
  const { world, pay, booked } = market()
  const since = world.now()
  await expect(pay('checkin', STAR, { ...form('merchant'), promoterCode: '888888' })).rejects.toThrow(
    '自己的邀请码',
  )
  await pay('checkin', STAR, { ...form('merchant'), promoterCode: codeFor(CONFIRMED_AGENT) })
  expect([CONFIRMED_AGENT, STAR].map(id => booked(id, 'type_income', since))).toEqual([59_600, 0])
})

test.each([
  ['an upgrade to a brand shop', 'upgrade', '2018', { merchantType: 'channel' }, -1],
  ['a check-in as a brand shop', 'checkin', NEWCOMER, form('channel'), -1],
  ['a check-in as a shop', 'checkin', NEWCOMER, form('merchant'), 60],
] as const)('%s brings its live time', async (_, kind, userId, params, minutes) => {
  const { pay, world, own } = market()
  await pay(kind, userId, params)
  expect(roomOfEnterprise(world, own(userId).code).timePack).toBe(minutes)
})

test('bought hours count down on air, once the free minutes are used', async () => {
  const { pay, world } = market()
  await pay('service', '2018', LIVE_HOURS)
  const hours = () => boughtServices(world, 'M1018').map(one => [one.timeSum, one.timeUsed, one.timeRest])
  const room = findRoom(world, '9008')
  goOnAir(world, room)
  world.clock.advance((90 - room.liveDuration) * MINUTE)
  expect(hours()).toEqual([[100, 0, 100]])
  world.clock.advance(150 * MINUTE)
  expect(hours()).toEqual([[100, 2.5, 97.5]])
})

test('public traffic that was bought unlocks the goods of a small shop', async () => {
  const { pay, ask } = market()
  const mayShow = async () =>
    (await ask(enterpriseCalls, 'merchantInfoAuditEvent', {}, '2011'))!.products!.some(
      ({ code }) => code === 'merchant.order.show.original',
    )
  expect(await mayShow()).toBe(false)
  await pay('service', '2011', { services: [{ code: 'merchant.public.flow' }] })
  expect(await mayShow()).toBe(true)
})
