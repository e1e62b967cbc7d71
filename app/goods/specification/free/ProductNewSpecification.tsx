import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import { asksPartners } from '../../publish/rules/productTypeUtils'
import { isByPiece, ONE_PIECE } from '../../publish/rules/typedSku'
import type { SpecificationData } from '../matrix'
import { SkuEdit } from '../SkuEdit'
import { FreeSkuEditor } from './FreeSkuEditor'
import { type PhysicalEditorParams, physicalSetup } from './freeSetups'

/** Builds the SKUs of new physical goods, or of a new physical source. */
export default function ProductNewSpecification(params: PhysicalEditorParams) {
  const { skuArrData, failure, productTypeCode, logisticstempleData } = params
  const reply = useReply<'ProductNewSpecification'>()
  const [edit] = useState(
    () => new SkuEdit(physicalSetup(params, asksPartners()), skuArrData?.skuArr ?? [], failure),
  )

  const save = (result: SpecificationData) => {
    const isCounted = productTypeCode === 'logistics' && isByPiece(logisticstempleData)
    const skuArr = result.skuArr.map(sku => (isCounted ? { ...sku, weight: ONE_PIECE } : sku))
    reply({ ...result, skuArr })
  }
  return <FreeSkuEditor edit={edit} given={skuArrData} limitTest="opening" savesInBar onSave={save} />
}
