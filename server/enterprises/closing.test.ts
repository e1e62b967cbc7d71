import { cancellationCalls } from '../../app/core/calls/cancellation'
import { groupCalls } from '../../app/core/calls/groups'
import { messageCalls } from '../../app/core/calls/messages'
import { sessionCalls } from '../../app/core/calls/session'
import { orderStatus } from '../../app/core/types/order'
import { textMessages } from '../account/texts'
import { apply as applyForAgency } from '../agency/lifecycle'
import { openAgenciesOf } from '../agency/store'
import { applyForCard } from '../applications/cardApplications'
import { demoWorld } from '../core/testing'
import { sourcesFor } from '../goods/sourceQuery'
import { apply as applyForGroup } from '../groups/applications'
import { openRooms } from '../live/rooms'
import { messagesOf } from '../messages/store'
import { currentDeals } from '../trade/find'
import { settlementSumOf } from '../wallet/sums'

const SHOP = 'M1001'
const [OWNER, MEMBER, PARTNER, APPLICANT, BRAND] = ['1002', '1008', '1005', '3005', '2002']

const start = () => {
  const { world, ask } = demoWorld()
  const requestCode = () => ask(cancellationCalls, 'merchantCancelCaptcha', {}, OWNER)
  const ofShop = () =>
    currentDeals(world).filter(({ order }) => [order.storeCode, order.onshelfStoreCode].includes(SHOP))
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

test.each([
  ['orders that are paid', orderStatus.paid, /^还有\d+笔订单未完成（.+）/],
  ['unanswered claims', orderStatus.afterSale, /^还有\d+笔售后未处理（.+）/],
])('an enterprise with %s stays, and its owner reads which', async (_, status, reason) => {
  const { requestCode, finish } = start()
  finish(status)
  await expect(requestCode()).rejects.toThrow(reason)
})

test('when an enterprise closes, everybody who has something with it gets it back, or hears of the end', async () => {
  const { world, ask, requestCode, finish, ofShop } = start()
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
  expect([await worksThere(), await inGroups(), isLive()]).toEqual([true, true, true])
  const before = settlementSumOf(world, MEMBER).order_waiting!

  await requestCode()
  await ask(cancellationCalls, 'merchantCancel', { captcha: textMessages(world)[0].code }, OWNER)
  expect(settlementSumOf(world, MEMBER).order_waiting).toBe(before + 5000)
  expect(told(MEMBER)).toContain('会员余额 ¥50.00 已退回钱包')
  expect(told(PARTNER)).toContain('已注销')
  expect(told(PARTNER)).not.toContain('已解散')
  expect(told(APPLICANT)).toContain('拒绝了您的名片申请')
  expect(told(BRAND)).toContain('不再代理您的')
  expect([await worksThere(), await inGroups(), isLive()]).toEqual([false, false, false])
  expect(openAgenciesOf(world, SHOP)).toEqual([])
  expect(ofShop().filter(({ order }) => order.status === orderStatus.unpaid)).toEqual([])

  const counts = await ask(messageCalls, 'messageUnReadCountTips', {}, OWNER)
  expect([counts.publishedEventCount, counts.orderBusinessDeliverCount]).toEqual([undefined, undefined])

  // Nobody would answer.
  const source = sourcesFor(world, { storeCode: SHOP, sourceTypes: '["agent"]', statuses: '[1]' })[0]
  expect(() => applyForCard(world, APPLICANT, SHOP)).toThrow('已停止服务')
  expect(() => applyForGroup(world, SHOP, APPLICANT)).toThrow('已停止服务')
  expect(() => applyForAgency(world, 'M1003', [source])).toThrow('未开放代理')
})
