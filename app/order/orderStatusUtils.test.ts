import { exampleClaim, exampleOrder } from '../core/examples/exampleOrder'
import type { OrderRole } from '../core/types/order'
import { getAfterSaleType } from './orderParties'
import { bannerTexts, getOrderStatusStr } from './orderStatusUtils'

type Changes = Parameters<typeof exampleOrder>[0]
const NOW = 1_000_000

const textsOf = (changes: Changes, orderRoleType: OrderRole = 'customer', merchantCode = '') => {
  const found = getOrderStatusStr({ data: exampleOrder(changes), orderRoleType, merchantCode }, NOW)
  return [found.orderStatusStr, found.orderSubStatusStr].filter(Boolean).join(' / ')
}

test.each<[Changes, string]>([
  [{ status: 0 }, '订单已取消 / 超出付款时间/已取消待付款订单'],
  [{ status: 1, endPayTime: NOW + 1000 }, '待支付 / 您还未支付，此订单将在00 : 00 : 01后自动取消'],
  [{ status: 1, endPayTime: NOW - 1 }, '待支付 / 您还未支付，此订单已超过支付截止时间'],
  [{ status: 3 }, '订单已完成 / 已确认收货'],
  [{ status: 3, addressType: 'merchant' }, '订单已完成 / 已核销券码'],
  [{ status: 3, line: { typeCode: 'service' } }, '订单已完成'],
  [{ status: 3, line: { typeCode: 'deposit' } }, '订单已完成 / 已到截止日期'],
  [{ status: 4 }, '订单已取消'],
  [{ status: 4, line: { afterSale: exampleClaim({ status: 5 }) } }, '订单已取消 / 售后已完成'],
  [{ status: 5 }, '售后中'],
  [{ status: 5, line: { afterSale: exampleClaim() } }, '售后申请中 / 等待商家处理'],
  [
    { status: 5, line: { afterSale: exampleClaim({ status: 2, typeCode: 'return_order' }) } },
    '退款申请已通过 / 卖家受理通过',
  ],
])('the buyer of %j reads %s', (changes, texts) => {
  expect(textsOf(changes)).toBe(texts)
})

const atAgent = { status: 5, onshelfStoreCode: 'S2', line: { afterSale: exampleClaim() } } as const

test.each<[string, Changes, supplier: string, agent: string]>([
  ['sent by the supplier', atAgent, '等待商家处理', '等待厂家处理'],
  ['collected in the shop of the agent', { ...atAgent, toShop: 1 }, '等待代理处理', '等待商家处理'],
])('a claim on goods that are %s waits for whoever can answer it', (_, changes, supplier, agent) => {
  const hint = (code: string) => textsOf(changes, 'merchant', code).split(' / ')[1]
  expect([hint('S1'), hint('S2')]).toEqual([supplier, agent])
})

test.each<[string, Changes, string]>([
  ['a deposit', { line: { typeCode: 'deposit' } }, '00 : 00 : 01后截止，之后不能退款'],
  [
    'a deposit that is never refunded',
    { line: { typeCode: 'deposit', returnAble: 0 } },
    '00 : 00 : 01后截止',
  ],
  ['a voucher', { line: { typeCode: 'service' } }, '请到店出示券码，00 : 00 : 01后自动核销'],
  [
    'a voucher for two',
    { line: { typeCode: 'service', num: 2 } },
    '请到店出示券码，一次核销全部商品，00 : 00 : 01后自动核销',
  ],
])('the buyer of %s reads how it ends', (_, changes, hint) => {
  expect(textsOf({ ...changes, dueTime: NOW + 1000 }).split(' / ')[1]).toBe(hint)
})

test('a status that is given stands for that of the order, 0 too', () => {
  expect(getOrderStatusStr({ data: exampleOrder(), status: 0 }).orderStatusStr).toBe('订单已取消')
})

const collected = { addressType: 'merchant', onshelfStoreCode: 'S2' } as const

test.each<[string, Changes, buyer: string, supplier: string, agent: string]>([
  ['to send', { onshelfStoreCode: 'S2' }, '待发货', '待发货', '待发货'],
  ['sent', { onshelfStoreCode: 'S2', trackingNumberExist: true }, '待收货', '待收货', '待收货'],
  ['to collect, not yet at the agent', collected, '待核销', '待发货', '待发货'],
  [
    'to collect, on the way to the agent',
    { ...collected, trackingNumberExist: true },
    '待核销',
    '待收货',
    '待收货',
  ],
  [
    'to collect, with the agent',
    { ...collected, trackingNumberExist: true, isSigned: 1 },
    '待核销',
    '待核销',
    '待核销',
  ],
  ['a serial code to give', { line: { typeCode: 'virtual' } }, '待发货', '待发货', '待发货'],
])('paid goods, %s', (_, changes, buyer, supplier, agent) => {
  const stage = (role: OrderRole, code = '') => textsOf(changes, role, code).split(' / ')[0]
  expect([stage('customer'), stage('merchant', 'S1'), stage('merchant', 'S2')]).toEqual([
    buyer,
    supplier,
    agent,
  ])
})

test('only a deposit that is never refunded says so in the banner', () => {
  const banner = (changes: Changes) => bannerTexts({ data: exampleOrder(changes) }).orderStatusStr
  expect(banner({ line: { typeCode: 'deposit', returnAble: 0 } })).toBe('该定金商品不可退款!')
  expect(banner({ line: { typeCode: 'deposit', returnAble: 1 } })).toBe('定金已付')
  expect(banner({ status: 3, line: { typeCode: 'deposit', returnAble: 0 } })).toBe('订单已完成')
})

test.each<[string, Changes, string]>([
  ['not sent', {}, 'refund_order'],
  ['sent', { trackingNumberExist: true }, 'return_order'],
  ['sent, but collected in the shop', { trackingNumberExist: true, toShop: 1 }, 'refund_order'],
  ['to be collected', { trackingNumberExist: true, addressType: 'merchant' }, 'refund_order'],
  ['to be collected from an agent', { ...collected, trackingNumberExist: true }, 'return_order'],
  ['virtual', { trackingNumberExist: true, line: { productTypeCode: 'virtual' } }, 'refund_order'],
])('goods that are %s: %s allows %s', (_, changes, type) => {
  const order = exampleOrder(changes)
  expect(getAfterSaleType(order.items[0], order)).toBe(type)
})
