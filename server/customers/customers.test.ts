import { enterpriseFactCalls } from '../../app/core/calls/enterpriseFacts'
import { radarCalls } from '../../app/core/calls/radar'
import { shareCalls } from '../../app/core/calls/share'
import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { DAY, format } from '../../app/core/utils/dates'
import { customerRadarCalls as radar } from '../../app/customerData/calls'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { teamManageCalls } from '../../app/team/calls'
import {
  companyCustomerCalls as company,
  personalTeamCalls as personal,
  teamUserCalls,
} from '../../app/team/customers/calls'
import { apply, decide, endRelation } from '../agency/lifecycle'
import { agentCodesOf, openAgenciesOf } from '../agency/store'
import { showCard } from '../cards/cards'
import { demoWorld } from '../core/testing'
import type { World } from '../core/world'
import { closeEnterprise } from '../enterprises/closing'
import { findEnterprise } from '../enterprises/enterprises'
import { deleteSource } from '../goods/sourceEndpoints'
import { sourcesFor } from '../goods/sourceQuery'
import { findSource } from '../goods/store'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { province } from '../places/areas'
import { chainOf, type Lead } from '../radar/leads'
import { partnerByCode } from '../team/partners'
import { lineOf } from '../trade/carts'
import { demoChoices } from '../trade/demoChoices'
import { openPayment, settlePayment } from '../trade/paying'
import { placeOrders } from '../trade/placing'
import { totalOf } from '../wallet/ledger'
import { billsOf } from '../wallet/sums'

const SHOP = 'M1001'
const [BUYER, OWNER, SHARED, LEADER, OTHER] = ['1001', '1002', '1005', '1006', '3001']
const at = { merchantCode: SHOP, storeCode: SHOP, limit: 100, pageLimit: 100 }
const about = (id: string) => ({ ...at, customerId: id, customerCode: `U${id}` })

const shop = () => {
  const { world, ask } = demoWorld()
  const order = (buyerId: string, goods: string, referrerId?: string, store = SHOP) => {
    const buyer = people(world).get(buyerId)!
    const line = lineOf(world, buyer, {
      ...demoChoices(world, store, goods)[0],
      refUserCode: referrerId && `U${referrerId}`,
    })
    const delivery = { address: '文三路1号', provinceCode: province('浙江').code }
    return placeOrders(world, buyer, { lines: [line], delivery, coupons: {} })[0]
  }
  const buy = (...wanted: Parameters<typeof order>) => {
    const placed = order(...wanted)
    settlePayment(world, openPayment(world, wanted[0], placed.code, { useBalance: false }), '微信支付')
    return placed
  }
  const overview = async (id = OWNER) => (await ask(mainMineApi, 'getOverview', at, id))!
  const clientOf = async (id: string) =>
    (await ask(personal, 'getRelatedCompanyCustomer', { ...at, userCode: `U${id}` }, id)).list.find(
      one => one.id === BUYER,
    )
  return { world, ask, order, buy, overview, clientOf }
}

test('lists of customers begin with the latest, by the day that they show', async () => {
  const { world, ask, buy, clientOf } = shop()
  const partner = { ...at, userCode: `U${SHARED}` }
  const recent = [
    await ask(company, 'getCustomers', at, OWNER),
    await ask(teamManageCalls, 'getClientsByPartner', partner, OWNER),
  ]
  const daysOf = ({ list }: { list: { createdTime?: number }[] }) => list.map(one => one.createdTime!)
  for (const list of [...recent, await ask(personal, 'getRelatedCompanyCustomer', partner, SHARED)]) {
    const days = daysOf(list)
    expect(days.length).toBeGreaterThan(2)
    expect(days).toEqual(days.toSorted((a, b) => b - a))
  }
  for (const list of recent) expect(daysOf(list).at(-1)).toBeGreaterThan(world.now() - 7 * DAY)
  // A partner sees since when somebody is his customer, whatever that one buys later.
  buy(BUYER, '中秋鲜果礼盒 2', SHARED)
  const { createdTime } = (await clientOf(SHARED))!
  world.clock.advance(DAY)
  buy(BUYER, '中秋鲜果礼盒 2', SHARED)
  expect((await clientOf(SHARED))!.createdTime).toBe(createdTime)
})

