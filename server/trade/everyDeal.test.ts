import { agencyCalls } from '../../app/core/calls/agency'
import { cartCalls } from '../../app/core/calls/cart'
import { orderCalls } from '../../app/core/calls/orders'
import { payCalls } from '../../app/core/calls/payCalls'
import { payStandInCalls } from '../../app/core/calls/payStandIn'
import { radarCalls } from '../../app/core/calls/radar'
import { rsaEncrypt } from '../../app/core/cipher'
import { goodsVisit } from '../../app/core/followVisit'
import type { BatchOrder } from '../../app/core/types/order'
import { settlementStatus } from '../../app/core/types/settlement'
import { DAY } from '../../app/core/utils/dates'
import { publishCalls } from '../../app/goods/publish/calls'
import { timeText } from '../../app/goods/publish/rules/goodsRequest'
import { LIFETIME } from '../../app/goods/publish/rules/goodsValues'
import { supplyCalls } from '../../app/goods/supply/calls'
import { memberCalls } from '../../app/member/calls'
import { productCalls } from '../../app/product/calls'
import { serverKey } from '../core/keys'
import { demoWorld } from '../core/testing'
import { findGoods, findSource } from '../goods/store'
import { people } from '../people/people'
import { isPending, ledger } from '../wallet/ledger'
import { billsOf } from '../wallet/sums'
import { currentDeals } from './find'
import { chargeBalance, membershipOf, takeBalance } from './members'

const SHOP = { code: 'M1001', owner: '1002' }
const BRAND = { code: 'M1002', owner: '2002' }
const BUYER = '1001'
/** 陆小满, a partner of the shop, and 程一诺 above her. */
const [PARTNER, MANAGER] = ['1005', '1006']
const FRIEND = '1004'

const MEDIA = '{"illustration":["a.png"],"longPicture":["b.png"]}'
const WECHAT = { frpCode: 'WEIXIN_APP' } as const
/** Fen. The brand asks its agents for 6000. */
const PRICE = 10_000
const PENALTY = 1000

/** What a buyer with a balance has paid in, and got as a gift. */
const BALANCE = { own: 4000, gift: 5000 }

/** How the buyer gets the goods; who ends the order, after which steps; what the seller keeps of a refund. */
const kinds = {
  delivered: { typeCode: 'logistics', steps: 'supplier sends, buyer ends', kept: 0 },
  collected: { typeCode: 'logistics', steps: 'seller ends', kept: 0 },
  service: { typeCode: 'service', steps: 'supplier ends', kept: 0 },
  'forgotten service': { typeCode: 'service', steps: '', kept: 0 },
  virtual: { typeCode: 'virtual', steps: 'supplier sends, supplier ends', kept: 0 },
  deposit: { typeCode: 'deposit', steps: '', kept: PENALTY },
  estate: { typeCode: 'deposit', steps: '', kept: 0 },
} as const
type Kind = keyof typeof kinds

/** Under each play type: through whose link the buyer came, and who earns what on the shop's own goods. */
const plays = {
  original: { link: FRIEND, earned: { [SHOP.owner]: 10_000 } },
  universalRebate: { link: FRIEND, earned: { [SHOP.owner]: 9500, [FRIEND]: 500 } },
  inreward: { link: PARTNER, earned: { [SHOP.owner]: 9200, [PARTNER]: 500, [MANAGER]: 300 } },
} as const
type Play = keyof typeof plays

const publishing = {
  original: 'newSkuOriginalEvent',
  universalRebate: 'newSkuRebateEvent',
  inreward: 'newSkuInternalRewardEvent',
} as const
const ordering = {
  original: 'originalEventNewSkuOrder',
  universalRebate: 'rebateEventNewSkuOrder',
  inreward: 'internalRewardSkuOrderNew',
} as const

const { world, ask } = demoWorld()

