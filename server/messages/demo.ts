import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { DAY, MINUTE } from '../../app/core/utils/dates'
import { agencies } from '../agency/store'
import { livingCards } from '../cards/cards'
import { BRANCH_TICKET } from '../checkin/codes'
import { words } from '../core/table'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isOnSale } from '../goods/query'
import { findGoods, goodsStore } from '../goods/store'
import { isPublished, news } from '../news/store'
import { portrait } from '../pictures/address'
import { visitorMessage } from '../radar/visitorMessages'
import { type VisitKind, visits } from '../radar/visits'
import { deals } from '../trade/deals'
import { compose, type MessageOptions } from './compose'
import { offerDetails, orderDetails } from './details'
import { addMessage, messageStore } from './store'

const [BUYER, OWNER, DELEGATE, CHAIN_OWNER] = ['1001', '1002', '1006', '2004']
const [SHOP, BRAND] = ['M1001', 'M1002']
const [VISIT_COUNT, VISIT_DAYS] = [25, 30]

type Draft = [type: string, payload?: object, options?: MessageOptions]

/** The time of one of `count` events, the first the newest, ever further apart over `days`. */
const timeOf = (world: World, place: number, count: number, days: number) =>
  Math.round(world.now() - days * DAY * (place / Math.max(1, count - 1)) ** 2 - 5 * MINUTE)

/** Files drafts as messages, the first the newest. */
const file = (world: World, userId: string, drafts: Draft[], days: number, unread: number) => {
  for (const [place, [type, payload = {}, options]] of drafts.entries()) {
    const { message } = compose(world, type, payload, options)!
    const createdTime = timeOf(world, place, drafts.length, days)
    addMessage(world, { ...message, userId, createdTime, isRead: Number(place >= unread) })
  }
}

const latestStep = ({ status, trackingNumberExist }: BatchOrder) => {
  if (status === orderStatus.paid) return trackingNumberExist ? 'submit_tracking_num' : 'pay'
  if (status === orderStatus.completed) return 'finish'
  return status === orderStatus.cancelled ? 'cancel' : 'aftersale'
}

const orderDrafts = (
  world: World,
  role: string,
  isOwn: (order: BatchOrder) => boolean,
  permissionCode?: string,
) =>
  [...deals(world).values()]
    .map(({ order }) => order)
    .filter(order => isOwn(order) && order.status !== orderStatus.unpaid)
    .map(
      (order): Draft => [
        latestStep(order),
        { orderCode: order.code, role, permissionCode },
        { details: orderDetails(order), ...(permissionCode && { box: 'permission', role: 'delegate' }) },
      ],
    )

const shopThings = (world: World) => ({
  goods: findGoods(world, 'E10001'),
  card: livingCards(world).find(one => one.userId === OWNER)!,
  post: news(world).find(one => one.merchantCode === SHOP && isPublished(one))!,
})

/** The visits of which the owner has been told, the newest first. */
const announcedVisits = (world: World) => {
  const { goods, card, post } = shopThings(world)
  const things: [VisitKind, string][] = [
    ['goods', goods.code],
    ['clerk', card.id],
    ['merchant', SHOP],
    ['news', post.id],
    ['live', SHOP],
  ]
  return Array.from({ length: VISIT_COUNT }, (_, place) => {
    const [kind, thingId] = things[place % things.length]
    const time = timeOf(world, place, VISIT_COUNT, VISIT_DAYS)
    const record = { client: ['app', 'wxapp', 'h5'][place % 3] }
    return { kind, thingId, visitorId: String(3001 + (place % 12)), record, time, lastTime: time }
  })
}

visits.alsoSeed((all, world) => {
  all.push(...announcedVisits(world))
  all.sort((one, other) => one.time - other.time)
})

const visitDrafts = (world: World): Draft[] =>
  announcedVisits(world).map(visit => {
    const { type, options } = visitorMessage(world, visit, visit.record.client)!
    return [type, {}, options]
  })

