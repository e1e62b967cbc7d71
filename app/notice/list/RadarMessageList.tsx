import { msgCenterTotalCount } from '../../core/messageCenter/msgCenterTotalCount'
import { service } from '../../core/service'
import type { MessageCenterRecord } from '../../core/types/messages'
import { type MessageQuery, noticeCalls } from '../calls'
import { VisitorMessageItem } from '../row/VisitorMessageItem'
import { MessageListScreen } from './MessageListScreen'

const { messagePageCollectFilter, messagesCollectRead } = service(noticeCalls)

const VISITED = [
  { type: 'view_product', typeName: '查看商品' },
  { type: 'view_merchant', typeName: '查看主页' },
  { type: 'view_clerk', typeName: '查看名片' },
  { type: 'view_live', typeName: '观看直播' },
  { type: 'view_news', typeName: '查看动态' },
]

/** Who has looked at the user's goods, cards and pages. Opening the list reads all of it. */
export default class RadarMessageList extends MessageListScreen {
  protected title = '访客消息'
  protected options = { types: VISITED }
  protected everything = { deletion: { type: 1 as const }, question: '确定删除全部访客消息吗？' }

  componentDidMount() {
    super.componentDidMount()
    msgCenterTotalCount.sysMessageReadAll('radar')
    messagesCollectRead()
  }

  protected fetchPage(query: MessageQuery) {
    return messagePageCollectFilter(query)
  }

  protected renderRow(record: MessageCenterRecord) {
    return <VisitorMessageItem data={record} onPressDel={this.askToDelete} />
  }
}
