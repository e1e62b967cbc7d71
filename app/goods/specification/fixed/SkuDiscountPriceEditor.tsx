import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import type { TypedSku } from '../../publish/rules/typedSku'
import { SkuEdit } from '../SkuEdit'
import { type DiscountEditorParams, discountResult, discountSetup, typedDiscountSkus } from './discountSkus'
import { FixedSkuEditor } from './FixedSkuEditor'

/** Sets the unit price, the price after discount and the commission of stored SKUs. */
export default function SkuDiscountPriceEditor(params: DiscountEditorParams) {
  const { skuArrData = [], specList } = params
  const reply = useReply<'SkuDiscountPriceEditor'>()
  const [edit] = useState(() => new SkuEdit(discountSetup(params), typedDiscountSkus(params)))

  const save = (skus: TypedSku[]) => {
    for (const [i, sku] of skus.entries()) Object.assign(skuArrData[i], discountResult(sku, params))
    reply(skuArrData)
  }
  return <FixedSkuEditor edit={edit} groups={specList} delaysSave={false} onSave={save} />
}
