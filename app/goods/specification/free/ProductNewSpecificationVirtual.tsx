import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import { asksPartners } from '../../publish/rules/productTypeUtils'
import type { TypedSku } from '../../publish/rules/typedSku'
import type { SpecificationData } from '../matrix'
import { SkuEdit } from '../SkuEdit'
import { FreeSkuEditor } from './FreeSkuEditor'
import { type VirtualEditorParams, virtualSetup } from './freeSetups'

const withLockedPair = (sku: TypedSku): TypedSku => ({
  ...sku,
  causePartnerBonus: sku.managerBonus,
  sharePartnerBonus: sku.bonus,
})

/** Builds the SKUs of new goods, or of a new source, that ship no parcel. */
export default function ProductNewSpecificationVirtual(params: VirtualEditorParams) {
  const { skuArrData, failure, isLockInrewardBonus } = params
  const reply = useReply<'ProductNewSpecificationVirtual'>()
  const [edit] = useState(
    () => new SkuEdit(virtualSetup(params, asksPartners()), skuArrData?.skuArr ?? [], failure),
  )

  const save = (result: SpecificationData) =>
    reply(isLockInrewardBonus ? { ...result, skuArr: result.skuArr.map(withLockedPair) } : result)
  return <FreeSkuEditor edit={edit} given={skuArrData} limitTest="confirming" onSave={save} />
}
