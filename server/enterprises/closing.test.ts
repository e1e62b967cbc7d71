/*
 * Checks what the closing of an enterprise does to its branches, viewers, members, partners and
 * agencies, each test in its own demo world. Two tests call closeEnterprise directly. The others
 * go through the owner's calls, where open orders stand in the way, so they first complete some or
 * all of them with `finish`. State is mostly read through the same calls that a client makes.
 */
import { branchCalls } from '../../app/core/calls/branches'
import { cancellationCalls } from '../../app/core/calls/cancellation'
import { favouriteCalls } from '../../app/core/calls/favourites'
import { groupCalls } from '../../app/core/calls/groups'
import { messageCalls } from '../../app/core/calls/messages'
import { messengerCalls } from '../../app/core/calls/messenger'
import { sessionCalls } from '../../app/core/calls/session'
import { orderStatus } from '../../app/core/types/order'
import { liveCalls } from '../../app/liveplay/calls'
import { memberCalls } from '../../app/member/calls'
import { textMessages } from '../account/texts'
import { apply as applyForAgency } from '../agency/lifecycle'
import { openAgenciesOf } from '../agency/store'
import { applyForCard } from '../applications/cardApplications'
import { validCardsAt } from '../cards/cards'
import { collect } from '../cards/holder'
import { demoWorld } from '../core/testing'
import { sourcesFor } from '../goods/sourceQuery'
import { apply as applyForGroup } from '../groups/applications'
import { openRooms } from '../live/rooms'
import { messagesOf } from '../messages/store'
import { connections } from '../messenger/events'
import { news } from '../news/store'
import { currentDeals } from '../trade/find'
import { chargeBalance } from '../trade/members'
import { billsOf } from '../wallet/sums'
import { closeEnterprise } from './closing'
import { findEnterprise } from './enterprises'

const SHOP = 'M1001'
const SELLS_OWN = { type: 'branchStore', code: 'branch.store.self' }
/**
 * The parts they play towards SHOP: its owner, a member with a balance, a partner with a card,
 * someone whose card application waits, and the owner of a brand that SHOP is an agent of.
 */
const [OWNER, MEMBER, PARTNER, APPLICANT, BRAND] = ['1002', '1008', '1005', '3005', '2002']

const start = () => {
  const { world, ask } = demoWorld()
  const requestCode = () => ask(cancellationCalls, 'merchantCancelCaptcha', {}, OWNER)
  // Looks the deals up at each call, so that after the closing it shows their new state. SHOP
  // counts both as the store of an order and as the one that put the goods on its shelf.
  const ofShop = () =>
    currentDeals(world).filter(({ order }) => [order.storeCode, order.onshelfStoreCode].includes(SHOP))
  // Completes the paid and disputed orders of SHOP, except those in a status named in `left`.
  // finish() clears the way for closing; finish(orderStatus.paid) leaves only paid orders to block
  // it.
  const finish = (...left: number[]) => {
    for (const { order } of ofShop())
      if (
        [orderStatus.paid, orderStatus.afterSale].includes(order.status as 2) &&
        !left.includes(order.status)
      )
        order.status = orderStatus.completed
  }
  return { world, ask, requestCode, finish, ofShop }
}

test('when a main store closes, its branches go on by themselves; one that closes leaves the chain', async () => {
  const { world, ask } = demoWorld()
  // MAIN has two branches, and BARRED is the one that its main store forbids to sell goods of its
  // own.
  const [MAIN, BRANCH, BARRED, VISITOR] = ['M1004', 'M1005', 'M1006', '1001']
  // Reads the chain in two ways, as page and as count, which must agree: both keep to listed
  // branches.
  const chain = async () => {
    const { list } = await ask(
      branchCalls,
      'branchPage',
      { merchantCode: MAIN, index: 1, limit: 100 },
      VISITOR,
    )
    const figures = await ask(branchCalls, 'branchData', { merchantCode: MAIN }, VISITOR)
    return [list.map(one => one.code), figures?.branchCount]
  }
  const { userId, mainStoreCode } = findEnterprise(world, BARRED)
  const maySellOwn = async () => {
    // Asks as a branch does: by the main store's code while there is one, by its own afterwards.
    // So the same helper works before and after the chain ends.
    const merchantCode = findEnterprise(world, BARRED).mainStoreCode ?? BARRED
    return (await ask(branchCalls, 'configValue', { merchantCode, ...SELLS_OWN }, userId))?.value
  }
  expect([await chain(), await maySellOwn(), mainStoreCode]).toEqual([[[BRANCH, BARRED], 2], '0', MAIN])

  // The branch goes first, while the main store is still there to show the shortened chain.
  closeEnterprise(world, findEnterprise(world, BRANCH))
  expect(await chain()).toEqual([[BARRED], 1])
  // A `syncId` marks a post as a copy of another one. BARRED's single copy has to outlast the
  // closing of its sister branch and go with the main store.
  const copies = () => news(world).filter(one => one.merchantCode === BARRED && one.syncId).length
  expect(copies()).toBe(1)
  closeEnterprise(world, findEnterprise(world, MAIN))
  // The freed branch reads '1' where it read '0', as closing dropped the setting imposed on it.
  expect([await maySellOwn(), copies()]).toEqual(['1', 0])
  expect(
    messagesOf(world, userId, 'system')
      .map(one => one.content)
      .join(),
  ).toContain('不再是其分店')
})

