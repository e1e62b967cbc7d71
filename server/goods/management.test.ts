import { favouriteCalls } from '../../app/core/calls/favourites'
import { goodsCalls } from '../../app/core/calls/goods'
import { messageCalls } from '../../app/core/calls/messages'
import { orderCalls } from '../../app/core/calls/orders'
import { sourceCalls } from '../../app/core/calls/sources'
import { orderStatus } from '../../app/core/types/order'
import { categoryCalls, shelfCalls } from '../../app/goods/calls'
import { demoWorld } from '../core/testing'
import { delegate } from '../enterprises/delegations'
import { collect } from '../favourites/store'
import { currentDeals } from '../trade/find'
import { findGoods, findSource, goodsStore, type StoredGoods } from './store'

const CONSUMER = '1001'
const OWNER = '1002'
const DELEGATE = '1006'
const SHOP = 'M1001'
const ORANGES = 'E10001'

const market = () => {
  const demo = demoWorld()
  const { world, ask } = demo
  return {
    ...demo,
    goodsOf: (storeCode: string, test: (goods: StoredGoods) => unknown) =>
      [...goodsStore(world).events.values()].find(one => one.storeCode === storeCode && test(one))!,
    shelve: (code: string, status: number, user = OWNER) =>
      ask(shelfCalls, 'eventUpdateStatus', { code, status }, user),
    isListed: async (code: string) =>
      (await ask(goodsCalls, 'eventFastPage', { pageLimit: 1000 })).list.some(one => one.code === code),
    counters: () => ask(messageCalls, 'messageUnReadCountTips', {}, OWNER),
  }
}

test('goods leave the home with the shelf, with their source, and with their time', async () => {
  const { world, ask, shelve, isListed, counters } = market()
  const before = await counters()
  await shelve(ORANGES, 2)
  expect(await isListed(ORANGES)).toBe(false)
  expect(await counters()).toMatchObject({
    publishedEventCount: before.publishedEventCount! - 1,
    offShelfEventCount: before.offShelfEventCount! + 1,
  })
  await shelve(ORANGES, 1)
  expect(await isListed(ORANGES)).toBe(true)

  const { productCode, endTime } = findGoods(world, ORANGES)
  await ask(sourceCalls, 'setProductStatus', { productCode, status: 2 }, OWNER)
  expect(await isListed(ORANGES)).toBe(false)
  await expect(shelve(ORANGES, 1)).rejects.toThrow('货源已下架')

  world.clock.advance(endTime - world.now() + 1)
  const ended = await ask(
    goodsCalls,
    'eventStorePage',
    { storeCode: SHOP, statuses: [3], pageLimit: 99 },
    OWNER,
  )
  expect(ended.list.map(one => one.code)).toContain(ORANGES)
})

test('goods that were taken down return only through a review', async () => {
  const { world, control, shelve } = market()
  control('goodsReview', { eventCode: ORANGES, status: 4, reasonName: '图片不实' })
  await shelve(ORANGES, 2)
  await shelve(ORANGES, 1)
  expect(findGoods(world, ORANGES).status).toBe(5)
  await expect(shelve(ORANGES, 1)).rejects.toThrow('审核中')
  world.clock.advance(60_000)
  expect(findGoods(world, ORANGES)).toMatchObject({ status: 1, currentAuditEventSub: undefined })
})

test('a delegate sees and publishes drafts; a consumer and a banned branch are refused', async () => {
  const { world, ask, goodsOf, shelve } = market()
  const draft = goodsOf(SHOP, one => one.draft)
  const drafts = (user: string) => ask(goodsCalls, 'eventStorePage', { storeCode: SHOP, draft: 1 }, user)
  await expect(drafts(CONSUMER)).rejects.toThrow('没有权限')
  await expect(shelve(draft.code, 1, CONSUMER)).rejects.toThrow('没有权限')
  expect((await drafts(DELEGATE)).list.map(one => one.code)).toContain(draft.code)
  await shelve(draft.code, 1, DELEGATE)
  expect(draft).toMatchObject({ status: 1, draft: 0 })
  const { productCode } = draft
  delegate(world, DELEGATE, 'M1001', ['goods'])
  await expect(ask(sourceCalls, 'productCancel', { productCode }, DELEGATE)).rejects.toThrow('没有权限')

  const ofBranch = goodsOf('M1006', one => one.title.startsWith('火锅底料'))
  findSource(world, ofBranch.productCode).storeCode = 'M1006'
  await expect(shelve(ofBranch.code, 1, '2006')).rejects.toThrow('不允许自卖')
})

