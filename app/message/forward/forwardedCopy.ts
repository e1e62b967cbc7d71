import { getCurrentDate, nextTimestamp } from '../../core/messenger/envelope'
import { d } from '../../core/state'
import type { ImMessageEnvelope, ImSession } from '../../core/types/im'

/** Copies a message for forwarding. The copy contains no reference to the original or its group. */
export const forwardedCopy = (
  original: ImMessageEnvelope,
  { groupId, name, headimg }: ImSession,
): ImMessageEnvelope => {
  const { messageLoad: _pending, messageId: _id, groupId: _group, groupIds: _groups, ...content } = original
  return {
    ...content,
    timestamp: nextTimestamp(),
    sendTime: getCurrentDate(),
    from: d.user?.id ?? '',
    userName: '',
    ...(groupId && { groupId }),
    ...(name && { groupName: name }),
    ...(headimg && { headimg }),
  }
}
