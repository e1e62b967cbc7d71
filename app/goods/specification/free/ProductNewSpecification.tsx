import { asksPartners } from '../../publish/rules/productTypeUtils'
import { isByPiece, ONE_PIECE, type TypedSku } from '../../publish/rules/typedSku'
import { FreeSkuEditor } from './FreeSkuEditor'
import { type PhysicalEditorParams, physicalSetup } from './freeSetups'

/** Builds the SKUs of new physical goods, or of a new physical source. */
export default class ProductNewSpecification extends FreeSkuEditor<PhysicalEditorParams> {
  protected setup = physicalSetup(this.params, asksPartners())
  protected limitTest = 'opening' as const
  protected savesInBar = true

  protected handBack(skus: TypedSku[]) {
    const { onPressSave, productTypeCode, logisticstempleData } = this.params
    const isCounted = productTypeCode === 'logistics' && isByPiece(logisticstempleData)
    onPressSave?.(this.specificationData(isCounted ? skus.map(sku => ({ ...sku, weight: ONE_PIECE })) : skus))
  }
}
