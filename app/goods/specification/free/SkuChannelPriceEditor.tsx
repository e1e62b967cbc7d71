import { useState } from 'react'
import type { TypedSku } from '../../publish/rules/typedSku'
import { SkuEdit } from '../SkuEdit'
import { FreeSkuEditor } from './FreeSkuEditor'
import { channelSetup } from './freeSetups'

export interface ChannelEditorParams {
  /** Receives the SKUs as they were typed. */
  onPress?: (skuArr: TypedSku[]) => void
}

/** Builds SKUs with a channel price, a stock and a suggested retail price. */
export default function SkuChannelPriceEditor({ onPress }: ChannelEditorParams) {
  const [edit] = useState(() => new SkuEdit(channelSetup, []))
  return (
    <FreeSkuEditor
      edit={edit}
      limitTest="never"
      canRename={false}
      onSave={({ skuArr }) => onPress?.(skuArr)}
    />
  )
}
