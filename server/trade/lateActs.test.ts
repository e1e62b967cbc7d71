import { orderCalls } from '../../app/core/calls/orders'
import { payCalls } from '../../app/core/calls/payCalls'
import { payStandInCalls } from '../../app/core/calls/payStandIn'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import type { SkuEntry } from '../../app/core/types/sku'
import { DAY } from '../../app/core/utils/dates'
import type { StoredSource } from '../goods/store'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { buyCart } from './buying'
import { addToCart } from './carts'
import { wholeCart } from './exampleMarket'
import { BRAND, BUYER, type LateAct, lateStage, playLateAct, SHOP } from './testing'

/** Fen of one piece. */
const PRICE = 10_000
const PENALTY = 1000

const begin = () => {
  const market = lateStage()
  const { world, ask, offer } = market
  const buyer = people(world).get(BUYER)!
  const sku = { properties: '', price: PRICE, stock: 9, damagePrice: PENALTY } as SkuEntry & {
    properties: string
  }
  const voucher = {
    typeCode: 'service',
    autoFinishTime: 7,
    returnAble: 1,
    skus: [sku],
  } satisfies Partial<StoredSource>
  const goods = {
    /** Written off by itself after seven days. */
    voucher: { source: voucher },
    otherVoucher: { source: voucher },
    brandVoucher: { source: voucher, supplier: BRAND.code },
    /** Ends on the third day. */
    deposit: {
      source: { ...voucher, typeCode: 'deposit' },
      event: { endTime: world.now() + 3 * DAY },
    },
    code: { source: { ...voucher, typeCode: 'virtual', autoFinishTime: 0, returnAble: 0 } },
  } as const
  for (const [code, terms] of Object.entries(goods))
    offer({ code, price: PRICE, seller: SHOP.code, ...terms })

  /** An unpaid order of one piece each. */
  const order = (...codes: (keyof typeof goods)[]): BatchOrder => {
    for (const eventCode of codes) addToCart(world, buyer, { eventCode, skuProperties: '', num: 1 })
    const carts = wholeCart(world, buyer)
    return buyCart(world, buyer, { carts, address: '文三路1号' })[0]
  }
  /** Pays an order. The news of a late payment takes three seconds. */
  const pay = async ({ code: orderCode }: BatchOrder, action: 'pay' | 'refuse' | 'late' = 'pay') => {
    const payment = await ask(payCalls, 'product', { orderCode, frpCode: 'WEIXIN_APP' }, BUYER)
    await ask(payStandInCalls, 'act', { token: payment!.params!.prepayid, action }, BUYER)
  }

  return {
    ...market,
    order,
    pay,
    async buy(...codes: (keyof typeof goods)[]): Promise<BatchOrder> {
      const made = order(...codes)
      await pay(made)
      return made
    },
    send: ({ code, store }: BatchOrder) =>
      ask(orderCalls, 'submitTrackingNumber', { orderCodes: code, trackingNumber: 'SF1' }, store.userId),
    claim: ({ items }: BatchOrder, line = 0) =>
      ask(
        orderCalls,
        'complain',
        { orderCode: items[line].code, typeCode: 'refund_order', title: '其它' },
        BUYER,
      ),
    withdraw: ({ afterSale }: BatchOrder) =>
      ask(orderCalls, 'withdraw', { afterSaleCode: afterSale!.code }, BUYER),
    answer: ({ afterSale, store }: BatchOrder, typeCode: 'store_agree' | 'store_refuse') =>
      ask(orderCalls, 'reply', { afterSaleCode: afterSale!.code, typeCode, content: '{}' }, store.userId),
    /** The buyer shows his voucher in the shop. */
    use: ({ code }: BatchOrder) => ask(orderCalls, 'finishBatch', { orderCodes: code }, SHOP.owner),
  }
}
type Stage = ReturnType<typeof begin>

const USED = { [BUYER]: -PRICE, [SHOP.owner]: PRICE }
const PAID_BACK = {}

