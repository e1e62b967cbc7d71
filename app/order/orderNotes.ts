import { afterSaleStatus, type OrderItem, type OrderRole, orderStatus } from '../core/types/order'
import { fen2yuan } from '../core/utils/money'
import { type AnyOrder, firstLine, isOpenClaim } from '../core/utils/orderLines'
import { getTypeCodeType } from '../core/utils/productLabels'
import type { OrderPlace } from './orderFacts'

/** What stands beside the buttons of an order. */
export const orderNote = (order: AnyOrder, role: OrderRole, place: OrderPlace): string => {
  const line = firstLine(order)
  if (place !== 'detail' && order.toShop) return '无需物流'
  if (role !== 'customer' || order.status !== orderStatus.paid || !line) return ''
  if (line.typeCode === 'deposit') {
    const penalty = order.damagePrice ?? line.damagePrice
    const returnAble = line.returnAble ?? order.returnAble
    if (returnAble === 1 && penalty) return `退款将被扣除违约金¥${fen2yuan(penalty)}`
    return returnAble === 0 && place === 'card' ? '该定金商品不可退款' : ''
  }
  const isUnreturnable = getTypeCodeType(line.typeCode) === 'EntityProduct' && line.returnAble === 0
  return isUnreturnable && place === 'detail' ? '该商品不支持发起售后' : ''
}

/** The after-sale button of one line, for its buyer. */
export const lineAction = (
  { status }: AnyOrder,
  { returnAble, afterSale }: OrderItem,
): '发起售后' | '取消申请' | '' => {
  if (status === orderStatus.paid) {
    const isClaimed = isOpenClaim(afterSale) || afterSale?.status === afterSaleStatus.completed
    return returnAble === 1 && !isClaimed ? '发起售后' : ''
  }
  return status === orderStatus.afterSale && afterSale && afterSale.status <= afterSaleStatus.returning
    ? '取消申请'
    : ''
}
