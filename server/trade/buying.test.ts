import type { OrderItem } from '../../app/core/types/order'
import type { SkuEntry } from '../../app/core/types/sku'
import { filterMero } from '../../app/core/utils/memo'
import { calculationParam } from '../../app/member/calculationParam'
import { visitedPlace } from '../../app/order/blocks/orderPlaces'
import { cartGroups, tick } from '../../app/product/cart/cartGroups'
import { cartPayment } from '../../app/product/cart/cartPayment'
import { checkoutOf } from '../../app/product/cart/checkout'
import { undeliveredLines, withFreight } from '../../app/product/cart/checkoutFreight'
import { checkoutTotal, couponCarts } from '../../app/product/cart/checkoutTotal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { freightTemplates } from '../freight/templates'
import { findGoods } from '../goods/store'
import { couponsOf, removeCoupons } from '../member/coupons'
import { province } from '../places/areas'
import { applyAfterSale, replyAfterSale } from './afterSale'
import { buyCart, buyNow } from './buying'
import { calculateCart } from './calculation'
import { addToCart, cartOf } from './carts'
import { goodsCoupons } from './coupons'
import { buyerOf, type Party, storeOf } from './deals'
import { exampleMarket, wholeCart } from './exampleMarket'
import { findDeals } from './find'
import { cartRules } from './freight'
import { cancelOrders } from './fulfilment'
import { chargeBalance } from './members'
import { openPayment, settlePayment } from './paying'
import { attend } from './shares'

const ZHEJIANG = province('浙江').code
const address = { linkman: '林晓岚', phone: '13800000001', address: '文三路1号', provinceCode: ZHEJIANG }

/** The seller M1001 agrees to the refund of a line. */
const refundLine = (world: World, buyer: Party, line: OrderItem) => {
  applyAfterSale(world, buyer, { orderCode: line.code, typeCode: 'refund_order', title: '其它' })
  const { code: afterSaleCode } = line.afterSale!
  replyAfterSale(world, storeOf('M1001'), { afterSaleCode, typeCode: 'store_agree', content: '' })
}

/** A request that buys one piece, as texts. */
const wish = (eventCode: string, price: number, changes = {}) => ({
  eventCode,
  skuProperties: '',
  num: '1',
  price: String(price),
  ...address,
  ...changes,
})

test('the platform charges for a cart what the checkout shows, to the fen', () => {
  const { world, buyer, offer, give, stockOf } = exampleMarket()
  const template = [...freightTemplates(world).values()].find(one => one.storeCode === 'M1001')!
  offer({
    code: 'A',
    price: 3333,
    event: { playSkus: [{ skuProperties: '', discountPrice: 101 }] },
    source: { logistictempCode: template.code },
  })
  offer({ code: 'B', price: 1999, supplier: 'M1007' })
  offer({ code: 'C', price: 777, source: { typeCode: 'service' }, event: { addressType: 'merchant' } })
  offer({ code: 'D', price: 5000, seller: 'M1007' })
  offer({ code: 'E', price: 4580, source: { typeCode: 'fresh' } })
  chargeBalance(world, buyer.id, 'M1001', 50_000)
  give('V1', { typeCode: 'discount_coupon', discountYuan: 8.5 })
  attend(world, buyer.id, findGoods(world, 'A'))
  for (const [eventCode, num] of [
    ['A', 3],
    ['B', 2],
    ['C', 1],
    ['D', 1],
    ['E', 2],
  ] as const) {
    addToCart(world, buyer, { eventCode, skuProperties: '', num })
  }

  const groups = cartGroups(cartOf(world, buyer))
  const all = groups.flatMap(({ lines }) => lines)
  const { merchantData } = checkoutOf(groups, tick(new Set(), all, true))!
  const rules = cartRules(
    all.map(({ event }) => event.product),
    ZHEJIANG,
  )
  const stores = withFreight(merchantData, rules)
  const asked = calculationParam(couponCarts(stores), undeliveredLines(stores))
  const calculations = Object.fromEntries(
    calculateCart(world, buyer, asked, false, ZHEJIANG).map(one => [one.storeCode, one]),
  )
  const shown = checkoutTotal(stores, calculations, true)
  const orders = buyCart(world, buyer, cartPayment(stores, calculations, address))

  expect(orders.reduce((sum, { totalPrice }) => sum + totalPrice, 0)).toBe(shown.totalPrice)
  const bill = openPayment(world, buyer.id, orders.map(({ code }) => code).join(), { useBalance: true })
  expect(bill).toMatchObject({ amount: shown.payPrice, balance: shown.balance })
  expect(calculations.M1001.couponPrice).toBeGreaterThan(0)
  const parties = orders.map(one => `${one.storeCode} ${one.onshelfStoreCode} ${one.addressType}`)
  expect(parties.sort()).toEqual([
    'M1001 M1001 merchant',
    'M1001 M1001 merchant',
    'M1001 M1001 user',
    'M1007 M1001 user',
    'M1007 M1007 user',
  ])
  expect(orders.every(({ code }) => /^\d{12}$/.test(code))).toBe(true)
  expect(cartOf(world, buyer)).toEqual([])
  expect(stockOf('A')).toBe(6)
})