/** The shop offers goods of its own, or as the brand's agent. */
const publish = async (kind: Kind, play: Play, supplier: typeof SHOP) => {
  const sku = { productSpecs: [{ specCode: 'default', value: '默认' }], properties: '', stock: 99 }
  const terms = { tagCode: 'fruit', returnAble: 1, autoFinishTime: 7, endTime: timeText(world.now() + DAY) }
  const source = {
    ...terms,
    name: kind,
    fileJson: MEDIA,
    typeCode: kinds[kind].typeCode,
    storeCode: supplier.code,
    sourceType: supplier === SHOP ? 'self_sell' : 'agent',
    skus: [{ ...sku, price: 6000, suggestedPrice: PRICE, damagePrice: PENALTY }],
  }
  const { code: productCode } = (await ask(supplyCalls, 'productNew', source, supplier.owner))!
  if (supplier !== SHOP) {
    await ask(agencyCalls, 'productAgentNew', { agentCode: SHOP.code, productCode }, SHOP.owner)
    const { list } = await ask(agencyCalls, 'productAgentPage', { storeCode: supplier.code }, supplier.owner)
    const { code: productAgentCode } = list.find(one => one.productCode === productCode)!
    await ask(agencyCalls, 'productAgentSetStatus', { productAgentCode, status: 2 }, supplier.owner)
  }
  const offer = {
    ...terms,
    title: kind,
    eventFileJson: MEDIA,
    productCode,
    storeCode: SHOP.code,
    addressType: kind === 'collected' ? 'merchant' : 'user',
    skus: [{ ...sku, price: PRICE, bonus: 500, managerBonus: 300 }],
  }
  const { code } = (await ask(publishCalls, publishing[play], offer, SHOP.owner))!
  // Real estate is published on a computer.
  if (kind === 'estate') findSource(world, productCode).typeCode = 'estate'
  return findGoods(world, code)
}

const ways = ['at once', 'through the cart', 'from a balance'] as const
type Way = (typeof ways)[number]

/** What the balance pays, as the buyer reads it before he orders. */
const payFromBalance = async (eventCode: string) => {
  chargeBalance(world, BUYER, SHOP.code, BALANCE.own, { gift: BALANCE.gift, name: '' })
  const choice = { storeCode: SHOP.code, eventCode, properties: '', couponCodes: [] }
  const { allowDeductionBalance } = await ask(memberCalls, 'checkSkuReturnCouponPrice', choice, BUYER)
  const password = await rsaEncrypt('123456', serverKey)
  return { amount: PRICE - allowDeductionBalance, deductBalance: 1, password }
}

/** Follows a link to the goods, and buys a piece of them. */
const buy = async (eventCode: string, play: Play, way: Way): Promise<BatchOrder> => {
  const link = people(world).get(plays[play].link)!.user.code
  await ask(radarCalls, 'collect_pingGoodView', goodsVisit({ code: eventCode } as never, link), BUYER)
  const choice = { eventCode, skuProperties: '', num: 1 }
  const delivery = { address: '文三路1号', linkman: '林晓岚', phone: '13800000001' }
  // Only card goods name their partner in the request.
  const partner = play === 'inreward' ? link : undefined
  const submit = async () => {
    if (way !== 'through the cart') {
      const payment = way === 'at once' ? { amount: PRICE } : await payFromBalance(eventCode)
      const request = { ...choice, ...delivery, price: PRICE, inviteCode: partner }
      const orderCode = await ask(productCalls, ordering[play], request, BUYER)
      return ask(payCalls, 'product', { orderCode, ...payment, ...WECHAT }, BUYER)
    }
    await ask(productCalls, 'cart_new_cart', { ...choice, refUserCode: partner }, BUYER)
    const line = (await ask(cartCalls, 'cart_list', {}, BUYER)).find(one => one.eventCode === eventCode)!
    const carts = [{ cartId: line.id, num: 1, couponIds: [] }]
    const purchase = { carts, vipCouponCodesPram: '[]', amount: PRICE, ...delivery, ...WECHAT }
    return ask(payCalls, 'shopping', purchase, BUYER)
  }
  await ask(payStandInCalls, 'act', { token: (await submit())!.params!.prepayid, action: 'pay' })
  const { list } = await ask(orderCalls, 'memberOrders', { statuses: [2] }, BUYER)
  return list.find(({ items }) => items[0].eventCode === eventCode)!
}

const acts = {
  sends: (orderCodes: string, id: string) =>
    ask(orderCalls, 'submitTrackingNumber', { orderCodes, trackingNumber: '123456' }, id),
  signs: (orderCode: string, id: string) => ask(orderCalls, 'sign', { orderCode }, id),
  ends: (orderCodes: string, id: string) => ask(orderCalls, 'finishBatch', { orderCodes }, id),
}

const take = async (steps: string, { code, user, store, onshelfStore }: BatchOrder) => {
  const ids = { buyer: user.id, supplier: store.userId, seller: onshelfStore.userId }
  for (const step of steps.split(', ').filter(Boolean)) {
    const [who, act] = step.split(' ') as [keyof typeof ids, keyof typeof acts]
    await acts[act](code, ids[who])
  }
}