test('one sale shows the same sums everywhere, and a new binding leaves it with its partner', async () => {
  const { world, ask, buy, overview, clientOf } = shop()
  const before = await overview()
  buy(BUYER, '中秋鲜果礼盒 2', SHARED)
  expect(await overview()).toMatchObject({
    sum_customerCount: before.sum_customerCount + 1,
    todayIncome: before.todayIncome + 37000,
  })
  expect((await ask(company, 'getCustomers', at, OWNER)).list[0]).toMatchObject({
    nickname: '林晓岚',
    orderCount: 2,
    orderAmount: 39600,
    bandName: '陆小满',
  })
  const cards = (await ask(radar, 'getMerchantCustomerList', at, OWNER))!.list
  expect(cards).toHaveLength(before.sum_customerCount + 1)
  expect(cards.find(one => one.customerId === BUYER)).toMatchObject({ amount: 39600, merchant_income: 37000 })
  expect(
    (await ask(radar, 'getCustomerChartLine', about(BUYER), OWNER)).customerPayList!.at(-1)!.amount,
  ).toBe(39600)
  const bought = { orderCount: 2, orderAmount: 39600, isBind: 1 }
  expect(await clientOf(SHARED)).toMatchObject({ ...bought, brokerage: 1000 })
  const related = await ask(teamManageCalls, 'getClientsByPartner', { ...at, userCode: `U${SHARED}` }, SHARED)
  expect(related.list.find(({ code }) => code === `U${BUYER}`)).toMatchObject(bought)

  const bindings = async () =>
    (await ask(company, 'getPartnerByCustomer', about(BUYER), OWNER))!.list.map(
      one => one.nickname + one.isBind,
    )
  await ask(
    radarCalls,
    'collect_pingClerkView',
    { clerkId: partnerByCode(world, SHOP, `U${LEADER}`).id },
    BUYER,
  )
  expect(await bindings()).toEqual(['陆小满1', '程一诺0'])
  await ask(
    teamUserCalls,
    'user_upadte_share',
    { ...at, shareUserCode: `U${LEADER}`, targetUserCode: [`U${BUYER}`] },
    OWNER,
  )
  expect(await bindings()).toEqual(['程一诺1', '陆小满0'])
  buy(BUYER, '中秋鲜果礼盒 1')
  expect([(await clientOf(SHARED))!.brokerage, (await clientOf(LEADER))!.brokerage]).toEqual([1000, 1300])
})

test('a page that stays open is one visit, and a share is kept', async () => {
  const { world, ask, overview } = shop()
  const { eventCode } = demoChoices(world, SHOP, '水果月卡 1')[0]
  const [visitor, before] = [about('1004'), await overview()]
  await expect(ask(radar, 'getMyCustomerDetail', visitor, OWNER)).rejects.toThrow('没有权限')
  for (const h5Once of [1, 1, 1, 2])
    await ask(radarCalls, 'collect_pingGoodView', { eventCode, h5Once }, '1004')
  await ask(radarCalls, 'collect_pingMerchantView', { merchantCode: 'M1002' }, '1004')
  await ask(shareCalls, 'getCollectShareData', { shareType: 'goods', eventCode }, '1004')
  expect((await overview()).views).toBe(before.views + 2)
  expect(await ask(radar, 'getCustomerOtp', visitor, OWNER)).toMatchObject({
    order_views: 2,
    order_shares: 1,
  })
  expect((await ask(radar, 'getCustomerOtpList', visitor, OWNER))!.list).toMatchObject([
    { type: 'order', views: 2 },
  ])
  expect((await ask(radar, 'getCustomerChartLine', visitor, OWNER)).shareList!.at(-1)!.share).toBe(1)
})

test('an unpaid order counts as ordered only', async () => {
  const { ask, order, overview } = shop()
  const today = async () => ({
    ...(await ask(radar, 'getOrderChartLine', at, OWNER)).order!.at(-1)!,
    all: (await overview()).sum_customerCount,
  })
  const before = await today()
  order('1004', '水果月卡 1')
  expect(await today()).toEqual({ ...before, down_count: before.down_count + 1 })
})

