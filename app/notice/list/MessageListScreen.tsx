import Trash from 'lucide-react-native/icons/trash'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { DropPanel } from '../../component/tabs/ChipPanel'
import { colors } from '../../component/theme'
import type { Answer, Page as Paged } from '../../core/call'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { MessageCenterRecord } from '../../core/types/messages'
import { AlertDialog } from '../../core/utils/alerts'
import { PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { type Deletion, type MessageQuery, noticeCalls } from '../calls'
import { type Choice, type FilterOptions, FilterPanel, NO_CHOICE } from './FilterPanel'
import { filterQuery, MessagePager } from './MessagePager'

const { messagesCenterDelete } = service(noticeCalls)

interface Filter {
  choice: Choice
  startTime: number | null
  endTime: number | null
}

interface State extends Filter {
  paging: Paging<MessageCenterRecord>
  status: 'loading' | 'content'
}

/** What the lists of messages share: pages, filter, dates and deleting. */
export abstract class MessageListScreen<P extends object = object> extends BaseScreen<P, State> {
  state: State = { paging: begin(), status: 'content', choice: NO_CHOICE, startTime: null, endTime: null }

  protected abstract title: string
  protected abstract options: FilterOptions
  /** How everything is deleted while nothing is filtered, and the question before it. */
  protected abstract everything: { deletion: Deletion; question: string }
  protected abstract fetchPage(query: MessageQuery): Promise<Answer<Paged<MessageCenterRecord> | null>>
  protected abstract renderRow(record: MessageCenterRecord): ReactElement

  protected messages = new MessagePager(
    page => this.fetchPage({ ...page, ...this.query }),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.messages.pager.refresh()
  }

  private get chosen() {
    const { typeConditionSelectIndex, roleConditionSelectIndex } = this.state.choice
    return {
      ...this.options.types[typeConditionSelectIndex],
      ...this.options.roles?.[roleConditionSelectIndex],
    }
  }

  private get query() {
    const { startTime, endTime } = this.state
    return filterQuery({ ...this.chosen, startTime, endTime })
  }

  private filter(change: Partial<Filter>) {
    this.setState(
      state => ({ ...state, ...change }),
      () => this.messages.pager.refresh(true),
    )
  }

  private async delete(deletion: Deletion, ids: string[]) {
    this.setState({ status: 'loading' })
    const { success, message } = await messagesCenterDelete(deletion)
    this.setState({ status: 'content' })
    toast(success ? '删除消息成功' : `删除消息失败，${message}`)
    if (success) this.messages.remove(ids)
  }

  protected askToDelete = (id: string) =>
    AlertDialog('删除消息', '确定删除这条消息吗？', () => this.delete({ id }, [id]))

  private askToDeleteAll = () => {
    const ids = this.state.paging.items.map(({ id }) => id)
    const listed = {
      deletion: { ids: JSON.stringify(ids) },
      question: `确定删除当前列出的${ids.length}条消息吗？`,
    }
    const { deletion, question } = Object.keys(this.query).length ? listed : this.everything
    AlertDialog('删除消息', question, () => this.delete(deletion, ids))
  }

  /** Stands before the button that deletes all. */
  protected renderAction(): ReactNode {
    return null
  }

  renderContentView() {
    const { paging, status, choice, startTime, endTime } = this.state
    const { typeName = '全部消息', roleName } = this.chosen
    const actions = (
      <View style={styles.actions}>
        {this.renderAction()}
        <BarButton label="全部删除" onPress={this.askToDeleteAll}>
          <Trash size={w1(19)} color={colors.text} />
        </BarButton>
      </View>
    )
    const dates = (
      <DateRangeBar
        startTime={startTime}
        endTime={endTime}
        tintColor={colors.muted}
        tiemBack={(start, end) => this.filter({ startTime: start, endTime: end })}
      />
    )
    return (
      <Page title={this.title} back={this.getBackView()} right={actions} status={status} scroll={false}>
        <DropPanel
          labels={[roleName ? `${typeName}·${roleName}` : typeName]}
          right={dates}
          renderPanel={close => (
            <FilterPanel
              {...this.options}
              applied={choice}
              onApply={next => {
                close()
                this.filter({ choice: next })
              }}
            />
          )}
        >
          <PagerList
            pager={this.messages.pager}
            paging={paging}
            renderItem={record => this.renderRow(record)}
            emptyText="暂无消息"
          />
        </DropPanel>
      </Page>
    )
  }
}

const styles = StyleSheet.create({ actions: { height: '100%', flexDirection: 'row', alignItems: 'center' } })
