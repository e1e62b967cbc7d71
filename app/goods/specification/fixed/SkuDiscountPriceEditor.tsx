import { useState } from 'react'
import type { TypedSku } from '../../publish/rules/typedSku'
import { SkuEdit } from '../SkuEdit'
import { type DiscountEditorParams, discountResult, discountSetup, typedDiscountSkus } from './discountSkus'
import { FixedSkuEditor } from './FixedSkuEditor'

/** Sets the unit price, the price after discount and the commission of stored SKUs. */
export default function SkuDiscountPriceEditor(params: DiscountEditorParams) {
  const { skuArrData = [], specList, onPress } = params
  const [edit] = useState(() => new SkuEdit(discountSetup(params), typedDiscountSkus(params)))

  const save = (skus: TypedSku[]) => {
    for (const [i, sku] of skus.entries()) Object.assign(skuArrData[i], discountResult(sku, params))
    onPress?.(skuArrData)
  }
  return <FixedSkuEditor edit={edit} groups={specList} delaysSave={false} onSave={onPress && save} />
}
