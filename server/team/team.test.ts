import { radarCalls } from '../../app/core/calls/radar'
import { goodsVisit } from '../../app/core/followVisit'
import type { GoodsEvent } from '../../app/core/types/goods'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import {
  teamManageCalls as manage,
  teamStatisticsCalls as statistics,
  teamCountCalls,
} from '../../app/team/calls'
import { advertCalls, applyCalls } from '../../app/team/recruit/calls'
import { roleIn } from '../cards/staff'
import { skinsOf } from '../cards/styles'
import { demoWorld } from '../core/testing'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { province } from '../places/areas'
import { applyAfterSale, replyAfterSale } from '../trade/afterSale'
import { lineOf } from '../trade/carts'
import { buyerOf, storeOf } from '../trade/deals'
import { demoChoices } from '../trade/demoChoices'
import { openPayment, settlePayment } from '../trade/paying'
import { placeOrders } from '../trade/placing'
import { boundPartnerOf, releaseCustomer } from './customerLinks'
import { inDays } from './figures'
import { partnerByCode } from './partners'
import { sales } from './sales'

const SHOP = 'M1001'
const [BUYER, OWNER, SHARED, LEADER, OTHER_LEADER] = ['1001', '1002', '1005', '1006', '3001']
/** A partner who has sold nothing yet. */
const BEGINNER = '3117'
const BOX = '中秋鲜果礼盒'

const team = () => {
  const { world, ask, control } = demoWorld()
  const key = (userId: string) => ({ storeCode: SHOP, merchantCode: SHOP, userCode: `U${userId}` })
  const cardId = (userId: string) => partnerByCode(world, SHOP, `U${userId}`).id
  /** The team's orders and amount, then what 陆小满 and 程一诺 have earned. */
  const figures = async () => {
    const { orderCount = 0, orderAmount = 0 } = await ask(manage, 'getOrderSale', key(OWNER), OWNER)
    const earned = async (id: string) =>
      (await ask(statistics, 'team_count_get_info', key(id), OWNER)).bonusSum!
    return [orderCount, orderAmount, await earned(SHARED), await earned(LEADER)]
  }
  const since = async (before: number[]) => (await figures()).map((value, place) => value - before[place])
  const order = (...goods: [text: string, referrerId: string][]) => {
    const buyer = people(world).get(BUYER)!
    const lines = goods.map(([text, id]) =>
      lineOf(world, buyer, { ...demoChoices(world, SHOP, text)[0], refUserCode: `U${id}` }),
    )
    const delivery = { address: '文三路1号', provinceCode: province('浙江').code }
    return placeOrders(world, buyer, { lines, delivery, coupons: {} })[0]
  }
  const pay = ({ code }: { code: string }) =>
    settlePayment(world, openPayment(world, BUYER, code, { useBalance: false }), '微信支付')
  const refund = ({ items: [line] }: ReturnType<typeof order>) => {
    applyAfterSale(world, buyerOf(BUYER), { orderCode: line.code, typeCode: 'refund_order', title: '其它' })
    const afterSaleCode = line.afterSale!.code
    replyAfterSale(world, storeOf(SHOP), { afterSaleCode, typeCode: 'store_agree', content: '' })
  }
  return { world, ask, control, key, cardId, figures, since, order, pay, refund }
}

test('a sale counts once it is paid, for its partner and the one above him', async () => {
  const { ask, key, figures, since, order, pay } = team()
  const under = async (id: string) => (await ask(manage, 'getPartnerInfo', key(id), id))!.subData
  const [before, underBefore, teamBefore] = [await figures(), await under(LEADER), await under(OWNER)]
  const placed = order([`${BOX} 2`, SHARED])
  expect(await since(before)).toEqual([0, 0, 0, 0])
  pay(placed)
  expect(await since(before)).toEqual([1, 39600, 1000, 1600])
  expect(await under(LEADER)).toMatchObject({
    orderAmount: underBefore.orderAmount! + 39600,
    brokerage: underBefore.brokerage! + 1600,
  })
  expect((await under(OWNER)).orderAmount).toBe(teamBefore.orderAmount! + 39600)
  const running = await ask(manage, 'getOrdersByPartner', { ...key(SHARED), isFinish: '0' }, SHARED)
  expect(running!.list[0]).toMatchObject({ totalPrice: 39600, num: 2, brokerage: 1000 })
})

