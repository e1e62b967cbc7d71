import { messageCalls } from '../../app/core/calls/messages'
import { orderCalls } from '../../app/core/calls/orders'
import type { OrderRole } from '../../app/core/types/order'
import { trackingNumberOf } from '../../app/core/utils/orderLines'
import { demoWorld } from '../core/testing'
import { people } from '../people/people'
import { buyNow } from './buying'
import { buyerOf, deals, storeOf } from './deals'
import { exampleMarket } from './exampleMarket'
import { currentDeals } from './find'
import { cancelOrders } from './fulfilment'
import { ordersFor } from './orderQuery'

const BUYER = '1001'
const STRANGER = '1004'

const market = () => {
  const { world, ask } = demoWorld()
  const orderIn = (status: number, test = (_: ReturnType<typeof ordersFor>[number]) => true) =>
    ordersFor(world, buyerOf(BUYER)).find(order => order.status === status && test(order))!
  const counters = (id: string) => ask(messageCalls, 'messageUnReadCountTips', {}, id)
  return { world, ask, orderIn, counters }
}

test('only the parties see and change an order', async () => {
  const { ask, orderIn } = market()
  const { code, items, store } = orderIn(1)
  await expect(ask(orderCalls, 'info', { code }, STRANGER)).rejects.toThrow('订单不存在')
  await expect(ask(orderCalls, 'cancel', { orderCode: code }, STRANGER)).rejects.toThrow('订单不存在')
  await expect(ask(orderCalls, 'cancel', { orderCode: code }, store.userId)).rejects.toThrow('订单不存在')
  await expect(ask(orderCalls, 'storeOrders', { storeCode: store.code }, STRANGER)).rejects.toThrow('权限')
  expect(await ask(orderCalls, 'info', { code: items[0].code }, store.userId)).toMatchObject({ code })
})

test('the counters of both sides follow an order', async () => {
  const { ask, orderIn, counters } = market()
  const order = orderIn(2, one => one.typeCode === 'logistics' && !one.trackingNumberExist)
  const seller = order.store.userId
  const before = [await counters(BUYER), await counters(seller)]
  await ask(orderCalls, 'submitTrackingNumber', { orderCodes: order.code, trackingNumber: 'SF1' }, seller)
  expect([await counters(BUYER), await counters(seller)]).toMatchObject([
    {
      orderUserUnExpressCount: before[0].orderUserUnExpressCount! - 1,
      orderUserUnTakeCount: before[0].orderUserUnTakeCount! + 1,
    },
    {
      orderBusinessDeliverCount: before[1].orderBusinessDeliverCount! - 1,
      orderBusinessReceiveCount: before[1].orderBusinessReceiveCount! + 1,
    },
  ])
})

test('a parcel is followed by the parties alone, and arrives in time', async () => {
  const { world, ask, orderIn } = market()
  const order = orderIn(2, one => one.typeCode === 'logistics' && !one.trackingNumberExist)
  const seller = order.store.userId
  await ask(orderCalls, 'submitTrackingNumber', { orderCodes: order.code, trackingNumber: 'SF1' }, seller)
  expect(await ask(orderCalls, 'express', { num: 'SF1' }, STRANGER)).toBeNull()
  expect((await ask(orderCalls, 'express', { num: 'SF1' }, BUYER))?.list).toHaveLength(1)
  world.clock.advance(60 * 3_600_000)
  const trace = await ask(orderCalls, 'express', { num: 'SF1' }, BUYER)
  expect(trace).toMatchObject({ status: 'received' })
  expect(trace!.list[0].time).toBeGreaterThan(trace!.list[1].time)
})

test('whoever collects goods at a shop reads that the shop has got the parcel', async () => {
  const { ask, world } = market()
  const { order } = currentDeals(world).find(
    one => one.order.typeCode === 'logistics' && one.order.addressType === 'merchant' && one.order.isSigned,
  )!
  const trace = await ask(orderCalls, 'express', { num: trackingNumberOf(order) }, order.user.id)
  expect(trace!.list[0].description).toBe('快件已由自提门店签收')
})

test('a serial code names its order to the seller alone, and no other order while that one is open', async () => {
  const { world, ask, orderIn } = market()
  const order = orderIn(2, one => one.typeCode === 'virtual')
  const { userId } = order.store
  deals(world).set('9', { ...deals(world).get(order.code)!, order: { ...order, code: '9', variables: [] } })
  const give = (orderCode: string) =>
    ask(orderCalls, 'trackingNumber', { orderCode, trackingNumber: '8800' }, userId)
  await give(order.code)
  await expect(give('9')).rejects.toThrow('该串码已用于另一个未完成的订单')
  expect(await ask(orderCalls, 'info', { code: '8800' }, userId)).toMatchObject({ code: order.code })
  await expect(ask(orderCalls, 'info', { code: '8800' }, BUYER)).rejects.toThrow('订单不存在')
  await expect(ask(orderCalls, 'info', { code: '8800' }, STRANGER)).rejects.toThrow('订单不存在')
  await ask(orderCalls, 'finish', { orderCode: order.code }, userId)
  await give('9')
  expect(await ask(orderCalls, 'info', { code: '8800' }, userId)).toMatchObject({ code: '9' })
})

const CHAIN = { main: 'M1004', owner: '2004', branch: 'M1005', branchOwner: '2005' }
const CHAIN_STORES = [CHAIN.main, CHAIN.branch]
const SHOP_LEFT = [CHAIN.branchOwner, CHAIN.main]
const TWICE = ['customer', 'customer']

test.each([
  ['the owner of the main store that supplies a branch', BUYER, CHAIN.owner, [''], [BUYER, CHAIN.branch]],
  ['an owner who has bought in his own shop', CHAIN.branchOwner, CHAIN.branchOwner, [''], CHAIN_STORES],
  ['the same, for his shop too', CHAIN.branchOwner, CHAIN.branchOwner, ['', ''], [CHAIN.main]],
  ['the same, who tries it again', CHAIN.branchOwner, CHAIN.branchOwner, TWICE, CHAIN_STORES],
  ['the same, for his shop alone', CHAIN.branchOwner, CHAIN.branchOwner, ['merchant'], SHOP_LEFT],
  ['an owner who has bought of his own branch', CHAIN.owner, CHAIN.owner, [''], CHAIN_STORES],
])(
  'a deleted order leaves the lists of who deletes it alone: %s',
  async (_, buyerId, userId, roles, kept) => {
    const { world, offer } = exampleMarket()
    offer({ code: 'A', seller: CHAIN.branch, supplier: CHAIN.main })
    const choice = { eventCode: 'A', skuProperties: '', num: '1', price: '2000', address: '文三路1号' }
    const { code } = buyNow(world, people(world).get(buyerId)!, choice)
    cancelOrders(world, buyerOf(buyerId), code)
    for (const role of roles)
      await demoWorld(world).ask(orderCalls, 'hide', { orderCode: code, role: role as OrderRole }, userId)
    const parties = [buyerOf(buyerId), storeOf(CHAIN.main), storeOf(CHAIN.branch)]
    const keep = parties.filter(party => ordersFor(world, party).some(order => order.code === code))
    expect(keep.map(({ id }) => id)).toEqual(kept)
  },
)
