import { Component, type ComponentProps, createRef, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { colors, radius } from '../../component/theme'
import { listen } from '../../core/events'
import { storage } from '../../core/storage'
import { toast } from '../../core/toast'
import type { NewsRecord, PermissionData } from '../../core/types/news'
import { jsonParse } from '../../core/utils/json'
import { EmptyArea } from '../../large_list/EmptyArea'
import { LongList } from '../../large_list/LongList'
import type { ListHandle } from '../../large_list/listProps'
import { Pager } from '../../large_list/Pager'
import type { Paging } from '../../large_list/paging'
import { getNewsItemViewHeight } from './itemHeights'
import { NewsItem } from './NewsItem'
import type { NewsPage } from './newsPages'
import { PagingFooter } from './PagingFooter'

interface Props {
  /** Pages count from 1. */
  fetchPage: (page: number) => Promise<NewsPage>
  /** Stands for the query: when it changes, the list starts over. */
  filter?: string
  /** The first page is kept under this key, and shows at the next opening until the answer comes. */
  cacheKey?: string
  permissionData?: PermissionData | null
  /** Between the rows, and above the first one. */
  gap?: number
  top?: number
  footer?: ComponentProps<typeof PagingFooter>['look']
  /** A failed page shows no toast. */
  silent?: boolean
  renderEmpty?: () => ReactElement
}

interface State {
  paging: Paging<NewsRecord>
  isPulled: boolean
}

const heightOf = (post: NewsRecord) => post.height

const renderSkeleton = () => (
  <View>
    {[0, 1, 2].map(place => (
      <View key={place} style={[styles.row, styles.placeholder]} />
    ))}
  </View>
)

const renderNothing = () => <EmptyView noticeString="努力加载完成，但列表空空如也" fontColor={colors.hint} />

/** Posts page by page. It follows their changes and deletions, and the newest query wins. */
export class NewsList extends Component<Props, State> {
  private list = createRef<ListHandle>()
  private releases: (() => void)[] = []
  private pager: Pager<NewsRecord> = new Pager(
    (page, isFirst) => this.fetch(page, isFirst),
    paging => this.setState({ paging }),
  )
  state = { paging: this.pager.paging, isPulled: false }

  componentDidMount() {
    this.releases = [
      listen('merchantNewReLoad', () => this.reload(true)),
      listen('exhibitionNewEvent', () => this.pager.paging.running !== 'first' && this.reload()),
      listen('merchantNewDel', id =>
        this.pager.setItems(this.pager.paging.items.filter(post => post.id !== id)),
      ),
    ]
    this.showCached()
    this.pager.refresh()
  }

  componentDidUpdate({ filter }: Props) {
    if (filter !== this.props.filter) this.reload()
  }

  componentWillUnmount() {
    for (const release of this.releases) release()
  }

  /** Starts over. The rows stay until the answer, unless `clear` is set. */
  reload(clear = false): Promise<void> {
    this.list.current?.scrollToOffset({ offset: 0, animated: false })
    return this.pager.refresh(clear)
  }

  private sized = (post: NewsRecord): NewsRecord => ({
    ...post,
    height: getNewsItemViewHeight(post) + (this.props.gap ?? 10),
  })

  private showCached() {
    if (!this.props.cacheKey) return
    storage.getItem(this.props.cacheKey, (_, kept) => {
      const posts: unknown = jsonParse(kept)
      if (Array.isArray(posts) && !this.pager.paging.answered)
        this.pager.setItems(posts.filter(Boolean).map(this.sized))
    })
  }

  private async fetch(page: number, isFirst: boolean) {
    const { fetchPage, cacheKey, silent } = this.props
    const ticket = this.pager.paging.load
    const fetched = await fetchPage(page)
    if (ticket !== this.pager.paging.load) return null
    if ('failure' in fetched) {
      if (!silent) toast(fetched.failure)
      return null
    }
    if (isFirst && cacheKey) storage.setItem(cacheKey, JSON.stringify(fetched.rows))
    return { ...fetched, rows: fetched.rows.map(this.sized) }
  }

  private pull = async () => {
    this.setState({ isPulled: true })
    await this.pager.refresh()
    this.setState({ isPulled: false })
  }

  private more = () => {
    if (this.pager.paging.items.length) this.pager.more()
  }

  private renderRow = (post: NewsRecord) => (
    <View style={styles.row}>
      <NewsItem data={post} permissionData={this.props.permissionData} bShowBuyButton />
    </View>
  )

  render() {
    const { top = 10, footer, renderEmpty = renderNothing } = this.props
    const { paging, isPulled } = this.state
    return (
      <LongList
        ref={this.list}
        testID="news-list"
        items={paging.items}
        heightOf={heightOf}
        drawItem={this.renderRow}
        header={<View style={{ height: top }} />}
        empty={
          <EmptyArea
            paging={paging}
            skeleton={renderSkeleton}
            renderEmpty={renderEmpty}
            onRetry={() => this.reload(true)}
          />
        }
        footer={<PagingFooter paging={paging} look={footer} onMore={this.more} />}
        refreshing={isPulled}
        onRefresh={this.pull}
        onEndNear={this.more}
        onPullUp={this.more}
        keyboardShouldPersistTaps="handled"
      />
    )
  }
}

const styles = StyleSheet.create({
  row: { marginLeft: w1(16) },
  placeholder: {
    width: w1(343),
    height: w1(240),
    marginBottom: 10,
    borderRadius: radius.card,
    backgroundColor: colors.line,
  },
})
