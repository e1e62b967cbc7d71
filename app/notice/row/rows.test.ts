import { closeDialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { readPayload } from '../../core/messageCenter/payload'
import { d } from '../../core/state'
import { jumpCheckin } from './jumpCheckin'
import { bodyOf, messageTime, priceText, rowTarget, trackingLine, visitTime } from './messageFacts'

test.each([
  [0, '09:05', '今天09:05'],
  [1, '昨天', '昨天09:05'],
  [364, '364天前', '2025-03-12 09:05'],
  [365, '2025-03-11', '2025-03-11 09:05'],
  [-1, '', ''],
])('a message of %d days ago reads %s', (days, message, visit) => {
  const record = { createdTime: 1, modifiedTime: new Date(2026, 2, 11 - days, 9, 5).getTime() }
  const now = new Date(2026, 2, 11, 12).getTime()
  expect([messageTime(record, now), visitTime(record, now)]).toEqual([message, visit])
})

const fields = (payload: object) => readPayload(JSON.stringify(payload))!

test.each([
  [1000, 2500, '10.00 - 25.00'],
  [1000, 1000, '10.00'],
  [1000, 0, '10.00'],
  [0, null, ''],
])('prices from %d to %d read %s', (minPrice, maxPrice, text) =>
  expect(priceText(fields({ minPrice, maxPrice }))).toBe(text),
)

test.each([
  ['virtual', '88', false, '串码：88'],
  ['logistics', 'SF1', true, '快递单号：SF1'],
  ['logistics', 'SF1', false, ''],
  ['logistics', 'self_sell', true, ''],
])('an order of %s goods with the number %s', (typeCode, trackingNumber, trackingNumberExist, text) =>
  expect(trackingLine(fields({ typeCode, trackingNumber, trackingNumberExist }))).toBe(text),
)

test.each<[string, string, object | string, string | null, string | null]>([
  ['order', 'pay', { orderCode: 'A', role: 'customer' }, 'order', 'CustomerOrderDetail'],
  ['order', 'pay', { orderCode: 'A' }, 'order', null],
  ['order', 'cancel', { orderCode: 'A', role: 'store' }, 'order', null],
  ['order', 'pay', '{"orderCode":', null, null],
  ['checkin', 'merchantCheckIn', {}, 'merchantInPass', 'MineMerchantManage'],
  ['checkin', 'merchantPay', '', null, 'MineMerchantManage'],
  ['other', 'certificationCheckRefuse', '', 'text', 'MineAuthc'],
  ['other', 'partnerDisagree', '', 'text', 'MineAgent'],
  ['other', 'type_income', {}, 'text', null],
  ['product', 'closeProduct', { productCode: 'P' }, 'goods', 'GroupGoodsDetail'],
  ['productagent', 'newProductAgent', { role: 'store' }, 'agency', 'MerchantsChannelPendingNotice'],
  ['event', 'newEvent', { code: 'E', typeCode: 'original' }, 'goodsEvent', 'MerchantProduct'],
  ['event', 'newEvent', { code: 'E', typeCode: 'auction' }, 'goodsEvent', null],
  ['event', 'eventTicket', { code: 'T' }, 'coupon', 'coupon'],
  ['gift', 'giftPay', {}, 'giftPay', null],
  ['gift', 'unheardOf', {}, 'text', null],
  ['collect', 'view_clerk', { data: { clerkId: '3' } }, 'visitor', 'Statistics'],
  ['news', 'Setting', { newsId: '1', name: 'Setting' }, 'longText', 'MerchantNewsDetail'],
  ['merchant', 'branchStoreTicket', {}, 'text', null],
  ['unheardOf', 'pay', { orderCode: 'A', role: 'store' }, 'text', null],
])('a message of %s, %s, %j has the body %s and opens %s', (category, type, payload, body, route) => {
  const json = typeof payload === 'string' ? payload : JSON.stringify(payload)
  const record = { id: '1', msgType: `msg.type.${category}`, type, json }
  const target = rowTarget(record, true)
  expect([bodyOf(record, readPayload(json)), Array.isArray(target) ? target[0] : target]).toEqual([
    body,
    route,
  ])
})

const ticket = { ticketCode: 'T', increaseServiceCode: 'S', increaseServiceName: '公域流量功能' }

test.each<[string, object | null, unknown[]]>([
  ['CHANNEL.checkin', null, ['MerchantEnter', { ...ticket, checkinType: 'channel' }]],
  ['merchant.checkin', { merchant: 1 }, ['您已经是入驻企业，不能重复入驻！']],
  ['channel.renew', { merchant: 1, channel: 1 }, ['MerchantRenew', ticket]],
  ['channel.renew', { merchant: 1, ultimate: 1 }, ['您已经是旗舰企业身份，请使用旗舰续费优惠券！']],
  [
    'merchant.renew',
    { merchant: 1, channel: 1, ultimate: 1 },
    ['您已经是品牌企业身份，请使用品牌续费优惠券！'],
  ],
  ['channel.upgrade', { merchant: 1 }, ['MerchantUpgrade', { checkinType: 'channel', ticketCode: 'T' }]],
  ['ultimate.upgrade', { merchant: 1, channel: 1 }, ['MerchantUpgrade', { checkinType: 'ultimate' }]],
  ['ultimate.upgrade', null, ['您还不是企业身份，请入驻企业后再升级！']],
  ['merchant.upgrade', { merchant: 1 }, []],
])('a coupon for %s in the hands of %j', (channel, user, expected) => {
  d.user = user as any
  const heard: unknown[] = []
  const stop = listen('NavView', ({ name, options }) => heard.push(name, options))
  jumpCheckin({ channel, code: 'T', serviceCode: 'S' })
  stop()
  heard.push(...dialogs().map(dialog => dialog.description))
  dialogs().forEach(closeDialog)
  expect(heard).toEqual(expected)
})
