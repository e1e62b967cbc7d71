import { asksPartners } from '../../publish/rules/productTypeUtils'
import type { TypedSku } from '../../publish/rules/typedSku'
import { FreeSkuEditor } from './FreeSkuEditor'
import { type VirtualEditorParams, virtualSetup } from './freeSetups'

const withLockedPair = (sku: TypedSku): TypedSku => ({
  ...sku,
  causePartnerBonus: sku.managerBonus,
  sharePartnerBonus: sku.bonus,
})

/** Builds the SKUs of new goods, or of a new source, that ship no parcel. */
export default class ProductNewSpecificationVirtual extends FreeSkuEditor<VirtualEditorParams> {
  protected setup = virtualSetup(this.params, asksPartners())
  protected limitTest = 'confirming' as const

  protected handBack(skus: TypedSku[]) {
    const { onPressSave, isLockInrewardBonus } = this.params
    onPressSave?.(this.specificationData(isLockInrewardBonus ? skus.map(withLockedPair) : skus))
  }
}
