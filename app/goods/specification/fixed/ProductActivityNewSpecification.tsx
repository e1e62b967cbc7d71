import { has365 } from '../../publish/rules/productTypeUtils'
import type { TypedSku } from '../../publish/rules/typedSku'
import { FixedSkuEditor } from './FixedSkuEditor'
import { type OfferEditorParams, offerSetup, sentOfferSkus, typedOfferSkus } from './offerSkus'

/** Sets the retail prices and commissions of goods that are published from a source. */
export default class ProductActivityNewSpecification extends FixedSkuEditor<OfferEditorParams> {
  protected setup = offerSetup(this.params, has365())
  state = this.fixedState(typedOfferSkus(this.params), this.params.productSpecList)

  protected handBack(skus: TypedSku[]) {
    this.params.onPress?.({ skuArr: sentOfferSkus(skus, this.params) })
  }
}