test('each line of an order has its own partner, and a refunded one leaves every figure', async () => {
  const { figures, since, order, pay, refund } = team()
  const before = await figures()
  const placed = order([`${BOX} 1`, SHARED], ['水果月卡 1', LEADER])
  pay(placed)
  expect(await since(before)).toEqual([1, 46600, 500, 2400])
  refund(placed)
  expect(await since(before)).toEqual([1, 26800, 0, 1600])
})

test('a refunded deposit leaves the lists of its partner, and its penalty stays in the turnover', async () => {
  const { ask, key, figures, since, order, pay, refund } = team()
  const asked = { ...key(BEGINNER), isFinish: '0' }
  const listed = async () => [
    (await ask(manage, 'getOrdersByPartner', asked, OWNER))!.list.length,
    (await ask(manage, 'getGoodsByPartner', asked, OWNER))!.list.length,
    (await ask(statistics, 'team_count_get_event_info', asked, OWNER)).length,
  ]
  const before = await figures()
  const placed = order([`${BOX} 1`, BEGINNER])
  Object.assign(placed.items[0], { typeCode: 'deposit', damagePrice: 500 })
  pay(placed)
  expect(await listed()).toEqual([1, 1, 1])
  refund(placed)
  expect(await listed()).toEqual([0, 0, 0])
  expect(await since(before)).toEqual([0, 500, 0, 0])
})

test.each([
  ['returns without the link of a partner', [SHARED, ''], '', SHARED],
  ['follows the links of two partners', [SHARED, LEADER], '', LEADER],
  ['follows the link of a friend after that of a partner', [SHARED, '1008'], '1008', SHARED],
  ['buys in the live room of the owner after that', [SHARED], OWNER, SHARED],
  ['comes through the link of another partner in the end', [SHARED], LEADER, LEADER],
  ['has followed no partner', ['1008'], '1008', null],
])('a buyer of card goods who %s', async (_, links, named, partnerId) => {
  const { world, ask, order, pay } = team()
  releaseCustomer(world, SHOP, BUYER)
  const [{ eventCode }] = demoChoices(world, SHOP, '水果月卡 1')
  for (const sharer of links) {
    world.clock.advance(1000)
    const visit = goodsVisit({ code: eventCode } as GoodsEvent, sharer && `U${sharer}`)
    await ask(radarCalls, 'collect_pingGoodView', { ...visit, h5Once: world.now() }, BUYER)
  }
  pay(order(['水果月卡 1', named]))
  expect(sales(world).at(-1)).toMatchObject({ eventCode, partnerId })
})

test('a promotion keeps the old commissions and changes the next', async () => {
  const { ask, cardId, figures, since, order, pay } = team()
  const before = await figures()
  await ask(manage, 'UpdateUpClerkRole', { clerkId: cardId(SHARED), role: 1 }, OWNER)
  expect(await ask(mainMineApi, 'getManagementSas', { merchantCode: SHOP }, OWNER)).toMatchObject({
    role_1_count: 6,
  })
  expect(await since(before)).toEqual([0, 0, 0, 0])
  pay(order([`${BOX} 1`, SHARED]))
  expect(await since(before)).toEqual([1, 19800, 1300, 0])
})

test('a removed partner leaves his people to the owner, his customers free and his sales in the book', async () => {
  const { world, ask, key, cardId } = team()
  const total = () => demoWorld().ask(manage, 'getOrderSale', key(OWNER), OWNER)
  await ask(teamCountCalls, 'delectClerk', { id: cardId(LEADER) }, OWNER)
  expect(partnerByCode(world, SHOP, `U${SHARED}`).parentUserId).toBe(OWNER)
  expect(boundPartnerOf(world, SHOP, '3201')).toBeUndefined()
  expect(await ask(manage, 'getOrderSale', key(OWNER), OWNER)).toEqual(await total())
})

test.each([
  ['the partner who had him before', LEADER, SHARED],
  ['the one who has him now', SHARED, undefined],
  ['whoever has him', undefined, undefined],
])('a customer released from %s', async (_, from, boundTo) => {
  const { world, ask } = team()
  const customer = { storeCode: SHOP, customerCode: 'U3201' }
  for (const id of [LEADER, SHARED])
    await ask(manage, 'UpdateBindCustomerRelation', { ...customer, partnerCode: `U${id}` }, OWNER)
  const partnerCode = from && `U${from}`
  await ask(manage, 'UpdateUnBindCustomerRelation', { ...customer, partnerCode }, OWNER)
  expect(boundPartnerOf(world, SHOP, '3201')).toBe(boundTo)
})

