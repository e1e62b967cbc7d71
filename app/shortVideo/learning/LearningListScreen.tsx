import { View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import { toast } from '../../core/toast'
import type { LearningItem } from '../../core/types/learning'
import { getResImageInLearning } from '../../core/utils/learningShare'
import { EmptyArea } from '../../large_list/EmptyArea'
import { Pager } from '../../large_list/Pager'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { LearningItemRow } from './LearningItemRow'
import { learningApi, openItem, reportShare } from './learningItems'

const PAGE_SIZE = 10
const CHANNELS = ['微信', '朋友圈', '链接']

export interface LearningListState {
  paging: Paging<LearningItem>
  refreshing: boolean
  shared: LearningItem | null
}

export const LIST_START: LearningListState = { paging: begin(), refreshing: false, shared: null }

/** Pages of learning items, which open and are shared. */
export abstract class LearningListScreen<S extends LearningListState> extends BaseScreen<object, S> {
  protected abstract filter(): { pid?: number; tag?: string; cateId?: number }

  protected pager = new Pager<LearningItem>(
    async index => {
      const answer = await learningApi.biz_learn_public_filter_tag({
        index,
        limit: PAGE_SIZE,
        ...this.filter(),
      })
      if (!answer.success) {
        toast(answer.message)
        return null
      }
      const rows = answer.data?.list
      // An answer without a list ends the paging and leaves what is shown.
      if (!rows) return { rows: index === 1 ? [...this.state.paging.items] : [], last: true }
      return { rows, last: rows.length !== PAGE_SIZE }
    },
    paging => this.setState({ paging }),
  )

  protected reload(): Promise<void> {
    return this.pager.refresh()
  }

  protected pull = async () => {
    this.setState({ refreshing: true })
    await this.reload()
    this.setState({ refreshing: false })
  }

  protected get listStatus() {
    return this.state.paging.running === 'more' ? 'loading' : 'content'
  }

  private open = (item: LearningItem) => {
    openItem(item)
    const counted = { ...item, reading: (item.reading ?? 0) + 1 }
    this.pager.setItems(this.pager.paging.items.map(one => (one === item ? counted : one)))
  }

  private share = (shared: LearningItem) => {
    this.setState({ shared })
    reportShare(shared)
  }

  private footerLabel() {
    const { items, ended, running } = this.state.paging
    if (ended) return items.length >= PAGE_SIZE ? '亲，没有更多了' : ''
    if (!items.length) return ''
    return running === 'more' ? '正在加载' : '点击加载更多'
  }

  /** `minHeight` lets a short list be scrolled to the top of the screen as well. */
  protected renderItems(minHeight?: number) {
    const { paging } = this.state
    const label = this.footerLabel()
    return (
      <View style={{ minHeight }}>
        {paging.items.map(item => (
          <LearningItemRow key={item.id} data={item} onPress={this.open} onPressShare={this.share} />
        ))}
        {!paging.items.length && (
          <EmptyArea
            paging={paging}
            renderEmpty={() => <EmptyView />}
            onRetry={() => this.pager.refresh(true)}
          />
        )}
        {Boolean(label) && (
          <TextButton
            label={label}
            margin={16}
            labelStyle={{ textAlign: 'center', color: colors.muted }}
            onPress={() => this.pager.more()}
          />
        )}
      </View>
    )
  }

  protected renderSharePanel() {
    const { shared } = this.state
    if (!shared) return null
    return (
      <SharePanel
        isShow
        type="learning_voice"
        titleString="学习园地"
        descriptionString={shared.title}
        imgUrl={shared.icon ? getResImageInLearning(shared.icon) : ''}
        data={{ title: shared.title, id: shared.id, data: shared }}
        bottomArray={CHANNELS}
        cancle={() => this.setState({ shared: null })}
      />
    )
  }
}
