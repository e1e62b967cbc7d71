import { merchantEditCalls } from '../../app/core/calls/merchantEdit'
import { merchantPayCalls } from '../../app/core/calls/merchantPay'
import { type PayKind, payCalls } from '../../app/core/calls/payCalls'
import { DAY } from '../../app/core/utils/dates'
import { billCalls } from '../../app/wallet/calls'
import { cards } from '../cards/cards'
import { demoWorld } from '../core/testing'
import { auditedEnterprise } from '../enterprises/audit'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { payOrderOf, settlePayOrder } from '../gateway/payOrders'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { PLACE, storeObject } from '../storage/store'
import { stepInfoOf } from './feeOrders'
import { YEAR } from './offers'
import { endFeeOrders } from './unfinished'

const FORM = {
  name: '晓岚花店',
  phone: '13800000001',
  tagList: ['fruit'],
  lat: 30.2,
  lng: 120.1,
  addr: '文三路1号',
}
const services = (...codes: string[]) => codes.map(code => ({ code: `merchant.${code}` }))

const start = () => {
  const demo = demoWorld()
  const submit = (kind: PayKind, userId: string, params: object) =>
    demo.ask(payCalls, kind, { frpCode: 'WEIXIN_APP', ...params }, userId)
  const pay = async (...asked: Parameters<typeof submit>) => {
    const { orderNo } = (await submit(...asked))!
    const order = payOrderOf(demo.world, one => one.orderNo === orderNo)!
    settlePayOrder(order, demo.world)
    return order.charge.amount
  }
  return { ...demo, submit, pay, own: (userId: string) => enterpriseOwnedBy(demo.world, userId)! }
}

test.each([
  [{ services: services('live.time'), promoterCode: '888888', ticketCode: 'TL500' }, 272_000],
  [{ services: services('marketing.bundle', 'live.time', 'public.flow') }, 378_000],
  [{ services: [{ code: 'merchant.live.time', ticketCode: 'TL500' }], ticketCode: 'TL500' }, 298_000],
  [{ merchantType: 'channel', services: services('gift.poster', 'gift.storage') }, 980_000],
  [{ merchantType: 'channel', services: services('gift.poster', 'gift.storage', 'gift.training') }, 990_000],
  [{ merchantType: 'channel', services: services('live.time') }, 980_000],
  [
    { merchantType: 'channel', services: services('marketing.bundle', 'live.time', 'public.flow') },
    1_040_000,
  ],
  [{ merchantType: '365', ticketCode: 'TL500' }, 0],
])('a check-in with %j costs %i', async (query, fee) => {
  expect((await start().ask(merchantPayCalls, 'merchantPayCheckInInfo', query, '1001')).fee).toBe(fee)
})

test('whoever chooses more packages finds his gifts among them', async () => {
  const { ask } = start()
  const channel = { merchantType: 'channel' }
  const { services } = await ask(merchantPayCalls, 'merchantPayCheckInInfo', channel, '1001')
  const gifts = services!.flatMap(one => one.optional?.list ?? []).map(one => one.code)
  const query = { type: 'merchant', ...channel } as const
  const listed = (await ask(merchantPayCalls, 'merchantPayServiceList', query, '1001')).map(one => one.code)
  expect([gifts.length, gifts.filter(code => !listed.includes(code))]).toEqual([3, []])
})

test.each([
  ['checkin', '1001', { ...FORM, amount: 1 }, '金额'],
  ['checkin', '1001', { ...FORM, promoterCode: '1' }, '邀请码'],
  ['checkin', '1002', FORM, '重复入驻'],
  ['checkin', '1007', FORM, '未完成'],
  ['upgrade', '2019', { merchantType: 'channel' }, '个人企业'],
  ['renew', '1005', {}, '请先完成企业入驻'],
] as const)('%s by %s with %j is refused', async (kind, userId, params, message) => {
  await expect(start().submit(kind, userId, params)).rejects.toThrow(message)
})

test.each([
  ['林晓岚', '林晓岚'],
  ['138****0001', '陶子'],
])('the card of a new owner called %s says %s', async (nickname, name) => {
  const { pay, own, world } = start()
  people(world).get('1001')!.user.nickname = nickname
  await pay('checkin', '1001', { ...FORM, incharge: '陶子' })
  expect([...cards(world).values()].find(card => card.merchantCode === own('1001').code)!.name).toBe(name)
})

test('a renewal that is submitted again is paid once, and spends its ticket', async () => {
  const { submit, pay, own } = start()
  const end = own('2008').checkInET!
  await submit('renew', '2008', { ticketCode: 'TL500' })
  expect(await pay('renew', '2008', { ticketCode: 'TL500' })).toBe(248_000)
  expect(own('2008').checkInET).toBe(end + YEAR)
  await expect(submit('renew', '2008', { ticketCode: 'TL500' })).rejects.toThrow('已被使用')
})

test('an upgrade costs the difference and keeps the period, at whose end the enterprise is past due', async () => {
  const { pay, own, world } = start()
  const end = own('2008').checkInET!
  expect(await pay('upgrade', '2008', { merchantType: 'channel' })).toBe(682_000)
  expect(own('2008')).toMatchObject({ merchantType: 'channel', checkInET: end, status: 1 })
  world.clock.advance(end - world.now() + 1)
  expect(own('2008').status).toBe(3)
})