const claims: LateAct<Stage>[] = [
  {
    name: 'a claim that is refused after the deadline: the buyer can claim again',
    async run({ buy, claim, answer, pass }) {
      const order = await buy('voucher')
      pass(1)
      await claim(order)
      pass(7)
      await answer(order, 'store_refuse')
      pass(5.9)
      await claim(order)
      await answer(order, 'store_agree')
    },
    left: PAID_BACK,
  },
  {
    name: 'a claim that is refused after the deadline: the voucher ends when its own days are over',
    async run({ buy, claim, answer, pass, world }) {
      const order = await buy('voucher')
      pass(1)
      await claim(order)
      pass(7)
      await answer(order, 'store_refuse')
      expect(order.dueTime! - world.now()).toBeCloseTo(6 * DAY, -4)
      pass(5.9)
      expect(order.status).toBe(orderStatus.paid)
      pass(0.2)
      expect(order.status).toBe(orderStatus.completed)
    },
    left: USED,
  },
  {
    name: 'a claim that is withdrawn after the deadline: the voucher can be used',
    async run({ buy, claim, withdraw, use, pass }) {
      const order = await buy('voucher')
      await claim(order)
      pass(8)
      await withdraw(order)
      await use(order)
    },
    left: USED,
  },
  {
    name: 'a deposit whose claim is refused after its end: the buyer can claim again',
    async run({ buy, claim, answer, pass }) {
      const order = await buy('deposit')
      pass(1)
      await claim(order)
      pass(3)
      await answer(order, 'store_refuse')
      pass(1.9)
      await claim(order)
      await answer(order, 'store_agree')
    },
    left: { [BUYER]: -PENALTY, [SHOP.owner]: PENALTY },
  },
  {
    name: 'a claim for one of two vouchers that is granted after the deadline: the other one can be used',
    async run({ buy, claim, answer, use, pass }) {
      const order = await buy('voucher', 'otherVoucher')
      await claim(order, 1)
      pass(8)
      await answer(order, 'store_agree')
      await use(order)
    },
    left: USED,
  },
  {
    name: 'a claim when seller or supplier want to close: they answer it first',
    async run({ buy, claim, answer, close }) {
      const order = await buy('brandVoucher')
      await claim(order)
      for (const { owner } of [SHOP, BRAND]) await expect(close(owner)).rejects.toThrow('1笔售后未处理')
      await answer(order, 'store_agree')
      for (const { owner } of [SHOP, BRAND]) await close(owner)
    },
    left: PAID_BACK,
  },
  {
    name: 'a claim when the shop is taken down: its owner still answers',
    async run({ buy, claim, answer, control }) {
      const order = await buy('voucher')
      await claim(order)
      await control('takedown', { merchantCode: SHOP.code })
      await answer(order, 'store_agree')
    },
    left: PAID_BACK,
  },
  {
    name: 'a claim when its buyer wants to remove his account: it ends first',
    async run({ buy, claim, answer, leave }) {
      const order = await buy('voucher')
      await claim(order)
      await expect(leave(BUYER)).rejects.toThrow('1笔售后未处理')
      await answer(order, 'store_agree')
      await leave(BUYER)
    },
    left: PAID_BACK,
  },
]

const codes: LateAct<Stage>[] = [
  {
    name: 'a voucher that is not paid back when its buyer wants to remove his account: he gets its code first',
    async run({ buy, send, leave, use }) {
      const order = await buy('code')
      await expect(leave()).rejects.toThrow('1笔订单未完成')
      await send(order)
      await leave()
      await use(order)
    },
    left: USED,
  },
]

const payments: LateAct<Stage>[] = [
  {
    name: 'money that arrives after the deadline of its order: it goes back',
    async run({ world, order, pay, pass }) {
      const made = order('voucher')
      pass(0.99999)
      await pay(made, 'late')
      pass(1)
      expect(made.status).toBe(orderStatus.cancelled)
      expect(messagesOf(world, BUYER, 'system').map(({ content }) => content)).toContain(
        '「voucher」已失效，您支付的 ¥100.00 将原路退回',
      )
    },
    left: PAID_BACK,
  },
  {
    name: 'a payment that the bank refuses: the order can be paid until its deadline',
    async run({ order, pay, use, pass }) {
      const made = order('voucher')
      await pay(made, 'refuse')
      pass(0.9)
      await pay(made)
      await use(made)
    },
    left: USED,
  },
  {
    name: 'a voucher that was paid and is not used: it ends with its own days, and a claim comes too late',
    async run({ order, pay, claim, pass }) {
      const made = order('voucher')
      await pay(made)
      pass(7.1)
      await expect(claim(made)).rejects.toThrow('该商品不支持发起售后')
    },
    left: USED,
  },
]

test.each([...claims, ...codes, ...payments])('$name', async act => playLateAct(begin(), act))