test('the session decides what is seen', async () => {
  const { ask, overview } = shop()
  const own = (await ask(radar, 'getMerchantCustomerList', at, SHARED))!.list
  expect(own.map(one => one.customerId).sort()).toEqual([
    '3009',
    '3010',
    '3202',
    '3203',
    '3207',
    '3213',
    '3220',
  ])
  expect((await overview(SHARED)).sum_customerCount).toBe(own.length)
  await ask(radar, 'getClerkCustomerList', { ...at, userId: '3002' }, OTHER)
  for (const refused of [
    () => ask(radar, 'getMerchantCustomerList', at, BUYER),
    () => ask(radar, 'getCustomerOtpList', about('3201'), SHARED),
    () => ask(radar, 'getCustomerSources', { ...at, batch: ['3201'] }, SHARED),
    () => ask(company, 'getProductByCustomer', about('3201'), SHARED),
    () => ask(radar, 'getClerkCustomerList', { ...at, userId: SHARED }, OTHER),
    () => ask(radar, 'getAgentList', at, SHARED),
    () => ask(radar, 'getEventListForAgent', { merchantCode: 'M1005' }, OWNER),
    () => ask(teamUserCalls, 'rebate_list_customer_buy_user', { userCode: `U${SHARED}` }, OWNER),
    () =>
      ask(
        teamUserCalls,
        'user_upadte_share',
        { ...at, shareUserCode: `U${SHARED}`, targetUserCode: ['U3201'] },
        SHARED,
      ),
  ])
    await expect(refused()).rejects.toThrow('没有权限')
})

test("the lists behind a partner's workbench hold as many customers as it counts", async () => {
  const { ask, overview } = shop()
  for (const userId of [SHARED, LEADER]) {
    const { sum_customerCount } = await overview(userId)
    for (const asked of [
      ask(radar, 'getClerkCustomerList', { ...at, userId }, userId),
      ask(radar, 'getMerchantCustomerList', at, userId),
    ])
      expect((await asked)!.count).toBe(sum_customerCount)
  }
})

test('only somebody whom the enterprise knows can be bound', async () => {
  const { ask } = shop()
  const bind = () =>
    ask(teamManageCalls, 'UpdateBindCustomerRelation', { ...about('1004'), partnerCode: `U${SHARED}` }, OWNER)
  await expect(bind()).rejects.toThrow('没有权限')
  await expect(ask(radar, 'getMyCustomerDetail', about('1004'), OWNER)).rejects.toThrow('没有权限')
  await ask(radarCalls, 'collect_pingMerchantView', { merchantCode: SHOP }, '1004')
  await bind()
  expect((await ask(company, 'getPartnerByCustomer', about('1004'), OWNER))!.list).toMatchObject([
    { nickname: '陆小满', isBind: 1 },
  ])
})

test('a bound partner shows the day of the binding, the others that of their link', async () => {
  const { world, ask, buy } = shop()
  const days = [0, 1, 2, 3].map(day => format(world.now() + day * DAY, 'YYYY-MM-DD'))
  const bind = (id: string) =>
    ask(teamManageCalls, 'UpdateBindCustomerRelation', { ...about(BUYER), partnerCode: `U${id}` }, OWNER)
  const shown = async () => {
    const asked = { ...at, userCode: `U${BUYER}` }
    const [{ boundUser, relevanceUsers = [] }] = (await ask(
      teamUserCalls,
      'rebate_list_customer_buy_store',
      asked,
      OWNER,
    ))!.list
    return [boundUser, ...relevanceUsers].map(one => [one!.userCode, one!.createdTime!.split(' ')[0]])
  }
  buy(BUYER, '中秋鲜果礼盒 1', SHARED)
  buy(BUYER, '中秋鲜果礼盒 1', LEADER)
  for (const id of [LEADER, SHARED, SHARED]) {
    world.clock.advance(DAY)
    await bind(id)
  }
  expect(await shown()).toEqual([
    [`U${SHARED}`, days[2]],
    [`U${LEADER}`, days[0]],
  ])
})

