import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import { SkuEdit } from '../SkuEdit'
import { FixedSkuEditor } from './FixedSkuEditor'
import { type SourceEditorParams, sentSourceSkus, sourceSetup, typedSourceSkus } from './sourceSkus'

/** Edits the SKUs of a source. Its kind decides on weight and penalty, so it serves virtual sources too. */
export default function ProductEditSpecification(params: SourceEditorParams) {
  const { productCode, productSpecList, failure } = params
  const reply = useReply<'ProductEditSpecification'>()
  const [edit] = useState(() => new SkuEdit(sourceSetup(params), typedSourceSkus(params), failure))
  return (
    <FixedSkuEditor
      edit={edit}
      groups={productSpecList}
      productCode={productCode}
      onSave={skus => reply(sentSourceSkus(skus, params))}
    />
  )
}
