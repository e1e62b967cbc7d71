import { has365, isBranchStore } from '../../publish/rules/productTypeUtils'
import type { TypedSku } from '../../publish/rules/typedSku'
import { FixedSkuEditor } from './FixedSkuEditor'
import { editedSkus, type PublishedEditorParams, publishedSetup, typedPublishedSkus } from './publishedSkus'

/** Edits the SKUs of published goods. */
export default class ActivityEditSpecification extends FixedSkuEditor<PublishedEditorParams> {
  protected setup = publishedSetup(this.params, { has365: has365(), isBranchStore: isBranchStore() })
  protected delaysSave = false
  state = this.fixedState(typedPublishedSkus(this.params), this.params.productSpecList)

  protected get productCode() {
    return this.params.productData?.code
  }

  protected handBack(skus: TypedSku[]) {
    this.params.onPress?.({ skuArr: editedSkus(skus, this.params) })
  }
}
