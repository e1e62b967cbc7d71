/*
 * Runs the removal of an account against a fresh demo world in each case, and checks what refuses
 * it, what ends with it and what others can still read. Some tests take the way of the app, which
 * asks for a code and then applies with it, so the refusals count there too. Others call
 * `removeAccount` directly, which asks for no code and refuses nothing on account of orders or
 * money. Values that the removal overwrites are copied into locals first, while objects it changes
 * in place are compared afterwards.
 */
import { accountCalls } from '../../app/core/calls/accounts'
import { inviteCodeCalls } from '../../app/core/calls/inviteCode'
import { orderCalls } from '../../app/core/calls/orders'
import { settlementStatus } from '../../app/core/types/settlement'
import { titlePayRecord } from '../../app/core/utils/payRecord'
import { memberCalls } from '../../app/liveplay/calls'
import { decideApplication, waitingApplications } from '../applications/cardApplications'
import { livingCards } from '../cards/cards'
import { demoWorld } from '../core/testing'
import { groups } from '../groups/store'
import { messagesOf } from '../messages/store'
import { send } from '../messenger/sending'
import { membersOf, occasions } from '../occasions/store'
import { people } from '../people/people'
import { customerLinks } from '../team/customerLinks'
import { applyAfterSale, replyAfterSale } from '../trade/afterSale'
import { buyNow } from '../trade/buying'
import { buyerOf, storeOf } from '../trade/deals'
import { exampleMarket } from '../trade/exampleMarket'
import { currentDeals } from '../trade/find'
import { chargeBalance, memberships } from '../trade/members'
import { openPayment, settlePayment } from '../trade/paying'
import { billsOf } from '../wallet/sums'
import { removeAccount } from './removal'
import { textMessages } from './texts'

/**
 * Appears twice: his commissions first refuse the removal, and in the last test he can go once
 * those bills are settled.
 */
const PARTNER = '1006'

/**
 * `remove` has to ask for the code before it applies, because it reads the code from the newest
 * text message, which stands at index 0.
 */
const start = () => {
  const { world, ask } = demoWorld()
  const requestCode = (userId: string) => ask(accountCalls, 'personalProfileDeleteCaptcha', {}, userId)
  const remove = async (userId: string) => {
    await requestCode(userId)
    await ask(accountCalls, 'personalProfileDeleteApply', { captcha: textMessages(world)[0].code }, userId)
  }
  return { world, ask, requestCode, remove }
}

// The refusal is expected as early as the request for a code, so no text message is needed.
// `toThrow` looks for a part of the message, which is why the advice at the end of each text is
// left out.
test.each([
  ['an owner', '1002', '请先注销您的企业“杭州青禾鲜果贸易有限公司”'],
  ['a buyer who waits', '3010', '还有1笔订单未完成（水果月卡 每周一箱）'],
  ['a partner with commissions', PARTNER, '钱包里还有¥185.00未提现到账'],
])('the account of %s stays', async (_, userId, reason) => {
  await expect(start().requestCode(userId)).rejects.toThrow(reason)
})

// The application is fetched before the removal, since the waiting list no longer yields it
// afterwards. Deciding on the old object must then fail too, so a list read earlier cannot bring a
// card to a removed account.
test('nobody who has removed his account still waits for a card, or gets it', async () => {
  const { world, remove } = start()
  const asked = waitingApplications(world, 'M1001').find(({ userId }) => userId === '3005')!
  await remove('3005')
  expect(waitingApplications(world, 'M1001')).not.toContain(asked)
  expect(() => decideApplication(world, asked, true)).toThrow('该申请已处理')
})

// The account becomes an admin first, so its absence from the list afterwards comes from the
// removal and not from never having had the office.
test('nobody can write to an account that was removed, or give it an office', async () => {
  const { world, ask } = start()
  const [gone, host, chatroomId] = ['3005', '1002', '9001']
  await ask(memberCalls, 'addChatroomAdmin', { chatroomId, userId: gone }, host)
  const admins = async () =>
    (await ask(memberCalls, 'chatroomAdminsList', { chatroomId }, host)).map(({ userId }) => userId)
  expect(await admins()).toContain(gone)
  removeAccount(world, people(world).get(gone)!)
  expect(await admins()).not.toContain(gone)
  await expect(ask(memberCalls, 'addChatroomAdmin', { chatroomId, userId: gone }, host)).rejects.toThrow()
  // The filter is part of 已注销用户, the nickname that each removed account gets, so the search would
  // find the account if removed ones were not left out.
  expect(await ask(memberCalls, 'chatroomSearchUser', { filter: '注销' }, host)).toEqual([])
  expect(() => send(world, host, gone, 0, { type: 'text', text: '在吗', from: host })).toThrow('已注销账户')
})

// The order matters: the plain member goes first, because the occasion is gone after its creator's
// removal and could no longer show that it outlives a member. `toBe` checks that it is still the
// same object, not a new one with equal content.
test('an occasion ends with the account of its creator, and goes on without others', () => {
  const { world } = start()
  const [first] = [...occasions(world).values()]
  const [creator, member] = membersOf(world, first).map(({ userId }) => userId)
  removeAccount(world, people(world).get(member)!)
  expect(occasions(world).get(first.id)).toBe(first)
  expect(membersOf(world, first).map(({ userId }) => userId)).toEqual([creator])
  removeAccount(world, people(world).get(creator)!)
  expect([...occasions(world).keys()]).not.toContain(first.id)
})

