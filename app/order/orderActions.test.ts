import { exampleClaim, exampleOrder } from '../core/examples/exampleOrder'
import { contactActions, orderActions } from './orderActions'
import { lineAction, orderNote } from './orderNotes'

type Changes = Parameters<typeof exampleOrder>[0]

const agency = { onshelfStoreCode: 'S2' }
const collected = { addressType: 'merchant' } as const
const sent = { trackingNumberExist: true }
const service = { ...collected, line: { typeCode: 'service' } } as const
const proof = { typeCode: 'upload_return_info', content: '{}' } as const
const returning = (status: 2 | 4, ...replys: (typeof proof)[]) =>
  ({ status: 5, line: { afterSale: exampleClaim({ typeCode: 'return_order', status, replys }) } }) as const

const exchange = exampleClaim({ typeCode: 'exchange_order' as 'return_order' })

const textsOf = (actions: { text: string }[]) => actions.map(({ text }) => text).join(' ')

test.each<[string, Changes, card: string, detail: string]>([
  ['unpaid', { status: 1 }, '立即支付 取消订单', '立即支付 取消订单 联系卖家'],
  ['cancelled', { status: 0 }, '', ''],
  ['paid, not sent', {}, '联系卖家', '联系卖家'],
  ['sent', sent, '确认收货 联系卖家', '确认收货 联系卖家'],
  ['a service', service, '出示券码 联系卖家', '出示券码 联系卖家'],
  ['to collect from its maker', collected, '出示券码 联系卖家', '出示券码 联系卖家'],
  ['to collect from an agent that waits for it', { ...collected, ...agency }, '联系卖家', '联系卖家'],
  [
    'to collect from an agent that has it',
    { ...collected, ...agency, isSigned: 1 },
    '出示券码 联系卖家',
    '出示券码 联系卖家',
  ],
  ['virtual', { line: { typeCode: 'virtual' } }, '联系卖家', '联系卖家'],
  ['completed', { status: 3 }, '联系卖家 删除', '删除订单 联系卖家'],
  ['to be sent back', returning(2), '联系卖家 上传寄回凭证', '联系卖家 上传寄回凭证'],
  ['on its way back', returning(4, proof), '联系卖家 上传寄回凭证', '联系卖家 修改物流单号'],
])('the buyer of an order that is %s', (_, changes, card, detail) => {
  const order = exampleOrder(changes)
  expect(textsOf(orderActions(order, 'customer', null, 'card'))).toBe(card)
  expect(textsOf(orderActions(order, 'customer', null, 'detail'))).toBe(detail)
})

test.each<[string, string, Changes, card: string, detail: string, delegated?: string]>([
  ['unpaid', 'S1', { status: 1 }, '联系买家', '联系买家'],
  ['to send', 'S1', {}, '发货 联系买家', '发货 联系买家'],
  ['sent', 'S1', sent, '联系买家', '联系买家', '修改物流单 联系买家'],
  ['to be collected, its own', 'S1', collected, '扫码核销 联系买家', '扫码核销 联系买家'],
  ['a service', 'S1', service, '扫码核销 联系买家', '扫码核销 联系买家'],
  ['a service that an agent sold', 'S2', { ...service, ...agency }, '联系厂家 联系买家', '联系买家 联系厂家'],
  [
    'to send to an agent',
    'S1',
    { ...collected, ...agency },
    '发货 联系代理',
    '发货 联系代理',
    '发货 联系买家 联系代理',
  ],
  ['awaited by the agent', 'S2', { ...collected, ...agency }, '联系厂家 联系买家', '联系买家 联系厂家'],
  [
    'come to the agent',
    'S2',
    { ...collected, ...agency, ...sent },
    '签收 联系厂家 联系买家',
    '签收 联系买家 联系厂家',
  ],
  [
    'received by the agent',
    'S2',
    { ...collected, ...agency, ...sent, isSigned: 1 },
    '扫码核销 联系厂家 联系买家',
    '扫码核销 联系买家 联系厂家',
  ],
  ['virtual', 'S1', { line: { typeCode: 'virtual' } }, '输入串码 联系买家', '输入串码 联系买家'],
  [
    'completed, of an agent',
    'S2',
    { ...agency, status: 3 },
    '联系厂家 联系买家 删除',
    '联系买家 联系厂家 删除订单',
  ],
  ['of others', 'S9', {}, '联系买家', '联系买家'],
  ['cancelled', 'S1', { status: 0 }, '', ''],
])('a seller of an order that is %s (%s)', (_, viewer, changes, card, detail, delegated = card) => {
  const order = exampleOrder(changes)
  expect(textsOf(orderActions(order, 'merchant', viewer, 'card'))).toBe(card)
  expect(textsOf(orderActions(order, 'merchant', viewer, 'detail'))).toBe(detail)
  expect(textsOf(orderActions(order, 'merchant', viewer, 'delegated'))).toBe(delegated)
})

