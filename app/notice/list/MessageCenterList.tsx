import { TextButton } from '../../component/buttons/TextButton'
import { whyFailed } from '../../core/answer'
import { msgCenterTotalCount as counts } from '../../core/messageCenter/msgCenterTotalCount'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { MESSAGE_CATEGORIES, MESSAGE_ROLES, type MessageCenterRecord } from '../../core/types/messages'
import { noticeCalls } from '../calls'
import { MessageItem } from '../row/MessageItem'
import { MessageList, type RowActions } from './MessageList'

const { messagePageFilter, messagesCenterRead, messageRead } = service(noticeCalls)

const OPTIONS = { types: MESSAGE_CATEGORIES, roles: MESSAGE_ROLES }
const EVERYTHING = { deletion: {}, question: '系统消息和权限消息都会被删除，确定全部删除吗？' }

/** The system messages, or with `permission` those of the enterprises that the user helps to manage. */
export default function MessageCenterList({ permission = 0 }: { permission?: 0 | 1 }) {
  const kind = permission ? 'permisson' : 'system'

  /** Marks all messages as read. The rows keep their dots until the list is loaded again. */
  const readAll = async () => {
    if (!(permission ? counts.getPermissonMessageCount() : counts.getSystemMessageCount())) return
    counts.sysMessageReadAll(kind)
    const { success, message } = await messagesCenterRead({ permission })
    if (!success) toast(`设置消息已读失败，${whyFailed(message)}`)
  }

  const renderMessage = (message: MessageCenterRecord, { markRead, askToDelete }: RowActions) => {
    const read = () => {
      if (message.isRead !== 0) return
      markRead(message.id)
      counts.sysMessageReadCount(1, kind)
      messageRead(message.id)
    }
    return <MessageItem data={message} onPress={read} onDelete={askToDelete} />
  }

  return (
    <MessageList
      title={permission ? '权限消息' : '系统消息'}
      options={OPTIONS}
      everything={EVERYTHING}
      load={query => messagePageFilter({ ...query, permission })}
      counter={permission ? 'msgPermissonUnread' : 'msgSystemUnread'}
      action={<TextButton label="全部已读" margin={0} onPress={readAll} />}
      renderRow={renderMessage}
    />
  )
}
