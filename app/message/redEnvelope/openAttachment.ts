import { open } from '../../core/routing/open'
import type { RedEnvelopeMessage } from '../../core/types/im'

/** A task envelope leads to its goods or its post, and that screen offers the envelope. */
export const openAttachment = (messageData: RedEnvelopeMessage): void => {
  const { attachedType, attachedId: id, merchantCode } = messageData
  if (attachedType === 'goods') open('MerchantProduct', { eventCode: id, data: { messageData } })
  else open('MerchantNewsDetail', { id, data: { id, merchantCode }, messageData })
}
