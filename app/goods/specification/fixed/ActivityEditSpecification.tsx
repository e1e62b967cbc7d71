import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import { has365, isBranchStore } from '../../publish/rules/productTypeUtils'
import { SkuEdit } from '../SkuEdit'
import { FixedSkuEditor } from './FixedSkuEditor'
import { editedSkus, type PublishedEditorParams, publishedSetup, typedPublishedSkus } from './publishedSkus'

/** Edits the SKUs of published goods. */
export default function ActivityEditSpecification(params: PublishedEditorParams) {
  const { merchantData, productData, productSpecList, failure } = params
  const reply = useReply<'ActivityEditSpecification'>()
  const [edit] = useState(() => {
    const setup = publishedSetup(params, { has365: has365(), isBranchStore: isBranchStore(merchantData) })
    return new SkuEdit(setup, typedPublishedSkus(params), failure)
  })
  return (
    <FixedSkuEditor
      edit={edit}
      groups={productSpecList}
      productCode={productData?.code}
      delaysSave={false}
      onSave={skus => reply(editedSkus(skus, params))}
    />
  )
}