test("a business partner's figures hold the customers of those under him, and of nobody else", async () => {
  const { ask, order, buy, overview } = shop()
  const figures = async (id: string) => {
    const { list } = (await ask(radar, 'getMerchantCustomerList', at, id))!
    const { sum_customerCount, todayIncome, views } = await overview(id)
    const { down_count } = (await ask(radar, 'getOrderChartLine', at, id)).order!.at(-1)!
    expect(list).toHaveLength(sum_customerCount)
    return {
      sum_customerCount,
      todayIncome,
      views,
      down_count,
      card: list.find(one => one.customerId === BUYER),
    }
  }
  const [before, other] = [await figures(LEADER), await figures(OTHER)]
  await ask(
    radarCalls,
    'collect_pingMerchantView',
    { merchantCode: SHOP, higherLevelCode: `U${SHARED}` },
    BUYER,
  )
  buy(BUYER, '中秋鲜果礼盒 2', SHARED)
  order('1004', '水果月卡 1', SHARED)
  expect(await figures(LEADER)).toMatchObject({
    sum_customerCount: before.sum_customerCount + 1,
    todayIncome: before.todayIncome + 1600,
    views: before.views + 1,
    down_count: before.down_count + 2,
    card: { amount: 39600, clerk_income: 1600 },
  })
  expect(await figures(OTHER)).toEqual(other)
})

test('whoever comes through a code has its owner as her first source, and is linked to him', async () => {
  const { ask } = shop()
  for (const [h5Once, id] of [SHARED, LEADER].entries())
    await ask(
      radarCalls,
      'collect_pingGoodView',
      { eventCode: 'E10001', higherLevelCode: `U${id}`, h5Once },
      '1004',
    )
  const { user } = (await ask(radar, 'getMyCustomerDetail', about('1004'), SHARED))!
  expect(user!.batch).toEqual([SHARED, '1004'])
  expect((await ask(company, 'getPartnerByCustomer', about('1004'), OWNER))!.list).toMatchObject([
    { nickname: '陆小满', isBind: 0 },
    { nickname: '程一诺', isBind: 0 },
  ])
})

test('a card counts its shares, whichever panel reports them', async () => {
  const { world, ask } = shop()
  const card = partnerByCode(world, SHOP, `U${LEADER}`)
  await ask(shareCalls, 'clerk_update_share', { cardId: card.id }, BUYER)
  await ask(shareCalls, 'getCollectShareData', { shareType: 'clerk', clerkId: card.id }, BUYER)
  expect(showCard(world, card).shares).toBe(2)
})

test("the visit that a demo message announces stands in its visitor's records", async () => {
  const { world, ask } = shop()
  const messages = messagesOf(world, OWNER, 'visitor')
  expect(messages).not.toEqual([])
  for (const { type, json } of messages) {
    const { list } = (await ask(
      radar,
      'getCustomerOtpList',
      about(JSON.parse(json!).data.customerId),
      OWNER,
    ))!
    expect(list.map(record => `view_${record.type}`)).toContain(type === 'view_product' ? 'view_order' : type)
  }
})

test('seller and supplier of an agency sale each see today what their bills say', async () => {
  const { world, ask, buy } = shop()
  const startTime = world.now()
  const todayIncomes = (codes: string[]) =>
    Promise.all(
      codes.map(async merchantCode => {
        const { userId } = findEnterprise(world, merchantCode)
        return (await ask(mainMineApi, 'getOverview', { merchantCode }, userId))!.todayIncome
      }),
    )
  const codes = ['M1005', 'M1004']
  const before = await todayIncomes(codes)
  const { code, totalPrice, storeCode, onshelfStoreCode } = buy(BUYER, '冷吃兔 2', undefined, 'M1005')
  expect([onshelfStoreCode, storeCode]).toEqual(codes)
  const earned = (await todayIncomes(codes)).map((income, place) => income - before[place])
  expect(earned).toEqual(
    codes.map(
      one =>
        billsOf(world, findEnterprise(world, one).userId).find(({ relationCode }) => relationCode === code)!
          .amount,
    ),
  )
  expect(earned[0] + earned[1]).toBe(totalPrice)
  const period = { startTime, endTime: startTime + DAY }
  const sold = codes.map(one =>
    ask(enterpriseFactCalls, 'getBillInfo', period, findEnterprise(world, one).userId),
  )
  expect(await Promise.all(sold)).toEqual([
    { orders: 1, amount: totalPrice },
    { orders: 1, amount: earned[1] },
  ])
})

