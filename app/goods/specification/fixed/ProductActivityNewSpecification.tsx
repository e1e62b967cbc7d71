import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import { has365 } from '../../publish/rules/productTypeUtils'
import { SkuEdit } from '../SkuEdit'
import { FixedSkuEditor } from './FixedSkuEditor'
import { type OfferEditorParams, offerSetup, sentOfferSkus, typedOfferSkus } from './offerSkus'

/** Sets the retail prices and commissions of goods that are published from a source. */
export default function ProductActivityNewSpecification(params: OfferEditorParams) {
  const { productCode, productSpecList, failure } = params
  const reply = useReply<'ProductActivityNewSpecification'>()
  const [edit] = useState(() => new SkuEdit(offerSetup(params, has365()), typedOfferSkus(params), failure))
  return (
    <FixedSkuEditor
      edit={edit}
      groups={productSpecList}
      productCode={productCode}
      onSave={skus => reply(sentOfferSkus(skus, params))}
    />
  )
}