test('the rest after a deposit arrives by itself, and an order left open lapses', async () => {
  const { pay, own, world } = start()
  expect(stepInfoOf(world, '1007')).not.toBeNull()
  expect(await pay('renew', '2022', { stepType: 'stepDeposit' })).toBe(100_000)
  expect(stepInfoOf(world, '2022')?.feeUnpay).toBe(198_000)
  world.clock.advance(7 * DAY)
  expect(own('2022').status).toBe(1)
  expect(stepInfoOf(world, '1007')).toBeNull()
})

test.each([
  [
    'lapses after seven days',
    ({ world }: ReturnType<typeof start>) => world.clock.advance(6 * DAY),
    '品牌厂家入驻费未在 7 天内付清，订单已取消，已支付的 ¥2940.00 已原路退回',
  ],
  [
    'ends with its enterprise',
    ({ world }: ReturnType<typeof start>) => endFeeOrders(world, 'M1025'),
    '品牌厂家入驻费未付清，企业已注销，订单已取消，已支付的 ¥2940.00 已原路退回',
  ],
])('a fee that is paid in part %s, and the payer gets his money back', async (_, end, content) => {
  const demo = start()
  const { ask, world, submit } = demo
  expect(stepInfoOf(world, '1007')).toMatchObject({ feePay: 294_000 })
  end(demo)
  expect(stepInfoOf(world, '1007')).toBeNull()
  const { list } = await ask(billCalls, 'fastSettlement_UserSettlements', {}, '1007')
  expect(
    list.filter(one => one.relationCode === 'F1007-1').map(one => [one.type, one.amount, one.summary]),
  ).toEqual([
    ['type_refund', 294_000, '品牌厂家入驻费退款'],
    ['type_pay', 294_000, '品牌厂家入驻费'],
  ])
  expect(messagesOf(world, '1007', 'system').map(one => one.content)).toEqual([content])
  await expect(submit('checkin', '1007', FORM)).resolves.toMatchObject({ needPay: 1 })
})

test('visitors see the old values until the audit passes them', async () => {
  const { ask, own, world } = start()
  await ask(
    merchantEditCalls,
    'bizMerchantEditData',
    { items: 'name,intro', name: '违规', intro: '新介绍' },
    '2008',
  )
  expect(own('2008').intro).not.toBe('新介绍')
  world.clock.advance(20_000)
  expect(own('2008')).toMatchObject({ intro: '新介绍', name: '广州素时服饰有限公司', status: 1 })
  expect(auditedEnterprise(world, 'M1008')).toMatchObject({ name: '违规', nameAudit: -1, introAudit: 1 })
  await expect(
    ask(merchantEditCalls, 'bizMerchantEditItem', { item: 'status', value: '1' }, '2008'),
  ).rejects.toThrow('不支持')
})

test('whoever gives up a check-in and begins another hands in his papers anew', async () => {
  const { ask, submit, pay, own, world } = start()
  await submit('checkin', '1001', { ...FORM, stepType: 'stepOfflineOnce' })
  const handedIn = { items: 'albumBg,docs', albumBg: ['album.jpg'], docs: ['licence.jpg'] }
  await ask(merchantEditCalls, 'bizMerchantEditData', handedIn, '1001')
  await ask(merchantPayCalls, 'merchantPayOfflineCancel', {}, '1001')
  await pay('checkin', '1001', FORM)
  expect(auditedEnterprise(world, own('1001').code)).toMatchObject({ albumBg: [], docs: [], dataStatus: 0 })
})

test('a person becomes a company with a sharp licence; a blurred one is refused with a reason', async () => {
  const { ask, own, world } = start()
  const audited = async (key: string, name: string, items = 'docs') => {
    storeObject(world, key, { type: 'image/png', name, body: Buffer.from('') })
    const docs = JSON.stringify([`http://localhost${PLACE}${key}`])
    await ask(merchantEditCalls, 'bizMerchantEditData', { items, docs, nature: '1' }, '2019')
    world.clock.advance(20_000)
    return auditedEnterprise(world, own('2019').code)
  }
  expect(await audited('merchant/enter/a.png', '执照模糊.png', 'docs,nature')).toMatchObject({
    natureSrc: 0,
    docsAudit: -1,
    docsReason: '照片不清晰，请重新上传',
    statusAudit: -1,
  })
  expect(messagesOf(world, '2019', 'system')[0].content).toBe('营业执照：照片不清晰，请重新上传')
  expect(await audited('merchant/enter/b.png', '执照.png')).toMatchObject({
    natureSrc: 1,
    docsAudit: 1,
    docsReason: '',
    statusAudit: 1,
  })
})

test('each paid part of a fee is a bill that names the enterprise', async () => {
  const { ask, pay, own, control } = start()
  await pay('renew', '2022', { stepType: 'stepDeposit' })
  control('transfer', { userId: '2022' })
  const query = { relationType: 'relation_type_merchant_pay', types: ['type_pay'] }
  const { list } = await ask(billCalls, 'fastSettlement_UserSettlements', query, '2022')
  expect(list.map(({ amount, payMode }) => [amount, payMode])).toEqual([
    [198_000, undefined],
    [100_000, 'WEIXIN_GZH'],
  ])
  const named = await ask(billCalls, 'merchant_by_pay_code', { payCode: list[0].relationCode }, '2022')
  expect(named).toEqual({ name: own('2022').name })
})

test('the ticket of an order that was left unpaid serves somebody else after seven days', async () => {
  const { submit, world } = start()
  await submit('renew', '2008', { ticketCode: 'TL500' })
  await expect(submit('renew', '2022', { ticketCode: 'TL500' })).rejects.toThrow('已被使用')
  world.clock.advance(7 * DAY)
  await expect(submit('renew', '2022', { ticketCode: 'TL500' })).resolves.toMatchObject({ needPay: 1 })
})