test('an agent counts from the day that his brand accepts him until the agency ends, with goods or without', async () => {
  const { world, ask } = shop()
  const count = async () => (await ask(mainMineApi, 'getManagementSas', at, OWNER))!.agent
  const before = await count()
  const [source] = sourcesFor(world, { storeCode: SHOP, isChannel: '1' })
  const [application] = apply(world, 'M1009', [source])
  expect(await count()).toBe(before)
  decide(world, [application], AGENCY_ACCEPTED)
  expect(await count()).toBe(before + 1)
  endRelation(world, 'M1009', SHOP, 'store')
  expect(await count()).toBe(before)
})

test.each<[string, (world: World, agentCode: string) => void]>([
  ['his agency ends', (world, agentCode) => endRelation(world, agentCode, SHOP, 'agent')],
  [
    'his sources are deleted',
    (world, agentCode) => {
      for (const { storeCode, productCode } of openAgenciesOf(world, agentCode))
        if (storeCode === SHOP) deleteSource(world, findSource(world, productCode))
    },
  ],
  ['he closes', (world, agentCode) => closeEnterprise(world, findEnterprise(world, agentCode))],
])('what an agent has sold stays with his brand after %s', async (_, leave) => {
  const { world, ask } = shop()
  const agents = async () => (await ask(radar, 'getAgentList', at, OWNER))!.list
  const before = await agents()
  const supplied = billsOf(world, OWNER).filter(bill => bill.batchNum === 'customer_order_income_supply')
  expect(before.reduce((sum, one) => sum + one.storeIncome!, 0)).toBe(totalOf(supplied))
  const seller = before.find(one => one.amount)!
  leave(world, seller.slaveMerchant!)
  expect(agentCodesOf(world, SHOP)).not.toContain(seller.slaveMerchant)
  const { amount, userId } = (await agents()).find(one => one.slaveMerchant === seller.slaveMerchant)!
  expect(amount).toBe(seller.amount)
  await ask(radar, 'getClerkShareDetail', { ...at, userId }, OWNER)
})

test('branches add up to the workbench, and a range holds its own sales only', async () => {
  const { world, ask, buy } = shop()
  const branches = async (more = {}) =>
    (await ask(radar, 'getBranchesList', { merchantCode: 'M1004', ...more }, '2004'))!.list
  const startTime = world.now()
  const { totalPrice } = buy(BUYER, '成都盖碗茶 1', undefined, 'M1005')
  expect(await branches({ startTime, searchValue: '锦里' })).toMatchObject([
    { amount: totalPrice, orderCount: 1 },
  ])
  const { brancheAmount } = await ask(mainMineApi, 'getMainStoreSas', { merchantCode: 'M1004' }, '2004')
  const total = async () => (await branches()).reduce((sum, one) => sum + one.amount!, 0)
  expect(await total()).toBe(brancheAmount)
  closeEnterprise(world, findEnterprise(world, 'M1005'))
  expect([await total(), (await branches({ searchValue: '锦里' }))[0].merchantName]).toEqual([
    brancheAmount,
    expect.stringContaining('已注销'),
  ])
})

test('a partner no longer manages customers of an enterprise that has closed', async () => {
  const { world, ask } = shop()
  const listed = async () => [
    (await ask(personal, 'getRelatedCompany', at, SHARED)).list.map(one => one.code),
    (await ask(personal, 'getRelatedCompanyTag', {}, SHARED)).map(one => one.tagCode),
  ]
  const closing = findEnterprise(world, SHOP)
  expect(await listed()).toEqual([
    [SHOP, 'M1002'],
    [closing.tagCode, 'tea'],
  ])
  closeEnterprise(world, closing)
  expect(await listed()).toEqual([['M1002'], ['tea']])
})

test('the regular has a chain of three and records of all kinds; a circle of leaders ends', async () => {
  const { ask } = shop()
  const { user } = (await ask(radar, 'getMyCustomerDetail', about('3203'), OWNER))!
  const levels = await ask(radar, 'getCustomerSources', { ...at, batch: user!.batch }, OWNER)
  expect(levels.map(level => level.customer)).toEqual(['陆小满', '半夏', '可乐'])
  const { list } = (await ask(radar, 'getCustomerOtpList', about('3203'), OWNER))!
  expect([list.length, new Set(list.map(record => record.type)).size]).toEqual([35, 6])
  const circle = new Map([
    ['a', { leaderId: 'b' } as Lead],
    ['b', { leaderId: 'a' } as Lead],
  ])
  expect(chainOf(circle, 'a')).toEqual(['b', 'a'])
})