test('nobody reads any more who a former customer, visitor or giver was', async () => {
  const { world, ask } = start()
  const [gone, owner, merchantCode] = ['3004', '1002', 'M1001']
  // Name and phone are copied now, because the removal replaces the user record and the old values
  // could not be looked up later.
  const { nickname, phone } = people(world).get(gone)!.user
  const read = async () => {
    const orders = await ask(
      orderCalls,
      'storeOrders',
      { storeCode: merchantCode, pageIndex: 1, pageLimit: 100 },
      owner,
    )
    const visits = messagesOf(world, owner, 'visitor')
    // Gives one boolean for each of orders, visits and bills: true if the name or the phone occurs
    // anywhere in its JSON, whatever the field.
    return [orders, visits, billsOf(world, owner)].map(all =>
      [nickname, phone].some(one => JSON.stringify(all).includes(one!)),
    )
  }
  // Without this first check, the later one would also pass in a world where the owner never had a
  // trace of the customer.
  expect(await read()).toEqual([true, true, true])
  removeAccount(world, people(world).get(gone)!)
  expect(await read()).toEqual([false, false, false])
})

test('a balance with an enterprise is paid back when its member removes his account', () => {
  const { world } = start()
  const [member] = memberships(world)
  // The amount is taken out before the removal, which sets `member.balance` to 0 on this very
  // object.
  const { userId, balance: amount } = member
  removeAccount(world, people(world).get(userId)!)
  expect(member.balance).toBe(0)
  expect(billsOf(world, userId)).toContainEqual(expect.objectContaining({ type: 'type_refund', amount }))
})

// Amounts are in fen. The charge makes 10,000 of own money plus a gift of 1,200, and own money is
// spent first. After 4,000 there are 6,000 left to return; 10,700 uses up the 10,000 and 700 of
// the gift, and the remaining 500 of the gift is not paid out. An order that was paid back
// restores the full 10,000.
test.each([
  ['nothing', 0, false, 10_000],
  ['less than he has paid', 4000, false, 6000],
  ['more than he has paid', 10_700, false, 0],
  ['an order that was paid back', 10_700, true, 10_000],
])('of ¥100 with a gift of ¥12, spent on %s, his own money comes back', (_, price, isRefunded, left) => {
  const { world, buyer, offer } = exampleMarket()
  chargeBalance(world, buyer.id, 'M1001', 10_000, { gift: 1200, name: '充值加赠' })
  // A price of 0 stands for no purchase at all, so the balance is untouched when the account goes.
  if (price) {
    offer({ code: 'A', price, source: { typeCode: 'service', returnAble: 1 } })
    const me = buyerOf(buyer.id)
    const asked = { eventCode: 'A', skuProperties: '', num: '1', price: String(price) }
    const { code: orderCode } = buyNow(world, buyer, asked)
    // The whole price comes out of the balance; the dearest order, 10,700, still fits into the
    // 11,200 there.
    settlePayment(world, openPayment(world, buyer.id, orderCode, { useBalance: true, amount: 0 }), '')
    if (isRefunded) {
      // The refund takes both sides: the buyer files it, and the store agrees using the code found
      // on the first line of the returned order.
      const claim = { orderCode, typeCode: 'refund_order', title: '不想要了' } as const
      const [line] = applyAfterSale(world, me, claim).order.items
      const answer = { afterSaleCode: line.afterSale!.code, typeCode: 'store_agree', content: '' } as const
      replyAfterSale(world, storeOf('M1001'), answer)
    }
  }
  removeAccount(world, buyer)
  // The title separates the returned balance from other bills of the buyer, such as the refund of
  // an order. If nothing is due, no bill may exist, not even one of 0.
  const returned = billsOf(world, buyer.id).filter(bill => titlePayRecord(bill) === '会员余额退回')
  expect(returned.map(({ amount }) => amount)).toEqual(left ? [left] : [])
})

test('cards, groups, bindings and the invite code end with an account', async () => {
  const { world, ask, remove } = start()
  currentDeals(world)
  // His commissions would refuse the removal, as the first table shows, so each bill is marked as
  // settled in place.
  for (const bill of billsOf(world, PARTNER)) bill.status = settlementStatus.settled
  const { code } = people(world).get(PARTNER)!.user
  // A link counts whether he is its partner or its customer, but only while it is bound: an
  // unbound one may stay in the list.
  const left = () => [
    livingCards(world).some(card => card.userId === PARTNER),
    [...groups(world).values()].some(group => group.affiliations.includes(PARTNER)),
    customerLinks(world).some(link => link.isBound && [link.partnerId, link.customerId].includes(PARTNER)),
  ]
  expect(left()).toEqual([true, true, true])
  await remove(PARTNER)
  expect(left()).toEqual([false, false, false])
  // The removed user record keeps its `code`, so this shows that a code still on record no longer
  // works as an invitation.
  await expect(ask(inviteCodeCalls, 'personalSetInviteCode', { inviteCode: code }, '1001')).rejects.toThrow(
    '邀请码不存在',
  )
})
