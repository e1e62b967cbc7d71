import { TextButton } from '../../component/buttons/TextButton'
import { msgCenterTotalCount as counts } from '../../core/messageCenter/msgCenterTotalCount'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { MESSAGE_CATEGORIES, MESSAGE_ROLES, type MessageCenterRecord } from '../../core/types/messages'
import { type MessageQuery, noticeCalls } from '../calls'
import { MessageItem } from '../row/MessageItem'
import { MessageListScreen } from './MessageListScreen'

const { messagePageFilter, messagesCenterRead, messageRead } = service(noticeCalls)

/** The system messages, or with `permission` those of the enterprises that the user helps to manage. */
export default class MessageCenterList extends MessageListScreen<{ permission?: 0 | 1 }> {
  private readonly permission = this.params.permission ? 1 : 0
  private readonly kind = this.permission ? 'permisson' : 'system'
  protected title = this.permission ? '权限消息' : '系统消息'
  protected options = { types: MESSAGE_CATEGORIES, roles: MESSAGE_ROLES }
  protected everything = { deletion: {}, question: '系统消息和权限消息都会被删除，确定全部删除吗？' }

  protected fetchPage({ pageIndex, pageLimit, ...filter }: MessageQuery) {
    return messagePageFilter({ pageIndex, pageLimit, permission: this.permission, ...filter })
  }

  /** The rows keep their dots until the list is loaded again. */
  private readAll = async () => {
    if (!(this.permission ? counts.getPermissonMessageCount() : counts.getSystemMessageCount())) return
    counts.sysMessageReadAll(this.kind)
    const { success, message } = await messagesCenterRead({ permission: this.permission })
    if (!success) toast(`设置消息已读失败，${message}`)
  }

  private read = ({ id, isRead }: MessageCenterRecord) => {
    if (isRead !== 0) return
    this.messages.markRead(id)
    counts.sysMessageReadCount(1, this.kind)
    messageRead(id)
  }

  protected renderAction() {
    return <TextButton label="全部已读" margin={0} onPress={this.readAll} />
  }

  protected renderRow(record: MessageCenterRecord) {
    return <MessageItem data={record} onPress={this.read} onPressDel={this.askToDelete} />
  }
}