test('the live room of an enterprise that closes ends for everybody in it', async () => {
  const { world, ask } = demoWorld()
  const room = { chatroomId: '9001' }
  const heard: unknown[] = []
  connections(world).add({ userId: MEMBER, send: ({ event }) => heard.push(event), cut() {} })
  await ask(messengerCalls, 'joinRoom', room, MEMBER)
  closeEnterprise(world, findEnterprise(world, SHOP))
  // Comparing the whole list also shows that this connection got no other event and that the kick
  // came just once.
  expect(heard).toEqual(['beKickedReason'])
  // A viewer gets an empty answer, while the owner, who would start a broadcast, is refused with a
  // reason.
  expect(await ask(liveCalls, 'ImGetPullUrl', room, MEMBER)).toBeFalsy()
  await expect(ask(liveCalls, 'ImGetPushUrl', room, OWNER)).rejects.toThrow('已停止服务')
})

test.each([
  ['orders that are paid', orderStatus.paid, /^还有\d+笔订单未完成（.+）/],
  ['unanswered claims', orderStatus.afterSale, /^还有\d+笔售后未处理（.+）/],
])('an enterprise with %s stays, and its owner reads which', async (_, status, reason) => {
  const { requestCode, finish } = start()
  // The other status is completed, so the text has a single part. The patterns start with ^ and
  // would fail if claims, which are named first, were still open beside paid orders.
  finish(status)
  await expect(requestCode()).rejects.toThrow(reason)
})

test('when an enterprise closes, everybody who has something with it gets it back, or hears of the end', async () => {
  const { world, ask, requestCode, finish, ofShop } = start()
  // Without this the request for the code would be refused.
  finish()
  const told = (userId: string) =>
    messagesOf(world, userId, 'system')
      .map(one => one.content)
      .join()
  const worksThere = async () =>
    (await ask(sessionCalls, 'personalInfoDetail', {}, PARTNER)).merchants!.some(one => one.code === SHOP)
  const inGroups = async () =>
    (await ask(groupCalls, 'huanXinImGroupJoinedgroups', {}, PARTNER)).some(one => one.merchantCode === SHOP)
  const isLive = () => openRooms(world).some(one => one.merchantCode === SHOP)
  // Shows that there is something to end; otherwise the three false values after the closing would
  // prove nothing.
  expect([await worksThere(), await inGroups(), isLive()]).toEqual([true, true, true])

  // Adds a gift of 300 fen and no paid money. With the 5000 fen that the member has in the demo
  // world, the message must name ¥50.00 as returned and ¥3.00 as lapsed.
  chargeBalance(world, MEMBER, SHOP, 0, { gift: 300, name: '' })
  await requestCode()
  // The code is read from the text message that requestCode caused, so that call has to come
  // first.
  await ask(cancellationCalls, 'merchantCancel', { captcha: textMessages(world)[0].code }, OWNER)
  // A withdrawal from his wallet would cost him a fee.
  expect(billsOf(world, MEMBER)[0]).toMatchObject({ type: 'type_refund', amount: 5000 })
  expect(told(MEMBER)).toContain('会员余额 ¥50.00 将原路退回，赠送的 ¥3.00 已失效')
  expect(told(PARTNER)).toContain('已注销')
  // The partner was also in SHOP's groups. He leaves them before they are dissolved, so he hears
  // of the closing and not of each group.
  expect(told(PARTNER)).not.toContain('已解散')
  expect(told(APPLICANT)).toContain('拒绝了您的名片申请')
  expect(told(BRAND)).toContain('不再代理您的')
  expect([await worksThere(), await inGroups(), isLive()]).toEqual([false, false, false])
  expect(openAgenciesOf(world, SHOP)).toEqual([])
  expect(ofShop().filter(({ order }) => order.status === orderStatus.unpaid)).toEqual([])

  // The former owner has no enterprise left to count for, so these fields are missing, not 0.
  const counts = await ask(messageCalls, 'messageUnReadCountTips', {}, OWNER)
  expect([counts.publishedEventCount, counts.orderBusinessDeliverCount]).toEqual([undefined, undefined])

  const { list: memberCards } = await ask(memberCalls, 'vip_store_card_user_list', {}, MEMBER)
  expect(memberCards.map(card => card.storeCode)).not.toContain(SHOP)
  // The card is gone from the list but can still be opened by its code, and then shows an empty
  // balance.
  const openCard = await ask(memberCalls, 'vip_store_card_user_info', { vipStoreCode: `V${SHOP}` }, MEMBER)
  expect(openCard?.balanceYuan).toBe('0.00')
  const coupons = { storeCode: SHOP, status: ['1'], index: 1, limit: 10 }
  expect((await ask(memberCalls, 'vip_coupon_couponPageList', coupons, MEMBER)).list).toEqual([])
  // Asking for the status still gets an answer; only signing in is refused.
  expect(await ask(memberCalls, 'memberSigninCheckStatus', { storeCode: SHOP }, PARTNER)).toBe('0')
  await expect(ask(memberCalls, 'memberSignin', { storeCode: SHOP }, PARTNER)).rejects.toThrow('已停止服务')

  const follow = { type: 'company', contentCode: SHOP } as const
  await expect(ask(favouriteCalls, 'addToMyCollect', follow, PARTNER)).rejects.toThrow('已停止服务')
  expect(() => collect(world, BRAND, validCardsAt(world, SHOP)[0])).toThrow('该名片所属企业已失效')

  // Nobody would answer.
  const source = sourcesFor(world, { storeCode: SHOP, sourceTypes: '["agent"]', statuses: '[1]' })[0]
  expect(() => applyForCard(world, APPLICANT, SHOP)).toThrow('已停止服务')
  expect(() => applyForGroup(world, SHOP, APPLICANT)).toThrow('已停止服务')
  // Unlike the two applications above, this one is refused because the source is no longer open to
  // agents.
  expect(() => applyForAgency(world, 'M1003', [source])).toThrow('未开放代理')
})
