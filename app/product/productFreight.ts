import type { ProductFreight } from '../core/types/freight'
import type { GoodsEvent } from '../core/types/goods'
import type { SkuSelection } from '../core/types/sku'
import { type Freight, logisticsCharging } from '../core/utils/freight'
import { bUserInputAddress } from './purchaseCheck'
import { selectedSku } from './skuSelection'

/** Shown in place of the freight until there is an address. */
export const FREIGHT_LATER = '填写地址后计算'

const FREE: Freight = { price: 0, logistic: true, provinceName: null }

/** Freight of a selection to a province. Collected goods and goods without a template cost none. */
export const productFreight = (
  event: GoodsEvent,
  selection: SkuSelection,
  provinceCode?: string | null,
  answer?: ProductFreight | null,
): Freight =>
  bUserInputAddress(event) && event.product.logistictempCode
    ? logisticsCharging(answer, provinceCode, selection.buyNum, selectedSku(event, selection))
    : FREE

/** Why goods cannot be sent; "" when they can. */
export const freightRefusal = (
  { logistic, provinceName }: Freight,
  answer?: ProductFreight | null,
): string => {
  if (logistic) return ''
  return answer ? `该商品不支持 ${provinceName ?? ''} 地区` : '获取不到运费情况，请稍后再试！'
}
