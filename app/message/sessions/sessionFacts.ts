import { Customer_NAME } from '../../core/appConstants'
import { emit } from '../../core/events'
import { parseTheMessage, shownText } from '../../core/messenger/envelope'
import { CUSTOMER_GREETING, isCustomerService } from '../../core/messenger/sessions'
import { openView } from '../../core/routing/open'
import { d, load } from '../../core/state'
import type { ImSession } from '../../core/types/im'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import type { ChatParams } from '../chat/params'
import { showMessageType } from '../messageKinds'

export const titleOf = ({ name, merchantName, nickname }: Partial<ImSession>): string =>
  filter365Name(name || merchantName || nickname)

export const isService = (session: ImSession): boolean =>
  Boolean(session.isCustomer) || isCustomerService(session.userId)

/** Whether the last message of a session can be read. Other sessions are not listed. */
export const isReadable = (session: ImSession): boolean =>
  Boolean(session.isCustomer || session.ext || !session.text?.trim() || parseTheMessage(session))

export const previewOf = (session: ImSession): string => {
  const last = session.isCustomer ? null : parseTheMessage(session)
  if (!last) return isService(session) ? CUSTOMER_GREETING : ''
  const count = Number(session.count)
  const text =
    showMessageType(last.type) || (['text', 'joinGroup'].includes(last.type) ? shownText(last.text) : '')
  // The user may have written before he has read what came: then the last message is none of the unread ones.
  if (count > 0) return `[${count}条未读]${last.from === d.user?.id ? '我: ' : ''}${text}`
  return session.type === 1 && last.userName ? `${last.userName}: ${text}` : text
}

/** Opens the chat of a session: with a person, the customer service or a group. */
export const openSession = async (data: ImSession, options: ChatParams = {}): Promise<void> => {
  if (!data.type)
    return openView('IMSingleChatPage', {
      data,
      kfName: isService(data) ? Customer_NAME : undefined,
      ...options,
    })
  const groupId = data.groupId || data.userId
  const checkListArr = await load(`groupId${groupId}`)
  openView('IMGroupChatPage', {
    data: { ...data, groupId },
    checkListArr,
    onNoMember: () => emit('groupNameChange'),
    ...options,
  })
}
