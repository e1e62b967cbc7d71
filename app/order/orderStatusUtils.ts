import { type AfterSale, afterSaleStatus, type OrderRole, orderStatus } from '../core/types/order'
import { getEndTimeSrt } from '../core/utils/dates'
import { type AnyOrder, afterSaleOf, firstLine } from '../core/utils/orderLines'
import { getIsChannel, getIsOnshelfStore, IsHaveAgentStore } from './orderParties'
import { isDeposit, orderStage, stageHint, stageNames } from './orderStage'

/** The state of an order in words, and a line below it. */
export interface StatusTexts {
  orderStatusStr: string
  orderSubStatusStr: string
}

interface Viewed {
  data?: AnyOrder | null
  merchantCode?: string | null
  orderRoleType?: OrderRole | string
  /** Replaces the status of the order. */
  status?: number | null
}

const texts = (orderStatusStr: string, orderSubStatusStr = ''): StatusTexts => ({
  orderStatusStr,
  orderSubStatusStr,
})

const unpaidHint = ({ endPayTime }: AnyOrder, role: string | undefined, now: number) => {
  const who = { customer: '您还未支付', merchant: '买家还未支付' }[role ?? '']
  if (!who) return ''
  if (now > endPayTime) return `${who}，此订单已超过支付截止时间`
  return `${who}，此订单将在${getEndTimeSrt(endPayTime, now).strEndTime}后自动取消`
}

const completedHint = (order: AnyOrder) => {
  const kind = firstLine(order)?.typeCode
  if (kind === 'deposit') return '已到截止日期'
  if (kind !== 'service' && kind !== 'logistics') return ''
  if (order.addressType === 'merchant') return '已核销券码'
  return kind === 'logistics' && order.addressType === 'user' ? '已确认收货' : ''
}

const KINDS: Record<string, string | undefined> = { return_order: '退款', refund_order: '仅退款' }

/** Who answers a claim. Of goods that an agent has sold it is the shop if they are collected there, else the supplier. */
const answererOf = (order: AnyOrder, viewer?: string | null): string => {
  if (!IsHaveAgentStore(order)) return '商家'
  if (order.toShop) return getIsChannel(order, viewer) ? '代理' : '商家'
  return getIsOnshelfStore(order, viewer) ? '厂家' : '商家'
}

const claimTexts = (
  claim: AfterSale | undefined,
  role: string | undefined,
  answerer: string,
): StatusTexts => {
  const kind = KINDS[claim?.typeCode ?? ''] ?? ''
  switch (claim?.status) {
    case afterSaleStatus.applied:
      if (role === 'customer') return texts('售后申请中', '等待商家处理')
      return role === 'merchant' ? texts(`买家申请${kind}`, `等待${answerer}处理`) : texts('售后中')
    case afterSaleStatus.accepted:
      return texts(`${kind}申请已通过`, '卖家受理通过')
    case afterSaleStatus.refused:
      return texts(`已拒绝${kind}`, '卖家受理拒绝')
    case afterSaleStatus.returning:
      return texts('售后中', '退换中')
    case afterSaleStatus.completed:
      return texts('售后中', '售后已完成')
    case afterSaleStatus.cancelled:
      return texts('售后中', '售后已取消')
    default:
      return texts('售后中')
  }
}

export const getOrderStatusStr = (
  { data: order, merchantCode, orderRoleType: role, status }: Viewed,
  now = Date.now(),
): StatusTexts => {
  if (!order) return texts('')
  switch (status ?? order.status) {
    case orderStatus.cancelled:
      return texts('订单已取消', '超出付款时间/已取消待付款订单')
    case orderStatus.unpaid:
      return texts('待支付', unpaidHint(order, role, now))
    case orderStatus.paid: {
      const viewer = role === 'merchant' ? (merchantCode ?? '') : ''
      const hint = stageHint(order, role === 'merchant' ? role : 'customer', viewer, now)
      return texts(isDeposit(order) ? '定金已付' : stageNames[orderStage(order, viewer)], hint)
    }
    case orderStatus.completed:
      return texts('订单已完成', completedHint(order))
    case orderStatus.refunded:
      return texts('订单已取消', afterSaleOf(order)?.status === afterSaleStatus.completed ? '售后已完成' : '')
    case orderStatus.afterSale:
      return claimTexts(afterSaleOf(order), role, answererOf(order, merchantCode))
    default:
      return texts('')
  }
}

/** The texts of an order of one line, whose fields lie on the order itself. */
export const getOrderStatusStrOlder = getOrderStatusStr

/** The banner of a detail. A paid deposit that is never refunded says so instead of its stage. */
export const bannerTexts = (viewed: Viewed, now = Date.now()): StatusTexts => {
  const found = getOrderStatusStr(viewed, now)
  const line = viewed.data && firstLine(viewed.data)
  const isPaid = (viewed.status ?? viewed.data?.status) === orderStatus.paid
  const isKept = isPaid && line?.typeCode === 'deposit' && line.returnAble === 0
  return isKept ? { ...found, orderStatusStr: '该定金商品不可退款!' } : found
}
