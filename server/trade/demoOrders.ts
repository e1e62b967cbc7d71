import { HOUR } from '../../app/core/utils/dates'
import './demoPickUp'
import {
  type AfterSale,
  type AfterSaleReply,
  type AfterSaleType,
  type BatchOrder,
  orderStatus,
} from '../../app/core/types/order'
import { afterSaleOf } from '../../app/core/utils/orderLines'
import { table, words } from '../core/table'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { type Person, people } from '../people/people'
import { province } from '../places/areas'
import { bookPastOrder } from '../wallet/orderBills'
import { lineOf } from './carts'
import { nextCode } from './codes'
import type { Deal } from './deals'
import { agentOrderRows } from './demoAgentOrders'
import { demoChoices } from './demoChoices'
import { teamOrderRows } from './demoTeamOrders'
import { freightOf } from './freight'
import { markPaid } from './markPaid'
import { newOrder } from './newOrder'
import { priceLines } from './pricing'
import { takeRemainingStock } from './stock'

/** Orders of the demo world. `goods` are the beginnings of titles, each with its pieces; `ago` is hours. A second id after the buyer's names whose link he followed. */
const rows = table(
  ['buyer', 'shop', 'goods', 'ago', 'state'] as const,
  `
  1001 | M1001 | 无锡水蜜桃 1, 烟台红富士 2 | 2   | unpaid
  1001 | M1003 | 桂花酒酿拿铁 2             | 1   | unpaid
  1001 | M1007 | 中筒运动袜 1               | 30  | cancelled
  1001 | M1008 | 高腰直筒牛仔裤 1           | 9   | paid
  1001 | M1005 | 冷吃兔 2, 灯影牛肉丝 1     | 26  | paid
  1001 | M1012 | 草莓奶油蛋糕 1             | 20  | paid
  1001 | M1016 | 蜀小锅双人套餐 1           | 44  | paid
  1001 | M1010 | 音乐会员 1                 | 31  | sent
  1001 | M1019 | 婚纱旅拍 1                 | 80  | paid
  1001 | M1002 | 龙坞龙井 1                 | 51  | sent
  1001 | M1010 | 声野 One 1                 | 75  | sent
  1001 | M1009 | 搪瓷汤锅 1                 | 300 | done
  1001 | M1003 | 手打柠檬茶 3               | 210 | done
  1001 | M1018 | 婴儿纯棉袜 2               | 62  | claimed
  1001 | M1008 | 平底芭蕾鞋 1               | 130 | returning
  1001 | M1011 | 玫瑰手工皂 2               | 400 | refunded
  1008 | M1001 | 赣南脐橙 1                 | 5   | paid
  1008 | M1001 | 现切水果拼盘 1             | 3   | paid
  1008 | M1001 | 中秋鲜果礼盒 1             | 28  | sent
  3001 | M1001 | 阳光玫瑰葡萄 3             | 7   | paid
  3001 | M1001 | 烟台红富士 1, 安岳黄柠檬 2 | 96  | done
  3002 | M1001 | 海南小菠萝 2               | 1   | unpaid
  3002 | M1001 | 无锡水蜜桃 1               | 50  | claimed
  3003 | M1001 | 青禾鲜果 100元代金券 1     | 12  | paid
  3003 | M1001 | 赣南脐橙 2                 | 170 | refunded
  3004 | M1001 | 门店自提 小菠萝 1          | 33  | paid
  3004 | M1001 | 赣南脐橙 1, 烟台红富士 1, 安岳黄柠檬 2 | 36 | paid
  3006 | M1001 | 海南小菠萝 1               | 100 | returnAsked
  3007 | M1001 | 烟台红富士 1               | 120 | returning
  3008 | M1001 | 安岳黄柠檬 3               | 140 | returned
  3009 1005 | M1001 | 中秋鲜果礼盒 1        | 200 | done
  3010 1005 | M1001 | 水果月卡 1            | 40  | sent
  3011 | M1001 | 赣南脐橙 3                 | 260 | done
  3004 | M1003 | 门店自提 桂花龙井 1        | 6   | paid
  3006 | M1003 | 门店自提 桂花龙井 2        | 30  | sent
  3007 | M1003 | 门店自提 桂花龙井 1        | 54  | signed
  3008 | M1003 | 桂花龙井 1                 | 20  | shopClaim${teamOrderRows}${agentOrderRows}  1002 | M1009 | 搪瓷汤锅 1                 | 430 | done
  1002 | M1011 | 玫瑰手工皂 1               | 500 | refunded
  3011 1002 | M1018 | 防胀气奶瓶 1          | 460 | done
  3012 1002 | M1002 | 茶山认养 1            | 480 | done
`,
)

