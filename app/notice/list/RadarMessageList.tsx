import { useMount } from '../../core/hooks/lifetime'
import { msgCenterTotalCount } from '../../core/messageCenter/msgCenterTotalCount'
import { service } from '../../core/service'
import type { MessageCenterRecord } from '../../core/types/messages'
import { noticeCalls } from '../calls'
import { VisitorMessageItem } from '../row/VisitorMessageItem'
import { MessageList, type RowActions } from './MessageList'

const { messagePageCollectFilter, messagesCollectRead } = service(noticeCalls)

const VISITED = [
  { type: 'view_product', typeName: '查看商品' },
  { type: 'view_merchant', typeName: '查看主页' },
  { type: 'view_clerk', typeName: '查看名片' },
  { type: 'view_live', typeName: '观看直播' },
  { type: 'view_news', typeName: '查看动态' },
]

const EVERYTHING = { deletion: { type: 1 as const }, question: '确定删除全部访客消息吗？' }

const renderVisit = (visit: MessageCenterRecord, { askToDelete }: RowActions) => (
  <VisitorMessageItem data={visit} onDelete={askToDelete} />
)

/** Who has looked at the user's goods, cards and pages. Opening the list marks all of it as read. */
export default function RadarMessageList() {
  const readAll = () => {
    msgCenterTotalCount.sysMessageReadAll('radar')
    messagesCollectRead()
  }
  useMount(readAll)
  return (
    <MessageList
      title="访客消息"
      options={{ types: VISITED }}
      everything={EVERYTHING}
      load={query => messagePageCollectFilter(query)}
      counter="collectMsgCount"
      onArrival={readAll}
      renderRow={renderVisit}
    />
  )
}