test('an unpaid order of deleted goods is cancelled in time, and lists and favourites still load', async () => {
  const { world, ask } = market()
  const { order } = currentDeals(world).find(
    ({ order }) => order.status === orderStatus.unpaid && order.items[0].eventTypeCode === 'original',
  )!
  const { eventCode } = order.items[0]
  collect(world, CONSUMER, { type: 'event', contentCode: eventCode })
  const seller = order.onshelfStore.userId
  await expect(ask(shelfCalls, 'rebateEventCancel', { eventCode }, seller)).rejects.toThrow('玩法不符')
  await ask(shelfCalls, 'originalEventCancel', { eventCode }, seller)
  world.clock.advance(order.endPayTime - world.now() + 1000)
  const lists = [
    await ask(orderCalls, 'memberOrders', { pageLimit: 999 }, order.user.id),
    await ask(orderCalls, 'storeOrders', { storeCode: order.onshelfStoreCode, pageLimit: 999 }, seller),
  ]
  for (const { list } of lists)
    expect(list.find(one => one.code === order.code)?.status).toBe(orderStatus.cancelled)
  expect((await ask(favouriteCalls, 'getMyCollectList', { type: 'event' }, CONSUMER)).count).toBeGreaterThan(
    0,
  )
})

test.each([
  ['draft', { draft: 1 }, ['2004']],
  ['private', { hidden: 1 }, ['2004', '2006']],
])('a %s source is shown to few', async (_, change, allowed) => {
  const { world, ask, goodsOf } = market()
  const { productCode } = goodsOf('M1005', one => one.title.startsWith('冷吃兔'))
  Object.assign(findSource(world, productCode), change)
  const seeing = []
  for (const user of ['2004', '2006', OWNER, CONSUMER]) {
    const opens = await ask(sourceCalls, 'product_info', { productCode }, user).catch(() => null)
    const { list } = await ask(goodsCalls, 'productPage', { storeCode: 'M1004', pageLimit: 99 }, user)
    expect(list.some(one => one.code === productCode)).toBe(Boolean(opens))
    if (opens) seeing.push(user)
  }
  expect(seeing).toEqual(allowed)
})

test('categories: named once, and their goods stay when they go', async () => {
  const { world, ask } = market()
  const add = (name: string, type: number, user = OWNER) =>
    ask(categoryCalls, 'eventType_add', { storeCode: SHOP, name, type }, user)
  await add('进口', 0)
  await add('进口', 1)
  await expect(add(' 进口', 0)).rejects.toThrow('已存在')
  await expect(add('  ', 0)).rejects.toThrow('请填写')
  await expect(add('别家的', 0, '2002')).rejects.toThrow('没有权限')

  const goods = findGoods(world, ORANGES)
  const codeArray = [JSON.stringify([goods.categoryCodes[0].typeCode])]
  await expect(
    ask(categoryCalls, 'eventType_del', { storeCode: 'M1002', codeArray }, '2002'),
  ).rejects.toThrow()
  await ask(categoryCalls, 'eventType_del', { storeCode: SHOP, codeArray }, OWNER)
  const names = async (type: number) =>
    (await ask(categoryCalls, 'eventType_get', { storeCode: SHOP, type }, OWNER)).typeList!.map(
      one => one.name,
    )
  expect(await names(0)).toContain('进口')
  expect([(await names(0)).includes('柑橘'), (await names(1)).includes('柑橘')]).toEqual([false, true])
  const others = await ask(goodsCalls, 'eventFastHomePage', { storeCode: SHOP, categoryCode: 0 })
  expect(others.list.map(one => one.code)).toContain(ORANGES)
})
