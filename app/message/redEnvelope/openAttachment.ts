import { open } from '../../core/routing/open'
import type { RedEnvelopeMessage } from '../../core/types/im'

/** Opens the goods or the post of a task envelope. That screen then shows the envelope. */
export const openAttachment = (messageData: RedEnvelopeMessage): void => {
  const { attachedType, attachedId: id, merchantCode } = messageData
  if (attachedType === 'goods') open('MerchantProduct', { eventCode: id, data: { messageData } })
  else open('MerchantNewsDetail', { id, data: { id, merchantCode }, messageData })
}