test('the session decides who sees and changes what', async () => {
  const { ask, control, key, cardId } = team()
  control('delegate', { userId: LEADER, merchantCode: SHOP, rights: [] })
  const ranked = async (id: string) => (await ask(manage, 'getClientsListByMerchantId', key(id), id)).count
  expect([await ranked(OWNER), await ranked(LEADER), await ranked(SHARED)]).toEqual([22, 22, 1])
  await ask(manage, 'getPartnerInfo', key(SHARED), LEADER)
  for (const refused of [
    () => ranked(BUYER),
    () => ask(manage, 'getPartnerInfo', key(SHARED), OTHER_LEADER),
    () => ask(manage, 'getPartnerInfo', key(LEADER), SHARED),
    () => ask(teamCountCalls, 'delectClerk', { id: cardId(SHARED) }, LEADER),
    () => ask(manage, 'UpdateUpClerkRole', { clerkId: cardId(SHARED), role: 1 }, SHARED),
    () => ask(manage, 'UpdateUnBindCustomerRelation', { storeCode: SHOP, customerCode: 'U3201' }, LEADER),
    () => ask(advertCalls, 'biz_merchant_staffing_delete', { id: '9000001' }, OWNER),
  ])
    await expect(refused()).rejects.toThrow('没有权限')
  await expect(ask(teamCountCalls, 'delectClerk', { id: cardId(OWNER) }, OWNER)).rejects.toThrow('不能删除')
  await expect(ask(manage, 'UpdateUpClerkRole', { clerkId: cardId(SHARED), role: 2 }, OWNER)).rejects.toThrow(
    '角色',
  )
})

test('a delegate for cards changes nobody above himself, and whoever is changed hears of it', async () => {
  const { world, ask, control, cardId } = team()
  const setRole = (userId: string, role: 0 | 1, by: string) =>
    ask(manage, 'UpdateUpClerkRole', { clerkId: cardId(userId), role }, by)
  control('delegate', { userId: SHARED, merchantCode: SHOP, rights: ['cards'] })
  for (const refused of [
    () => setRole(LEADER, 0, SHARED),
    () => setRole(SHARED, 1, SHARED),
    () => ask(teamCountCalls, 'delectClerk', { id: cardId(LEADER) }, SHARED),
  ])
    await expect(refused()).rejects.toThrow('没有权限')
  const told = () => messagesOf(world, SHARED, 'system')[0].content
  await setRole(SHARED, 1, OWNER)
  expect(told()).toContain('升为事业合伙人')
  await setRole(LEADER, 0, SHARED)
  await setRole(SHARED, 0, OWNER)
  expect(told()).toContain('降级为共享合伙人')
})

test('an application is never valid by itself, but for the owner and where nobody plays him', async () => {
  const { world, ask } = team()
  const skins = skinsOf('card_common_02')
  const written = { name: '某人', role: 2, status: 1, clerkskinUrl: `http://platform${skins.clerkskinUrl}` }
  const apply = (merchantCode: string, userId: string) =>
    ask(applyCalls, 'clerk_apply', { merchantCode, ...written }, userId)
  const check = (merchantCode: string, userId: string) =>
    ask(applyCalls, 'clerk_apply_check', { merchantCode }, userId)
  await apply(SHOP, BUYER)
  await apply('M1008', BUYER)
  await expect(apply(SHOP, BUYER)).rejects.toThrow('审核中')
  world.clock.advance(20_000)
  expect([await check(SHOP, BUYER), await check('M1008', BUYER), roleIn(world, 'M1008', BUYER)]).toEqual([
    2, 1, 0,
  ])
  expect(await check('M1016', '2016')).toBe(0)
  await apply('M1016', '2016')
  expect(await check('M1016', '2016')).toBe(1)
  expect(partnerByCode(world, 'M1008', `U${BUYER}`)).toMatchObject(skins)
})

test.each([
  [999, false],
  [1000, true],
  [1000 + 86_399_999, true],
  [1000 + 86_400_000, false],
])('a period of one day, at %d', (time, isWithin) => {
  expect(inDays({ beginDate: '1000', endDate: '1000' }, time)).toBe(isWithin)
})
