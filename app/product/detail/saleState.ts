import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF, TAKEN_DOWN } from '../../core/types/source'

/** Why goods are not on sale, as a strip over the buttons says it. */
export interface SaleNotice {
  title: string
  /** Only for the enterprise whose goods were taken down. */
  reasons: string[]
}

/** Null while the goods are on sale. */
export const saleNotice = (event: GoodsEvent, ownMerchantCode?: string | null): SaleNotice | null => {
  const { status, product, merchant, draft, currentAuditEventSub: audit } = event
  const isOnSale = Number(status) === ON_SHELF && Number(product?.status) === ON_SHELF
  if (isOnSale && merchant?.hidden !== 1) return null
  if (Number(status) === TAKEN_DOWN && ownMerchantCode && ownMerchantCode === merchant?.code) {
    const reasons = audit ? [`下架原因：${audit.reasonName}`, `整改意见：${audit.suggestion}`] : []
    return { title: '被下架', reasons }
  }
  return { title: draft ? '暂未发布该商品' : '已失效', reasons: [] }
}
