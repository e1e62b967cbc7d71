import Trash from 'lucide-react-native/icons/trash'
import { type ReactElement, type ReactNode, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { DropPanel } from '../../component/tabs/ChipPanel'
import { colors } from '../../component/theme'
import { whyFailed } from '../../core/answer'
import type { Answer, Page as Paged } from '../../core/call'
import { useChange, useMount, useToday } from '../../core/hooks/lifetime'
import { useData } from '../../core/hooks/useData'
import { useLoading } from '../../core/hooks/useLoading'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { MessageCenterRecord } from '../../core/types/messages'
import { AlertDialog } from '../../core/utils/alerts'
import { PagerList } from '../../large_list/PagerList'
import { begin } from '../../large_list/paging'
import { type Deletion, type MessageQuery, noticeCalls } from '../calls'
import { type Choice, type FilterOptions, FilterPanel, NO_CHOICE } from './FilterPanel'
import { filterQuery, MessagePager } from './MessagePager'

const { messagesCenterDelete } = service(noticeCalls)

interface Filter {
  choice: Choice
  startTime: number | null
  endTime: number | null
}

const NO_FILTER: Filter = { choice: NO_CHOICE, startTime: null, endTime: null }

export interface RowActions {
  askToDelete: (id: string) => void
  markRead: (id: string) => void
}

interface Props {
  title: string
  options: FilterOptions
  /** The request that deletes all messages while there is no filter, and the question before it. */
  everything: { deletion: Deletion; question: string }
  load: (query: MessageQuery) => Promise<Answer<Paged<MessageCenterRecord> | null>>
  /** The counter of unread messages of this kind: when it rises, the list takes in what has arrived. */
  counter: 'msgSystemUnread' | 'msgPermissonUnread' | 'collectMsgCount'
  onArrival?: () => void
  /** An additional button in the title bar. */
  action?: ReactNode
  renderRow: (record: MessageCenterRecord, actions: RowActions) => ReactElement
}

/** A list of messages that can be filtered by kind and date, and deleted. */
export function MessageList({
  title,
  options,
  everything,
  load,
  counter,
  onArrival,
  action,
  renderRow,
}: Props) {
  const [filter, setFilter] = useState<Filter>(NO_FILTER)
  const { status, during } = useLoading()
  const [paging, setPaging] = useState(begin<MessageCenterRecord>())
  /** The filter of the present list. */
  const asked = useRef<Partial<MessageQuery>>({})
  const [messages] = useState(() => new MessagePager(page => load({ ...page, ...asked.current }), setPaging))
  const { startTime, endTime, choice } = filter
  const chosen = {
    ...options.types[choice.typeIndex],
    ...options.roles?.[choice.roleIndex],
  }
  const reload = () => {
    asked.current = filterQuery({ ...chosen, startTime, endTime })
    messages.pager.refresh(true)
  }
  useMount(reload)
  useChange(filter, reload)
  // The rows say 今天 and 昨天.
  useToday()

  const unread = useData('personalMsgTipsData')[counter] ?? 0
  const unreadBefore = useRef(unread)
  useChange(unread, () => {
    const hasRisen = unread > unreadBefore.current
    unreadBefore.current = unread
    if (!hasRisen) return
    messages.takeNew()
    onArrival?.()
  })

  const remove = async (deletion: Deletion, ids: string[]) => {
    const { success, message } = await during(messagesCenterDelete(deletion))
    toast(success ? '删除消息成功' : `删除消息失败，${whyFailed(message)}`)
    if (success) messages.remove(ids)
  }

  const askToDelete = (id: string) =>
    AlertDialog('删除消息', '确定删除这条消息吗？', () => remove({ id }, [id]))

  const askToDeleteAll = () => {
    const ids = paging.items.map(({ id }) => id)
    const listed = {
      deletion: { ids: JSON.stringify(ids) },
      question: `确定删除当前列出的${ids.length}条消息吗？`,
    }
    const { deletion, question } = Object.keys(asked.current).length ? listed : everything
    AlertDialog('删除消息', question, () => remove(deletion, ids))
  }

  const { typeName = '全部消息', roleName } = chosen
  const actions = (
    <View style={styles.actions}>
      {action}
      <BarButton label="全部删除" onPress={askToDeleteAll}>
        <Trash size={w1(19)} color={colors.text} />
      </BarButton>
    </View>
  )
  const dates = (
    <DateRangeBar
      startTime={startTime}
      endTime={endTime}
      tintColor={colors.muted}
      onChange={(start, end) => setFilter({ choice, startTime: start, endTime: end })}
    />
  )
  return (
    <Page title={title} back right={actions} status={status} scroll={false}>
      <DropPanel
        labels={[roleName ? `${typeName}·${roleName}` : typeName]}
        right={dates}
        renderPanel={close => (
          <FilterPanel
            {...options}
            applied={choice}
            onApply={next => {
              close()
              setFilter({ ...filter, choice: next })
            }}
          />
        )}
      >
        <PagerList
          pager={messages.pager}
          paging={paging}
          renderItem={record => renderRow(record, { askToDelete, markRead: id => messages.markRead(id) })}
          emptyText="暂无消息"
        />
      </DropPanel>
    </Page>
  )
}

const styles = StyleSheet.create({ actions: { height: '100%', flexDirection: 'row', alignItems: 'center' } })