/** One message of every look that a row can have, as its act would send it to 周启明, a partner of 龙坞茶庄. */
const assortedDrafts = (world: World): Draft[] => {
  const brand = findEnterprise(world, BRAND)
  const offer = [...goodsStore(world).events.values()].find(
    one => one.storeCode === BRAND && isOnSale(world, one),
  )!
  const post = news(world).find(one => one.merchantCode === BRAND && isPublished(one))!
  const card = livingCards(world).find(one => one.userId === OWNER && one.merchantCode === BRAND)!
  const agency = [...agencies(world).values()].find(
    one => one.agentCode === SHOP && one.storeCode === BRAND && one.status === AGENCY_ACCEPTED,
  )!
  const source = { productCode: agency.productCode }
  const [visitType, , visit] = visitDrafts(world)[0]
  const each = (types: string, payload?: object) => words(types).map((type): Draft => [type, payload])
  return [
    ['eventTicket', { code: 'TL500', channel: 'ultimate.renew' }],
    ['newProductAgent', { productCode: shopThings(world).goods.productCode, role: 'store' }],
    [
      'giftReceive',
      {
        receiveAmountYuan: '8.80',
        sumToday: 1880,
        countToday: 2,
        fromUserNickname: '阿木',
        fromUserHeadimg: portrait('fox'),
      },
    ],
    ['newEvent', offerDetails(offer)],
    ['clerkApplyAgree', { merchantCode: BRAND, clerkId: card.id }],
    ['release_news', { merchantCode: BRAND, newsId: post.id, description: post.description }],
    [visitType, {}, { ...visit, box: 'system' }],
    [
      'giftPay',
      {
        giftAmountYuan: '6.60',
        payModel: '微信支付',
        merchantName: brand.shortName,
        merchantBgUrls: brand.bgUrls,
        toUserNickname: '叶知秋',
      },
    ],
    ['clerkApply', { merchantCode: SHOP, name: '陆小满' }],
    ['clerkApplyDisagree', { merchantCode: 'M1003' }],
    ['updateEventPrice', offerDetails(offer)],
    ['productAgentAccepted', { ...source, role: 'agent' }],
    ['type_income', { yuan: '68.00' }],
    ...each('newProduct selfToAgentProduct', { ...source, merchantCode: BRAND }),
    ...each(
      'updateProductPrice updateProductInfo closeProduct disableProduct productAgentRejectedAll',
      source,
    ),
    ...each(
      'certificationCheckPass certificationCheckRefuse promoterAgree promoterDisagree partnerAgree partnerDisagree',
    ),
    ...each('merchantChangeAuditAgree'),
    ['merchantChangeAuditDisagree', {}, { content: '企业介绍：内容不符合平台规范，请修改' }],
    ...each('merchantPayRenew merchantPayUpgrade merchantCheckIn merchantCheckInAgree'),
    ['merchantDisagree', {}, { content: '营业执照：照片不清晰，请重新上传' }],
    ...each('merchantCheckInApply merchantPay'),
  ]
}

messageStore.alsoSeed((store, world) => {
  const isShops = (order: BatchOrder) => order.onshelfStoreCode === SHOP
  const sales = orderDrafts(world, 'store', isShops)
  const mixed = assortedDrafts(world).flatMap((draft, place) =>
    place < 24 ? [sales[place], draft] : [draft],
  )
  file(world, OWNER, mixed, 400, 3)
  // One payload was cut off on its way.
  store.all[20].json = '{"orderCode":'
  file(world, OWNER, visitDrafts(world), VISIT_DAYS, 2)
  file(world, CHAIN_OWNER, [['branchStoreTicket', { code: BRANCH_TICKET }]], 1, 1)
  file(world, DELEGATE, orderDrafts(world, 'store', isShops, SHOP).slice(0, 8), 20, 2)
  file(
    world,
    BUYER,
    orderDrafts(world, 'customer', order => order.user.id === BUYER),
    20,
    0,
  )
})
