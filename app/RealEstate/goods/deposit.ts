import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { EXPIRED, OFF_SHELF, ON_SHELF, TAKEN_DOWN } from '../../core/types/source'
import { statusMessage } from '../../product/purchaseCheck'
import { skuDataMap, skuOf } from '../../product/skuMap'
import { firstSelection } from '../../product/skuSelection'

/** Fen; undefined for goods without a price. */
export const depositOf = ({ onshelf }: GoodsEvent): number | undefined => onshelf?.onshelfSkus?.[0]?.price

/** One piece of the SKU whose price is the deposit: the buyer chooses nothing. */
export const depositSelection = (event: GoodsEvent): SkuSelection => {
  const sku = skuOf(skuDataMap(event), event.onshelf?.onshelfSkus?.[0]?.properties)
  return { ...firstSelection(event, []), selectPropertiesStr: sku?.properties ?? '' }
}

/** Why the goods are not for sale; "" while they are. */
export const saleRefusal = ({ status }: GoodsEvent): string => {
  if (status === ON_SHELF) return ''
  if (status === OFF_SHELF || status === TAKEN_DOWN) return statusMessage('OutOfStock')
  return statusMessage(status === EXPIRED ? 'pastDue' : 'Invalid')
}

/** What is missing for an order; "" when nothing is. */
export const dataRefusal = (event: GoodsEvent, linkman: string, phone: string): string => {
  if (!event.code) return '网络错误，请稍后再试'
  if (!event.productCode) return '获取产品信息失败，请稍后再试'
  if (!event.product || depositOf(event) === undefined) return '获取价格信息失败，请稍后再试'
  if (!linkman.trim()) return '请填写购买人姓名'
  return phone.trim() ? '' : '请填写手机号码'
}