test.each<[string, string, Changes, string]>([
  ['an application', 'S1', { status: 5, line: { afterSale: exampleClaim() } }, '同意 拒绝 联系买家'],
  ['an application of a kind unheard of', 'S1', { status: 5, line: { afterSale: exchange } }, '联系买家'],
  ['one that it refused', 'S1', { status: 5, line: { afterSale: exampleClaim({ status: 3 }) } }, '联系买家'],
  [
    'an application to the supplier',
    'S1',
    { ...agency, status: 5, line: { afterSale: exampleClaim() } },
    '同意 拒绝 更多',
  ],
  [
    'the same as its agent',
    'S2',
    { ...agency, status: 5, line: { afterSale: exampleClaim() } },
    '联系买家 联系厂家',
  ],
  [
    "goods collected in the agent's shop",
    'S2',
    { ...agency, toShop: 1, status: 5, line: { afterSale: exampleClaim() } },
    '同意 拒绝 更多',
  ],
  ['goods on their way back', 'S1', returning(4, proof), '确认收到退货 联系买家'],
  ['goods that the buyer still has', 'S1', returning(2), '联系买家'],
  [
    'goods that the agent sends back',
    'S2',
    { ...agency, ...collected, ...returning(2) },
    '上传寄回凭证 联系买家 联系厂家',
  ],
  [
    'goods that the agent sends back while the rest of the order goes on',
    'S2',
    { ...agency, ...collected, ...returning(2), status: 2 },
    '上传寄回凭证 联系买家 联系厂家',
  ],
])('a detail with %s (%s)', (_, viewer, changes, texts) => {
  expect(textsOf(orderActions(exampleOrder(changes), 'merchant', viewer, 'detail'))).toBe(texts)
})

test('a claim on the second line can be answered too', () => {
  const order = exampleOrder({ status: 5 })
  const [line] = order.items
  order.items = [
    line,
    { ...line, afterSale: exampleClaim({ status: 6 }) },
    { ...line, afterSale: exampleClaim() },
  ]
  expect(textsOf(orderActions(order, 'merchant', 'S1', 'detail'))).toBe('同意 拒绝 联系买家')
})

test('the menu behind "更多" names the contacts of each side', () => {
  const order = exampleOrder({ ...agency, status: 5 })
  expect(textsOf(contactActions(order, 'merchant', 'S1'))).toBe('联系代理')
  expect(textsOf(contactActions(order, 'merchant', 'S2'))).toBe('联系买家 联系厂家')
  expect(textsOf(contactActions(order, 'customer'))).toBe('联系卖家')
})

test.each<[Changes, card: string, detail: string]>([
  [{ toShop: 1 }, '无需物流', ''],
  [{ line: { returnAble: 0 } }, '', '该商品不支持发起售后'],
  [{ line: { typeCode: 'deposit', returnAble: 0 } }, '该定金商品不可退款', ''],
  [{ line: { typeCode: 'deposit', damagePrice: 500 } }, '退款将被扣除违约金¥5.00', '退款将被扣除违约金¥5.00'],
  [{ line: { typeCode: 'deposit' } }, '', ''],
])('notes beside the buttons of %j', (changes, card, detail) => {
  expect(orderNote(exampleOrder(changes), 'customer', 'card')).toBe(card)
  expect(orderNote(exampleOrder(changes), 'customer', 'detail')).toBe(detail)
})

test.each([
  [2, undefined, '发起售后'],
  [2, 3, '发起售后'],
  [2, 6, '发起售后'],
  [2, 1, ''],
  [2, 5, ''],
  [5, undefined, ''],
  [5, 3, '取消申请'],
  [5, 6, ''],
  [3, undefined, ''],
] as const)('a line of an order in status %s with an after-sale in %s offers "%s"', (status, claim, text) => {
  const order = exampleOrder({ status, line: { afterSale: claim && exampleClaim({ status: claim }) } })
  expect(lineAction(order, order.items[0])).toBe(text)
})
