import { openView } from '../../core/routing/open'
import type { RedEnvelopeMessage } from '../../core/types/im'

/** Opens the goods or the post of a task envelope. That screen then shows the envelope. */
export const openAttachment = (messageData: RedEnvelopeMessage): void => {
  const { attachedType, attachedId: id, merchantCode } = messageData
  if (attachedType === 'goods') openView('MerchantProduct', { eventCode: id, data: { messageData } })
  else openView('MerchantNewsDetail', { id, data: { id, merchantCode }, messageData })
}
