import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import type { OrderFigures } from './figures'
import { skuChoice } from './skuChoice'

/** The parameters of the screen on which the buyer of one SKU chooses member coupons. */
export const couponChoice = (
  event: GoodsEvent,
  selection: SkuSelection,
  figures: OrderFigures,
  inviteCode?: string,
) => ({
  ...skuChoice(event, selection, figures.provinceCode, inviteCode),
  defSelectCouponCodeList: figures.member?.codes,
  couponIds: figures.shares.map(({ id }) => id),
  priceYuan: (figures.goods - figures.shareDiscount) / 100,
})