test('a cart becomes an order for each place to visit and for each serial code', () => {
  const { world, buyer, offer } = exampleMarket()
  const stall = { address: '市集3号', lng: 120, lat: 30 }
  const project = { address: '湖边1号', lng: '120', lat: '30', estateExpandModules: [] }
  for (const [code, typeCode, place] of [
    ['到店', 'service', {}],
    ['同店', 'service', {}],
    ['市集', 'service', stall],
    ['串码', 'virtual', {}],
    ['门票', 'virtual', stall],
    ['发货', 'logistics', {}],
    ['同寄', 'logistics', stall],
    ['楼盘', 'estate', {}],
  ] as const) {
    const orderRealEstateAttach = typeCode === 'estate' ? project : undefined
    offer({ code, source: { typeCode, orderRealEstateAttach }, event: place })
    addToCart(world, buyer, { eventCode: code, skuProperties: '', num: 1 })
  }
  const orders = buyCart(world, buyer, { carts: wholeCart(world, buyer), ...address })
  const shop = findEnterprise(world, 'M1001').addr
  expect(orders.map(one => [...one.items.map(line => line.eventTitle), visitedPlace(one).addr])).toEqual([
    ['到店', '同店', shop],
    ['市集', stall.address],
    ['串码', shop],
    ['门票', stall.address],
    ['发货', '同寄', address.address],
    ['楼盘', project.address],
  ])
})

test('only what the goods offer reads as a choice of the buyer', () => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', source: { attachSpecList: [{ text: '口味', values: ['辣'] }] } })
  const order = buyNow(world, buyer, wish('A', 2000, { customerOrderMemo: '口味:辣&规格:换 8斤' }))
  expect(order.items[0].customerOrderMemo).toBe('口味:辣')
  expect(filterMero(order.customerOrderMemo)).toMatchObject({ Memos: '规格：换 8斤' })
})

test.each([
  ['too many pieces', { num: '10' }, '库存数量不足'],
  ['no piece', { num: '0' }, '购买数量不能小于1！'],
  ['less than a piece', { num: '-2' }, '购买数量不能小于1！'],
  ['a SKU that does not exist', { skuProperties: 'size=L' }, '请选择产品规格'],
  ['another price', { price: '1' }, '商品价格已变动，请刷新后重试'],
  ['a coupon of others', { vipCouponCodes: '["V9"]' }, '优惠券已失效，请重新选择'],
  ['no address', { address: '' }, '请选择收货地址！'],
])('an order for %s is refused, and nothing is taken', (_, changes, message) => {
  const { world, buyer, offer, stockOf } = exampleMarket()
  offer({ code: 'A' })
  expect(() => buyNow(world, buyer, wish('A', 2000, changes))).toThrow(message)
  expect(stockOf('A')).toBe(9)
})

test('an undelivered province is refused by its name', () => {
  const { world, buyer, offer } = exampleMarket()
  const template = [...freightTemplates(world).values()].find(one => one.notlogisticAreaList.length)!
  const [{ provinceCode, provinceName }] = template.notlogisticAreaList
  offer({ code: 'A', source: { logistictempCode: template.code } })
  expect(() => buyNow(world, buyer, wish('A', 2000, { provinceCode }))).toThrow(
    `该商品不支持 ${provinceName} 地区`,
  )
})

