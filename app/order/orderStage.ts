import type { OrderRole } from '../core/types/order'
import { format, getEndTimeSrt } from '../core/utils/dates'
import { sum } from '../core/utils/numbers'
import { type AnyOrder, firstLine, isRefunded, linesOf } from '../core/utils/orderLines'
import { getIsChannel, getIsOnshelfStore, IsAgentStockUp } from './orderParties'

/** Where a paid order stands: to be sent, to be written off in the store, or on its way. */
export type OrderStage = 'tracking' | 'waiting' | 'receiving'

export const stageNames: Record<OrderStage, string> = {
  tracking: '待发货',
  waiting: '待核销',
  receiving: '待收货',
}

/**
 * The stage as one side sees it; without a code as the buyer does. Goods that the buyer collects from an
 * agent are first sent there, while the buyer only waits for the voucher.
 */
export const orderStage = (order: AnyOrder, merchantCode?: string | null): OrderStage => {
  const kind = firstLine(order)?.typeCode
  const isSent = Boolean(order.trackingNumberExist)
  if (kind === 'virtual') return isSent ? 'waiting' : 'tracking'
  const travels = order.addressType !== 'merchant' || (merchantCode && IsAgentStockUp(order))
  if (kind !== 'logistics' || !travels) return 'waiting'
  return isSent ? 'receiving' : 'tracking'
}

/** Nobody writes a deposit off: it ends at its time. */
export const isDeposit = (order: AnyOrder): boolean =>
  ['deposit', 'estate'].includes(firstLine(order)?.typeCode ?? '')

/** When an order ends by itself, as a text: its day, or the time that is left if that is less than one. */
const until = ({ dueTime }: AnyOrder, now: number, end: string): string => {
  if (!dueTime || dueTime <= now) return ''
  const { strEndTime, day } = getEndTimeSrt(dueTime, now)
  if (!day) return `${strEndTime}后${end}`
  return format(dueTime, day > 365 ? 'YYYY年MM月DD日' : 'MM月DD日 HH:mm') + end
}

const depositHint = (order: AnyOrder, now: number): string => {
  const end = until(order, now, '截止')
  return end && firstLine(order)?.returnAble === 1 ? `${end}，之后不能退款` : end
}

const buyersHint = (order: AnyOrder, now: number): string => {
  const kind = firstLine(order)?.typeCode
  const stage = orderStage(order)
  if (stage === 'tracking') return kind === 'virtual' ? '等待商家提供串码' : '等待商家发货'
  if (stage === 'receiving') return '商家已发货，请注意查收'
  if (kind === 'virtual') return '商家已提供串码'
  if (isDeposit(order)) return depositHint(order, now)
  if (IsAgentStockUp(order)) return '卖家正在备货中'
  const rest = linesOf(order).filter(line => !isRefunded(line))
  const isSeveral = sum(rest.map(({ num }) => num)) > 1
  const end = until(order, now, '自动核销')
  return ['请到店出示券码', isSeveral && '一次核销全部商品', end].filter(Boolean).join('，')
}

const sellersHint = (order: AnyOrder, merchantCode: string, now: number): string => {
  const kind = firstLine(order)?.typeCode
  const stage = orderStage(order, merchantCode)
  const isAgent = getIsOnshelfStore(order, merchantCode) && !getIsChannel(order, merchantCode)
  const work = kind === 'virtual' ? '提供串码' : '发货'
  if (stage === 'tracking' && isAgent) return `等待厂家${work}`
  if (stage === 'tracking') {
    return linesOf(order).some(isRefunded)
      ? `部分商品已退款，请尽快为其余商品${work}`
      : `买家已付款，请尽快${work}`
  }
  if (stage === 'receiving') {
    if (order.addressType !== 'merchant') return '等待买家收货'
    return isAgent ? '厂家已发货，请签收' : '等待代理签收'
  }
  if (kind === 'virtual') {
    return isAgent ? '厂家已提供串码' : '已提供串码，买家使用后到“券码核销”输入订单编号即可收款'
  }
  if (isDeposit(order)) return depositHint(order, now)
  return ['等待买家到店核销', until(order, now, '自动核销')].filter(Boolean).join('，')
}

/** What the viewer of a paid order waits for or has to do. */
export const stageHint = (order: AnyOrder, role: OrderRole, merchantCode = '', now = Date.now()): string =>
  role === 'customer' ? buyersHint(order, now) : sellersHint(order, merchantCode, now)
