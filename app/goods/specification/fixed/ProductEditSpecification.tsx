import type { TypedSku } from '../../publish/rules/typedSku'
import { FixedSkuEditor } from './FixedSkuEditor'
import { type SourceEditorParams, sentSourceSkus, sourceSetup, typedSourceSkus } from './sourceSkus'

/** Edits the SKUs of a source. Its kind decides on weight and penalty, so it serves virtual sources too. */
export default class ProductEditSpecification extends FixedSkuEditor<SourceEditorParams> {
  protected setup = sourceSetup(this.params)
  protected checksWithoutCallback = true
  state = this.fixedState(typedSourceSkus(this.params), this.params.productSpecList)

  protected handBack(skus: TypedSku[]) {
    this.params.onPress?.({ skuArr: sentSourceSkus(skus, this.params) })
  }
}