test.each(['cancelled by its buyer', 'not paid in time', 'refunded as a whole'])(
  'an order that is %s gives back all that it held',
  how => {
    const { world, buyer, offer, give, stockOf } = exampleMarket()
    const playSkus = [{ skuProperties: '', discountPrice: 100 }]
    offer({ code: 'A', event: { playSkus }, source: { returnAble: 1 } })
    give('V1', { typeCode: 'cash_coupon', cashAmountYuan: 5 })
    const { coupon } = attend(world, buyer.id, findGoods(world, 'A'))
    const discounts = { num: '2', vipCouponCodes: '["V1"]', couponIds: JSON.stringify([coupon!.id]) }
    const order = buyNow(world, buyer, wish('A', 2000, discounts))
    expect(order.totalPrice).toBe(4000 - 200 - 500)
    expect(() => buyNow(world, buyer, wish('A', 2000, { vipCouponCodes: '["V1"]' }))).toThrow('优惠券已失效')

    const me = buyerOf(buyer.id)
    if (how === 'not paid in time') world.clock.advance(25 * 3_600_000)
    else if (how === 'refunded as a whole') {
      settlePayment(world, openPayment(world, buyer.id, order.code), '微信支付')
      refundLine(world, me, order.items[0])
    } else cancelOrders(world, me, order.items[0].code)
    const { status, payPrice } = findDeals(world, order.code, me)[0].order
    expect([status, payPrice]).toEqual(how === 'refunded as a whole' ? [4, 3300] : [0, 0])
    expect(stockOf('A')).toBe(9)
    const again = buyNow(world, buyer, wish('A', 2000, discounts))
    expect(again.totalPrice).toBe(3300)
  },
)

test('a coupon of several orders, cleared as used, comes back once all of them are refunded, line by line', () => {
  const { world, buyer, offer, give } = exampleMarket()
  give('V1', { typeCode: 'cash_coupon', cashAmountYuan: 5 })
  for (const [code, typeCode] of [
    ['A', 'logistics'],
    ['B', 'logistics'],
    ['C', 'virtual'],
  ] as const) {
    offer({ code, source: { returnAble: 1, typeCode } })
    addToCart(world, buyer, { eventCode: code, skuProperties: '', num: 1 })
  }
  const carts = wholeCart(world, buyer)
  const vipCouponCodesPram = JSON.stringify([{ storeCode: 'M1001', vipCouponCodes: ['V1'] }])
  const orders = buyCart(world, buyer, { carts, vipCouponCodesPram, ...address })
  const codes = orders.map(({ code }) => code).join()
  settlePayment(world, openPayment(world, buyer.id, codes), '微信支付')
  removeCoupons(world, buyer.id, 'M1001', [2])
  const lines = orders.flatMap(({ items }) => items)
  const usableAndShown = lines.map(line => {
    refundLine(world, buyerOf(buyer.id), line)
    return [goodsCoupons, couponsOf].map(list => list(world, buyer.id, 'M1001').length)
  })
  expect([orders.length, ...usableAndShown]).toEqual([2, [0, 0], [0, 0], [1, 1]])
})

test('a coupon that saves nothing is kept for later', () => {
  const { world, buyer, offer, give } = exampleMarket()
  offer({ code: 'A' })
  give('V1', { typeCode: 'full_reduction_coupon', meetPriceYuan: 30, rebatePriceYuan: 5 })
  const prices = ['1', '2'].map(
    num => buyNow(world, buyer, wish('A', 2000, { num, vipCouponCodes: '["V1"]' })).totalPrice,
  )
  expect(prices).toEqual([2000, 3500])
})

test('a discount for sharing counts for its own offer and SKU, and takes off no more than the shop earns', () => {
  const { world, buyer, offer } = exampleMarket()
  const skus = ['size=L', 'size=S'].map(
    properties => ({ properties, price: 6000, stock: 9 }) as SkuEntry & { properties: string },
  )
  const prices = [10_000, 7000]
  const terms = (...discounts: number[]) => ({
    productCode: 'A',
    onshelfSkus: skus.map(({ properties }, i) => ({ properties, name: '', price: prices[i], url: '' })),
    playSkus: skus.map(({ properties }, i) => ({ skuProperties: properties, discountPrice: discounts[i] })),
  })
  offer({ code: 'A', supplier: 'M1007', source: { skus }, event: terms(3000, 500) })
  offer({ code: 'B', seller: 'M1008', event: terms(0, 0) })
  const ids = JSON.stringify([attend(world, buyer.id, findGoods(world, 'A')).coupon!.id])
  const discountOf = (eventCode: string, place: number) => {
    const choice = { skuProperties: skus[place].properties, couponIds: ids }
    const order = buyNow(world, buyer, wish(eventCode, prices[place], choice))
    cancelOrders(world, buyerOf(buyer.id), order.code)
    return order.items[0].discountsAmount
  }
  expect([discountOf('A', 0), discountOf('A', 1), discountOf('B', 0)]).toEqual([3000, 500, 0])
  // The supplier has raised his price since.
  for (const sku of skus) sku.price = 9000
  expect(discountOf('A', 0)).toBe(1000)
})
