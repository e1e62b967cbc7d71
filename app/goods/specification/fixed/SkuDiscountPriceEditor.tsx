import type { TypedSku } from '../../publish/rules/typedSku'
import { type DiscountEditorParams, discountResult, discountSetup, typedDiscountSkus } from './discountSkus'
import { FixedSkuEditor } from './FixedSkuEditor'

/** Sets the unit price, the price after discount and the commission of stored SKUs. */
export default class SkuDiscountPriceEditor extends FixedSkuEditor<DiscountEditorParams> {
  protected setup = discountSetup(this.params)
  protected delaysSave = false
  state = this.fixedState(typedDiscountSkus(this.params), this.params.specList)

  protected handBack(skus: TypedSku[]) {
    const { skuArrData = [], onPress } = this.params
    for (const [i, sku] of skus.entries()) Object.assign(skuArrData[i], discountResult(sku, this.params))
    onPress?.(skuArrData)
  }
}
