import { useState } from 'react'
import { useReply } from '../../../core/hooks/useReply'
import { SkuEdit } from '../SkuEdit'
import { FreeSkuEditor } from './FreeSkuEditor'
import { channelSetup } from './freeSetups'

/** Builds SKUs with a channel price, a stock and a suggested retail price. */
export default function SkuChannelPriceEditor() {
  const reply = useReply<'SkuChannelPriceEditor'>()
  const [edit] = useState(() => new SkuEdit(channelSetup, []))
  return (
    <FreeSkuEditor edit={edit} limitTest="never" canRename={false} onSave={({ skuArr }) => reply(skuArr)} />
  )
}