const refund = async ({ code, store }: BatchOrder) => {
  const claim = { orderCode: code, typeCode: 'refund_order', title: '其它' }
  await ask(orderCalls, 'complain', claim, BUYER)
  const order = await ask(orderCalls, 'info', { code }, store.userId)
  const { code: afterSaleCode } = order!.items[0].afterSale!
  await ask(orderCalls, 'reply', { afterSaleCode, typeCode: 'store_agree', content: '{}' }, store.userId)
}

/** Lets everybody do with an order whatever it allows. */
const endSomehow = async (order: BatchOrder) => {
  const reply = (typeCode: string) => (_: string, id: string) =>
    ask(orderCalls, 'reply', { afterSaleCode: order.afterSale?.code, typeCode, content: '{"a":1}' }, id)
  const replies = ['store_agree', 'upload_return_info', 'store_receive'].map(reply)
  for (const act of [...replies, acts.sends, acts.signs, acts.ends])
    for (const id of [order.user.id, order.store.userId, order.onshelfStore.userId])
      await act(order.code, id).catch(() => null)
}

/** Empties the buyer's balance: what is left of his own money and of the gift. */
const emptyBalance = () => {
  const member = membershipOf(world, BUYER, SHOP.code)!
  const { gift } = member
  return [takeBalance(world, member, ''), gift]
}

/** What people can withdraw of an order, and what its buyer has got back. */
const moneyOf = ({ code }: BatchOrder) => {
  const money: Record<string, number> = {}
  for (const id of [SHOP.owner, BRAND.owner, PARTNER, MANAGER, FRIEND, BUYER])
    for (const { relationCode, type, status, amount } of billsOf(world, id)) {
      const counts = type === 'type_refund' || status === settlementStatus.withdrawable
      if (relationCode === code && counts) money[id] = (money[id] ?? 0) + amount
    }
  return money
}

test('every deal comes to its end, and everybody gets what is his', async () => {
  const found: Record<string, object> = {}
  const expected: typeof found = {}
  const made: { name: string; order: BatchOrder }[] = []
  for (const supplier of [SHOP, BRAND])
    for (const kind of Object.keys(kinds) as Kind[])
      for (const play of Object.keys(plays) as Play[]) {
        const goods = await publish(kind, play, supplier)
        const { steps, kept } = kinds[kind]
        const isSentToShop = kind === 'collected' && supplier !== SHOP
        const earned: Record<string, number> = { ...plays[play].earned }
        if (supplier !== SHOP)
          Object.assign(earned, { [SHOP.owner]: earned[SHOP.owner] - 6000, [BRAND.owner]: 6000 })
        // The page of real estate has no cart.
        for (const way of ways.filter(one => kind !== 'estate' || one !== 'through the cart'))
          for (const end of ['ended', 'refunded']) {
            const name = [kind, play, `of ${supplier.code}`, way, end].join(' ')
            const order = await buy(goods.code, play, way)
            if (end === 'refunded') await refund(order)
            else await take(isSentToShop ? `supplier sends, seller signs, ${steps}` : steps, order)
            made.push({ name, order })
            // The shop bears the gift, out of what it earns itself.
            const spent = way === 'from a balance' ? Math.min(BALANCE.gift, earned[SHOP.owner]) : 0
            expected[name] =
              end === 'ended'
                ? { ...earned, [SHOP.owner]: earned[SHOP.owner] - spent }
                : { [BUYER]: PRICE - kept, ...(kept && { [SHOP.owner]: kept }) }
            if (way !== 'from a balance') continue
            found[`${name}: balance`] = emptyBalance()
            expected[`${name}: balance`] =
              end === 'ended' ? [0, BALANCE.gift - spent] : [BALANCE.own, BALANCE.gift]
          }
      }
  world.clock.advance(8 * DAY)
  for (const { name, order } of made) found[name] = moneyOf(order)
  expect(found).toEqual(expected)

  // Nor is anything of the demo world's own orders stuck.
  const owed = () => ledger(world).filter(bill => isPending(bill) && bill.isOutstanding)
  const waiting = new Set(owed().map(({ relationCode }) => relationCode))
  expect(waiting.size).toBeGreaterThan(10)
  for (const { order } of currentDeals(world)) if (waiting.has(order.code)) await endSomehow(order)
  world.clock.advance(LIFETIME)
  expect(owed().map(({ summary }) => summary)).toEqual([])
})
