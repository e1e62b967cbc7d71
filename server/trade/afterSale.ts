import type { AfterSaleAnswer, AfterSaleApplication } from '../../app/core/calls/orders'
import {
  type AfterSale,
  type AfterSaleReply,
  afterSaleStatus,
  type OrderItem,
  orderStatus,
} from '../../app/core/types/order'
import { DAY } from '../../app/core/utils/dates'
import { isOpenClaim, isRefunded } from '../../app/core/utils/orderLines'
import type { OrderActionName } from '../../app/order/orderActions'
import { lineAction } from '../../app/order/orderNotes'
import { getAfterSaleType } from '../../app/order/orderParties'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { bookRefund, creditIncomes } from '../wallet/orderBills'
import { balanceBack, putBack } from './balance'
import { nextCode } from './codes'
import { changed, type Deal, type Party } from './deals'
import { currentDeals, findDeal } from './find'
import { noteChange } from './memberLog'
import { membershipOf } from './members'
import { requireAction } from './permission'
import { countSold, returnStock } from './stock'
import { holdDeadline, returnDiscounts, watchDeadline } from './sweep'

const TYPE_NAMES = { return_order: '退货退款', refund_order: '仅退款' }

/** A buyer asks for a refund of one line, with or without sending the goods back. */
export const applyAfterSale = (world: World, party: Party, asked: AfterSaleApplication): Deal => {
  const deal = findDeal(world, asked.orderCode, party)
  const { order } = deal
  const line = order.items.find(({ code }) => code === asked.orderCode) ?? order.items[0]
  if (party.role !== 'customer' || lineAction(order, line) !== '发起售后') {
    refuse('该商品不支持发起售后', 'status_error')
  }
  const allowed = getAfterSaleType(line, order)
  if (asked.typeCode !== 'refund_order' && asked.typeCode !== allowed) refuse('该商品不支持退货退款')
  if (!asked.title) refuse('请选择理由')
  line.afterSale = {
    code: nextCode(world),
    typeCode: asked.typeCode,
    typeCodeName: TYPE_NAMES[asked.typeCode],
    status: afterSaleStatus.applied,
    title: asked.title,
    description: asked.description ?? '',
    url: asked.url ?? '[]',
    createdTime: world.now(),
    replys: [],
  }
  order.status = orderStatus.afterSale
  changed(world, deal, 'aftersale', party, line)
  return deal
}

/** What becomes of an order whose claim has ended: another claim, the rest of the order, or its end. */
const resume = (world: World, deal: Deal) => {
  const { order, bought } = deal
  if (order.items.some(({ afterSale }) => isOpenClaim(afterSale))) return
  holdDeadline(world, deal)
  deal.timeLeft = undefined
  if (!order.items.every(isRefunded)) {
    order.status = orderStatus.paid
    return watchDeadline(world, order)
  }
  order.status = orderStatus.refunded
  // What is left is a penalty that the seller keeps.
  creditIncomes(world, order)
  returnDiscounts(world, order, bought)
}

interface Claimed {
  deal: Deal
  line: OrderItem
  claim: AfterSale
}

const findClaim = (world: World, code: string, party: Party): Claimed => {
  const deal = currentDeals(world).find(({ order }) =>
    order.items.some(({ afterSale }) => afterSale?.code === code),
  )
  if (!deal) return refuse('售后不存在', 'order.unknown')
  const found = findDeal(world, deal.order.code, party)
  const line = found.order.items.find(({ afterSale }) => afterSale?.code === code)!
  return { deal: found, line, claim: line.afterSale! }
}

/** Pays a line back: what its balance had paid returns there, the rest through its channel. */
const refund = (world: World, deal: Deal, line: OrderItem) => {
  const { order, bought } = deal
  const { id: userId } = order.user
  const { eventTitle } = line
  const back = balanceBack(deal, line)
  const member = membershipOf(world, userId, order.onshelfStoreCode)
  if (member) {
    putBack(member, back)
    const { storeCode } = member
    const remark = `退款 ${eventTitle}`
    noteChange(world, { userId, storeCode, value: 'balance', amount: back.amount, remark, isRefund: true })
  }
  bookRefund(world, order, line, { gift: back.gift })
  const refunded = [bought[order.items.indexOf(line)]]
  countSold(world, refunded, -1)
  // Delivered goods that need not be sent back stay with their buyer.
  const isKept =
    line.afterSale?.typeCode === 'refund_order' && getAfterSaleType(line, order) === 'return_order'
  if (!isKept) returnStock(world, refunded)
}

/** The buyer withdraws an after-sale. */
export const withdrawAfterSale = (world: World, party: Party, code: string): Deal => {
  const { deal, line, claim } = findClaim(world, code, party)
  if (party.role !== 'customer' || lineAction(deal.order, line) !== '取消申请') {
    refuse('售后状态已改变', 'status_error')
  }
  claim.status = afterSaleStatus.cancelled
  resume(world, deal)
  changed(world, deal, 'aftersale', party, line)
  return deal
}

type Step = (claimed: Claimed, world: World) => void

const complete: Step = ({ deal, line, claim }, world) => {
  refund(world, deal, line)
  claim.status = afterSaleStatus.completed
  resume(world, deal)
}

/** What each reply does. Its sender must have been offered the button named here. */
const steps: Record<AfterSaleReply['typeCode'], { action: OrderActionName; step: Step }> = {
  store_agree: {
    action: 'agree',
    step(claimed, world) {
      if (claimed.claim.typeCode === 'refund_order') return complete(claimed, world)
      claimed.claim.status = afterSaleStatus.accepted
    },
  },
  store_refuse: {
    action: 'refuse',
    step({ deal, claim }, world) {
      claim.status = afterSaleStatus.refused
      // Its buyer has time to answer, however short it was when he asked.
      if (deal.timeLeft !== undefined) deal.timeLeft = Math.max(deal.timeLeft, DAY)
      resume(world, deal)
    },
  },
  upload_return_info: {
    action: 'sendBack',
    step({ claim }) {
      claim.status = afterSaleStatus.returning
    },
  },
  store_receive: { action: 'takeBack', step: complete },
}

/** One step of an after-sale, by whoever has to take it. */
export const replyAfterSale = (world: World, party: Party, reply: AfterSaleAnswer): Deal => {
  const claimed = findClaim(world, reply.afterSaleCode, party)
  const { deal, line, claim } = claimed
  const { typeCode, content, url } = reply
  const { action, step } = steps[typeCode] ?? refuse('售后操作无效')
  // The order may offer the action for the claim of another line.
  requireAction([{ ...deal, order: { ...deal.order, items: [line] } }], party, action)
  const others = claim.replys.filter(one => one.typeCode !== typeCode)
  claim.replys = [...others, { typeCode, content, url: url ?? undefined, createdTime: world.now() }]
  step(claimed, world)
  changed(world, deal, 'aftersale', party, line)
  return deal
}
