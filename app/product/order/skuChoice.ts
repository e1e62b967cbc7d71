import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'

/** What is chosen, as the services of member coupons take it. */
export const skuChoice = (
  event: GoodsEvent,
  selection: SkuSelection,
  provinceCode: string,
  inviteCode?: string,
) => ({
  storeCode: event.storeCode,
  eventCode: event.code,
  onshelfCode: event.onshelfCode,
  productCode: event.productCode,
  properties: selection.selectPropertiesStr,
  number: selection.buyNum,
  provinceCode,
  inviteCode: event.typeCode === 'inreward' ? inviteCode : undefined,
})