const claim = (
  world: World,
  typeCode: AfterSaleType,
  status: AfterSale['status'],
  replys: AfterSale['replys'] = [],
): AfterSale => ({
  code: nextCode(world),
  typeCode,
  typeCodeName: typeCode === 'return_order' ? '退货退款' : '仅退款',
  status,
  title: typeCode === 'return_order' ? '尺寸规格与商品描述不符' : '发货时间过长/未发货',
  description: '麻烦尽快处理，谢谢。',
  url: '[]',
  createdTime: world.now() - HOUR,
  replys,
})

/** The seller takes the goods back at his address. */
const agreement = (world: World, { onshelfStoreCode }: BatchOrder): AfterSaleReply => {
  const { addr: address } = findEnterprise(world, onshelfStoreCode)
  const content = JSON.stringify({ linkman: '售后部', phone: '13900000000', address })
  return { typeCode: 'store_agree', content }
}

const send = (order: BatchOrder) => {
  order.trackingNumberExist = true
  order.variables.push({ keyName: 'tracking_number', value: `SF${order.code}` })
}

/** What has become of a paid order. */
const states: Record<string, (order: BatchOrder, world: World) => void> = {
  paid: () => {},
  sent: send,
  done(order) {
    order.status = orderStatus.completed
    if (order.addressType === 'user') send(order)
  },
  claimed(order, world) {
    order.status = orderStatus.afterSale
    order.items[0].afterSale = claim(world, 'refund_order', 1)
  },
  returning(order, world) {
    send(order)
    order.status = orderStatus.afterSale
    order.items[0].afterSale = claim(world, 'return_order', 2, [agreement(world, order)])
  },
  signed(order) {
    send(order)
    order.isSigned = 1
  },
  shopClaim(order, world) {
    const { addr: address, lng, lat } = findEnterprise(world, order.onshelfStoreCode)
    Object.assign(order, { toShop: 1, address, lng, lat })
    states.claimed(order, world)
  },
  returnAsked(order, world) {
    send(order)
    order.status = orderStatus.afterSale
    order.items[0].afterSale = claim(world, 'return_order', 1)
  },
  returned(order, world) {
    send(order)
    order.status = orderStatus.afterSale
    order.items[0].afterSale = claim(world, 'return_order', 4, [
      agreement(world, order),
      { typeCode: 'upload_return_info', content: JSON.stringify({ trackingNumber: `YT${order.code}` }) },
    ])
  },
  refunded(order, world) {
    order.status = orderStatus.refunded
    for (const item of order.items) item.afterSale = claim(world, 'refund_order', 5)
  },
}

const dealOf = (world: World, { buyer, shop, goods, ago, state }: (typeof rows)[number]): Deal => {
  const [person, referrer]: Person[] = words(buyer).map(id => people(world).get(id)!)
  const bought = demoChoices(world, shop, goods).map(choice => lineOf(world, person, choice))
  if (referrer)
    for (const line of bought) line.vars.push({ keyName: 'ref_user_code', value: referrer.user.code })
  takeRemainingStock(world, bought)
  const delivery = { address: '浙江省杭州市西湖区文三路90号3幢502室', provinceCode: province('浙江').code }
  const order = newOrder(world, person, priceLines(bought, []), freightOf(bought, delivery), delivery)
  const past = Number(ago) * HOUR
  order.createdTime -= past
  order.modifiedTime -= past
  order.endPayTime -= past
  if (state === 'cancelled') {
    order.status = orderStatus.cancelled
    order.payPrice = 0
  } else if (state !== 'unpaid') {
    markPaid(order, bought[0], '微信支付', order.createdTime)
    order.payPrice = order.totalPrice
    states[state](order, world)
    bookPastOrder(world, order, bought)
  }
  order.afterSale = afterSaleOf(order)
  const sentTime = order.trackingNumberExist ? order.createdTime + 5 * HOUR : undefined
  return { order, bought, allowsCoupons: true, hiddenFrom: [], sentTime }
}

export const demoOrders = (world: World): Map<string, Deal> =>
  new Map(rows.map(row => dealOf(world, row)).map(deal => [deal.order.code, deal]))
