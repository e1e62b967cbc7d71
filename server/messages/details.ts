/** What the rows of the message centre show of the things that a message is about. */

import { afterSaleStatus, type BatchOrder, type OrderItem, orderStatus } from '../../app/core/types/order'
import { fen2yuan } from '../../app/core/utils/money'
import { refundAmount } from '../../app/core/utils/orderAmounts'
import { afterSaleLine, trackingNumberOf } from '../../app/core/utils/orderLines'
import { getEventTypeCodeName } from '../../app/core/utils/productLabels'
import type { World } from '../core/world'
import { enterprises, shortNameOf } from '../enterprises/enterprises'
import { goodsStore, type StoredGoods } from '../goods/store'

export const enterpriseDetails = (world: World, merchantCode: unknown) => {
  const merchant = enterprises(world).get(String(merchantCode))
  return merchant && { merchantName: shortNameOf(merchant), merchantHeadimg: merchant.headimg }
}

export const priceRange = (skus: { price: number }[]) => {
  const prices = skus.map(sku => sku.price)
  return { minPrice: Math.min(...prices), maxPrice: Math.max(...prices) }
}

export const sourceDetails = (world: World, productCode: unknown) => {
  const source = goodsStore(world).sources.get(String(productCode))
  if (!source) return undefined
  const { code, name, description, fileJson, typeCode, skus } = source
  return { code, name, description, fileJson, typeCode, ...priceRange(skus) }
}

export const offerDetails = ({
  storeCode: merchantCode,
  code,
  title,
  description,
  fileJson,
  typeCode,
  onshelfSkus,
}: StoredGoods) => ({
  merchantCode,
  code,
  title,
  description,
  fileJson,
  typeCode,
  typeCodeName: getEventTypeCodeName(typeCode),
  ...priceRange(onshelfSkus),
})

const STATUS_NAMES = {
  [orderStatus.cancelled]: '已取消',
  [orderStatus.unpaid]: '待付款',
  [orderStatus.paid]: '进行中',
  [orderStatus.completed]: '已完成',
  [orderStatus.refunded]: '已退款',
  [orderStatus.afterSale]: '售后中',
}

const claimNames = (yuan: string): Record<number, string> => ({
  [afterSaleStatus.applied]: `申请退款¥${yuan}`,
  [afterSaleStatus.accepted]: '退货申请已通过',
  [afterSaleStatus.refused]: '售后申请被拒绝',
  [afterSaleStatus.returning]: '退货已寄出',
  [afterSaleStatus.completed]: `已退款¥${yuan}`,
  [afterSaleStatus.cancelled]: '售后申请已撤销',
})

/** An order of several lines is shown by its first, or by the one whose after-sale the message is about. */
export const orderDetails = (order: BatchOrder, claimed?: OrderItem) => {
  const line = claimed ?? order.items[0]
  const claim = claimed ?? afterSaleLine(order)!
  return {
    merchantCode: order.onshelfStoreCode,
    status: order.status,
    statusName: STATUS_NAMES[order.status],
    claimName: claimNames(fen2yuan(refundAmount(order, claim)))[claim.afterSale?.status ?? 0],
    typeCode: order.typeCode,
    trackingNumberExist: order.trackingNumberExist,
    trackingNumber: trackingNumberOf(order),
    fileJson: line.eventFileUrls,
    productName: line.eventTitle,
    productDescription: order.items.length > 1 && !claimed ? `等${order.items.length}种商品` : '',
    productPrice: line.price,
    num: line.num,
    skuName: line.skuName,
    totalPrice: order.totalPrice,
  }
}
