import { constants, createPublicKey, publicEncrypt } from 'node:crypto'
import { payCalls } from '../../app/core/calls/payCalls'
import { payOrderCalls } from '../../app/core/calls/payOrders'
import { payStandInCalls } from '../../app/core/calls/payStandIn'
import { MINUTE } from '../../app/core/utils/dates'
import { textMessages } from '../account/texts'
import { serverKey } from '../core/keys'
import { demoWorld } from '../core/testing'
import { people } from '../people/people'
import { province } from '../places/areas'
import { addToCart, cartOf, carts } from '../trade/carts'
import { heldCoupons } from '../trade/coupons'
import { currentDeals } from '../trade/find'
import { membershipOf } from '../trade/members'

const ZHEJIANG = province('浙江').code
const MEMBER = '1008'
/**
 * Needs at least one unpaid order in the demo data: the tests take the first without checking.
 */
const BUYER = '1001'
const WECHAT = { frpCode: 'WEIXIN_APP' } as const

/**
 * Encrypts a pay password as the client has to send it. The key parts are hex, while a JWK wants
 * base64url of the bytes: 010001 becomes AQAB. The hex needs an even number of digits, since
 * Buffer drops a half byte at the end.
 */
const seal = (pin: string) => {
  const [n, e] = [serverKey.modulus, serverKey.exponent].map(hex =>
    Buffer.from(hex, 'hex').toString('base64url'),
  )
  const key = createPublicKey({ key: { kty: 'RSA', n, e }, format: 'jwk' })
  // Padding and hash have to match those the server decrypts with, or even the right password
  // could not be read.
  const options = { key, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' }
  return publicEncrypt(options, Buffer.from(pin)).toString('base64')
}

const platform = () => {
  const { world, ask } = demoWorld()
  // Reads the deals anew on each call, so a test sees what a payment has changed since; status 1
  // here means an order that waits for payment.
  const unpaid = (userId: string) =>
    currentDeals(world)
      .map(({ order }) => order)
      .filter(({ user, status }) => user.id === userId && status === 1)
  // Asks in the name of the given user, and gives undefined when the pay order is not his.
  const stateOf = async (orderNum: string, userId: string) =>
    (await ask(payOrderCalls, 'biz_user_settlement_info', { orderNum }, userId))?.status
  // Passes no user: the token alone names the payment.
  const act = (token: string, action: string) => ask(payStandInCalls, 'act', { token, action })
  return { world, ask, unpaid, stateOf, act }
}

test('a new payment closes the former one, and paid orders are not paid again', async () => {
  const { ask, unpaid, stateOf, act } = platform()
  // All unpaid orders go into one payment, as codes joined by commas.
  const orderCodes = unpaid(BUYER)
    .map(({ code }) => code)
    .join()
  const first = (await ask(payCalls, 'batchProduct', { orderCodes, ...WECHAT }, BUYER))!
  const second = (await ask(payCalls, 'batchProduct', { orderCodes, ...WECHAT }, BUYER))!
  expect(await stateOf(first.orderNo, BUYER)).toBe(5)
  // The second payment has the same subjects, so opening it has failed the first, whose token is
  // refused from then on.
  await expect(act(first.params!.prepayid, 'pay')).rejects.toThrow('订单已支付或已关闭')
  await act(second.params!.prepayid, 'pay')
  expect(await stateOf(second.orderNo, BUYER)).toBe(4)
  expect(await stateOf(second.orderNo, MEMBER)).toBeUndefined()
  expect(unpaid(BUYER)).toEqual([])
  await expect(ask(payCalls, 'batchProduct', { orderCodes, ...WECHAT }, BUYER)).rejects.toThrow(
    '订单状态已改变',
  )
})

test('late money arrives later; until then nothing else is paid', async () => {
  const { world, ask, unpaid, stateOf, act } = platform()
  const [{ code: orderCode }] = unpaid(BUYER)
  const pay = () => ask(payCalls, 'product', { orderCode, ...WECHAT }, BUYER)
  const { orderNo, params } = (await pay())!
  await act(params!.prepayid, 'late')
  // The channel has taken the money, but the pay order stays open until the news is there.
  expect(await stateOf(orderNo, BUYER)).toBe(1)
  // Closing the former payment here would lose money that is already taken, so a new one is
  // refused instead.
  await expect(pay()).rejects.toThrow('支付结果确认中')
  // Beyond the 3000 ms that late news takes.
  world.clock.advance(5000)
  expect(await stateOf(orderNo, BUYER)).toBe(4)
})

test('late money arrives also when its buyer has left the payment', async () => {
  const { world, ask, unpaid, act } = platform()
  const [{ code: orderCode }] = unpaid(BUYER)
  const { params } = (await ask(payCalls, 'product', { orderCode, ...WECHAT }, BUYER))!
  await act(params!.prepayid, 'late')
  // Nobody asks for the pay order after this, so settling rests on the timer that the late action
  // has set.
  world.clock.advance(5000)
  expect(unpaid(BUYER).map(({ code }) => code)).not.toContain(orderCode)
})

/** The member of a shop with ¥50 of balance there puts apples into the cart. */
const cart = () => {
  const market = platform()
  const { world } = market
  const buyer = people(world).get(MEMBER)!
  // Empties the carts of everybody, so that the line added below is the only one the tests find.
  carts(world).clear()
  // Goods that the member has bought before supply an event code and specifications that exist.
  const apples = [...currentDeals(world)].find(({ order }) => order.user.id === MEMBER)!.bought[0]
  addToCart(world, buyer, { eventCode: apples.eventCode, skuProperties: apples.skuProperties, num: 5 })
  const [line] = cartOf(world, buyer)
  const balance = () => membershipOf(world, MEMBER, 'M1001')!.balance
  // What the caller passes is spread last and so replaces the defaults, such as the frpCode of a
  // channel that is off.
  const submit = (more: object) => {
    const carts = [{ cartId: line.id, num: line.num, couponIds: [] }]
    const delivery = { address: '文三路1号', provinceCode: ZHEJIANG, vipCouponCodesPram: '[]' }
    return market.ask(payCalls, 'shopping', { carts, ...delivery, ...WECHAT, ...more }, MEMBER)
  }
  return { ...market, balance, submit, cart: () => cartOf(world, buyer) }
}

// Each row has a title, the fields that spoil an otherwise valid submission, and the refusal it
// meets. A refusal must come before anything is kept: the line stays, no order appears and the
// balance is still 5000 fen.
test.each([
  ['another amount', { amount: 1 }, '支付金额有变动'],
  ['a wrong pay password', { deductBalance: 1, password: seal('000000') }, '支付密码错误'],
  ['no pay password', { deductBalance: 1 }, '数据解密失败'],
  ['a channel that is off', { frpCode: 'WEIXIN_APP2' }, '该支付方式暂不可用'],
])('%s buys nothing and leaves the cart as it was', async (_, more, message) => {
  // The cart reader needs another name here: a const called cart would hide the helper that this
  // same line calls.
  const { submit, cart: lines, unpaid, balance } = cart()
  await expect(submit(more)).rejects.toThrow(message)
  expect(lines()).toHaveLength(1)
  expect(unpaid(MEMBER)).toEqual([])
  expect(balance()).toBe(5000)
})

test('the balance pays its part of a cart with the right pay password, and comes back when nobody pays the rest', async () => {
  const { submit, unpaid, balance, ask } = cart()
  const password = seal('123456')
  // The password is right but the amount is not. This refusal must hold no balance, or the next
  // submission could not use the 5000.
  await expect(submit({ deductBalance: 1, password, amount: 1 })).rejects.toThrow('支付金额有变动')
  const { params } = (await submit({ deductBalance: 1, password }))!
  const asked = await ask(payStandInCalls, 'payment', { token: params!.prepayid })
  const [order] = unpaid(MEMBER)
  expect(balance()).toBe(0)
  // The channel collects only the rest: an order of 8000 fen leaves 3000 after the balance.
  expect(asked.amount).toBe(order.totalPrice - 5000)
  // Paying the same order without the balance closes the former payment, which gives its 5000
  // back; the amount is therefore the full price again.
  await ask(payCalls, 'product', { orderCode: order.code, amount: order.totalPrice, ...WECHAT }, MEMBER)
  expect(balance()).toBe(5000)
})

// The last column is the balance right after the action. Cancelling frees it at once, while an
// unanswered or late payment goes on holding it.
test.each([
  ['is given up', 'cancel', 5000],
  ['stays without an answer', '', 0],
  ['is on its way', 'late', 0],
])('what the balance has paid of a payment that %s', async (_, action, free) => {
  const { submit, balance, act, unpaid, world } = cart()
  const { params } = (await submit({ deductBalance: 1, password: seal('123456') }))!
  if (action) await act(params!.prepayid, action)
  expect(balance()).toBe(free)
  // This is just the time after which an unpaid payment closes. Late money arrives within it, so
  // that order is paid and the balance stays spent; in the other rows the 5000 returns and the
  // order still waits.
  world.clock.advance(15 * MINUTE)
  expect([balance(), unpaid(MEMBER).length]).toEqual(action === 'late' ? [0, 0] : [5000, 1])
})

test('pay orders that are opened at the same moment have numbers of their own', async () => {
  const { ask, unpaid } = platform()
  // Holds the time still at the present moment, so that numbers made from it can differ only in
  // their counter.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now())
  const [{ code: orderCode }] = unpaid(BUYER)
  const pay = async () => (await ask(payCalls, 'product', { orderCode, ...WECHAT }, BUYER))!.orderNo
  const numbers = new Set<string>()
  // Each payment closes the one before but stays in the map, whose size goes into the number: the
  // ending grows by one each time.
  for (let i = 0; i < 300; i++) numbers.add(await pay())
  // Comes before the assertion, so that a wrong count does not leave the time frozen for later
  // tests.
  jest.restoreAllMocks()
  expect(numbers.size).toBe(300)
})

test('a card pays with the code that the bank has sent', async () => {
  const { world, ask, unpaid, stateOf } = platform()
  const [{ code: orderCode }] = unpaid(BUYER)
  const [card] = await ask(payOrderCalls, 'bankerCard_list', {}, BUYER)
  const { orderNo } = (await ask(payCalls, 'product', { orderCode, frpCode: 'BANK' }, BUYER))!
  // Here orderCode carries the number of the pay order, not the code of the order being paid. The
  // text message and the signing get the same card details.
  const params = {
    orderCode: orderNo,
    payerName: card.name,
    payerBankCardNo: card.bankCard,
    payerMobile: card.phone,
  }
  await ask(payOrderCalls, 'join_pay_unipay_bank_sms', params, BUYER)
  const sign = (smsCode: string) =>
    ask(payOrderCalls, 'join_pay_unipay_bank_sign_pay', { ...params, smsCode }, BUYER)
  // A wrong code comes back as an answer, not as an error, and leaves the pay order open for
  // another try.
  expect((await sign('none'))?.params?.rb_Msg).toBe('短信验证码错误，请重新输入')
  expect(await stateOf(orderNo, BUYER)).toBe(1)
  expect((await sign(textMessages(world)[0].code!))?.params?.ra_Status).toBe(100)
  expect(await stateOf(orderNo, BUYER)).toBe(4)
})

test('a charge of the balance brings what its coupon adds, once', async () => {
  const { world, ask, act } = platform()
  const { code: couponCode } = heldCoupons(world).find(
    ({ record }) => record.typeCode === 'pre_charge_coupon',
  )!.record
  const charge = { merchantCode: 'M1001', couponCode, amount: 10_000, ...WECHAT }
  const order = (await ask(payCalls, 'memberRecharge', charge, MEMBER))!
  await act(order.params!.prepayid, 'pay')
  // In fen: ¥50 held before, ¥100 charged and ¥12 from the coupon make 16200.
  expect(membershipOf(world, MEMBER, 'M1001')!.balance).toBe(5000 + 10_000 + 1200)
  // The first charge has used up the coupon, so the same request is refused as a whole.
  await expect(ask(payCalls, 'memberRecharge', charge, MEMBER)).rejects.toThrow('优惠券已失效')
})
