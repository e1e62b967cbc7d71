import { Component, createRef } from 'react'
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'
import { colors } from '../component/theme'
import { CYListLoadingFooter, footerState } from './CYListLoadingFooter'
import type { CYListProps } from './CYListProps'
import { EmptyArea } from './EmptyArea'
import { LongList } from './LongList'
import { handed, type ListHandle } from './listProps'
import { Pager } from './Pager'
import { byLength, type Paging } from './paging'
import { CYListRefreshHeader } from './RefreshHeader'
import { StickyBlock, type StickyHandle } from './StickyBlock'
import type { PullUp } from './usePullUp'

interface State<T> {
  paging: Paging<T>
  /** The user has pulled the list, and its first page is on its way. */
  refreshing: boolean
  pull: PullUp
}

/** The list that pages by itself: it is given a function that fetches one page, and does the rest. */
export class CYList<T = any> extends Component<CYListProps<T>, State<T>> {
  private list = createRef<ListHandle>()
  private sticky = createRef<StickyHandle>()
  private pagers = new Map<number, Pager<T>>()
  private tag = 0
  private mounted = false
  private loadedAt?: Date

  constructor(props: CYListProps<T>) {
    super(props)
    this.state = { paging: this.pagerOf(0, props).paging, refreshing: false, pull: 'waiting' }
  }

  componentDidMount() {
    this.mounted = true
    this.pager.refresh()
  }

  componentDidUpdate({ requestNetworkData, initData }: CYListProps<T>) {
    if (this.props.initData !== initData && this.props.initData) this.setData(this.props.initData)
    if (this.props.requestNetworkData === requestNetworkData) return
    // The function belongs to the first tag. While another one shows, the first loads when it is shown again.
    if (this.tag === 0) this.initRequestNetworkData(true)
    else this.pagers.delete(0)
  }

  componentWillUnmount() {
    this.mounted = false
  }

  /** Starts over from the first page; `restart` takes the present rows away, for content of another kind. */
  async initRequestNetworkData(restart = false): Promise<void> {
    await this.pager.refresh(restart)
  }

  setData(list: readonly T[]): void {
    this.pager.setItems(list)
  }

  getData(): readonly T[] {
    return this.pager.paging.items
  }

  /** Shows what the tag has loaded before, or its first page. */
  switchTags(index: number): void {
    const pager = this.pagerOf(index, this.props)
    this.tag = index
    this.setState({ paging: pager.paging, refreshing: false })
    if (!pager.paging.load) pager.refresh()
  }

  scrollTo(_x: number, y: number): void {
    this.list.current?.scrollToOffset({ offset: y, animated: true })
  }

  scrollToTop(): void {
    this.list.current?.scrollToOffset({ offset: 0, animated: true })
  }

  endRefresh(): void {
    this.setState({ refreshing: false })
  }

  /** Pulls the list by code. */
  async scrollToOnRefresh(): Promise<void> {
    this.scrollToTop()
    await this.refresh()
  }

  private get pager() {
    return this.pagerOf(this.tag, this.props)
  }

  private limitOf(tag: number) {
    return this.props.children?.[tag]?.pageLimit ?? this.props.pageLimit ?? 20
  }

  private pagerOf(tag: number, { iniPageIndex, initData }: CYListProps<T>): Pager<T> {
    const known = this.pagers.get(tag)
    if (known) return known
    const pager: Pager<T> = new Pager(
      async (page, isFirst) => {
        const { requestNetworkData, children, loadPage } = this.props
        if (loadPage) return loadPage(page, isFirst)
        const request = (tag === 0 && requestNetworkData) || children?.[tag]?.requestNetworkData
        const rows = await request?.(page)
        if (!rows) return null
        this.loadedAt = new Date()
        return byLength(rows, isFirst, this.limitOf(tag))
      },
      paging => {
        if (this.mounted && pager === this.pager) this.setState({ paging })
      },
      { first: iniPageIndex, items: tag === 0 ? initData : undefined },
      () => this.mounted && this.props.callbackRequestNetworkVoid?.(),
    )
    this.pagers.set(tag, pager)
    return pager
  }

  private refresh = async () => {
    this.setState({ refreshing: true })
    await this.pager.refresh()
    if (!this.mounted) return
    this.setState({ refreshing: false })
    this.props.onRefreshCallBackFunction?.()
  }

  private more = () => this.pager.more(this.props.hiddenNoMore)

  /** Fetches ahead while pages come full; after a short one only the user's pull asks for the next. */
  private fetchAhead = () => {
    const full = this.props.loadPage ? 1 : this.limitOf(this.tag)
    if (this.getData().length >= full) this.pager.more()
  }

  private scrolled = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x, y } = event.nativeEvent.contentOffset
    const { onScroll, onNativeContentOffsetExtract: followers } = this.props
    this.sticky.current?.follow(y)
    followers?.x?.setValue(x)
    followers?.y?.setValue(y)
    onScroll?.(event)
  }

  private resized = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    this.props.onSizeChange?.({ width: layout.width, height: layout.height })

  private isWaterfall = () => this.props.type === 'waterfallList'

  private drawItem = (item: T, index: number) => {
    const { renderIndexPath, renderItem, children, waterfallItemStyles } = this.props
    const drawTag = children?.[this.tag]?.renderItem
    if (!this.isWaterfall()) return drawTag?.(item, index) ?? renderIndexPath?.({ item, index }) ?? null
    return (
      <View style={[children ? styles.around : styles.centre, waterfallItemStyles]}>
        {(drawTag ?? renderItem)?.(item, index)}
      </View>
    )
  }

  private heightOf = (item: T) =>
    (item as { height?: number }).height ??
    (this.isWaterfall() ? (this.props.initItemHeight ?? 160) : undefined)

  render() {
    const { paging, refreshing, pull } = this.state
    const props = this.props
    const { numColumns = 2, itemOfferLeft = 0, oneTimeLoad, isShowNormalEmptyView = true } = props
    const waterfall = this.isWaterfall()
    return (
      <View style={[styles.list, props.wrapStyles]} onLayout={this.resized}>
        <LongList
          {...handed(props)}
          ref={this.list}
          items={paging.items}
          drawItem={this.drawItem}
          heightOf={this.heightOf}
          columns={waterfall ? numColumns : 1}
          header={
            <>
              {props.renderHeader?.()}
              {props.stickyContent && (
                <View onLayout={event => this.sticky.current?.place(event.nativeEvent.layout)}>
                  {props.stickyContent()}
                </View>
              )}
              {!waterfall && <View style={{ height: props.heightForSection }} />}
            </>
          }
          empty={
            waterfall || isShowNormalEmptyView ? (
              <View style={{ height: props.renderEmptyHeight }}>
                <EmptyArea
                  paging={paging}
                  waiting={props.isLoadingContent}
                  skeleton={props.skeletons?.[this.tag]}
                  renderEmpty={props.waterfallListRenderEmpty}
                  onRetry={() => this.initRequestNetworkData(true)}
                />
              </View>
            ) : null
          }
          footer={
            <>
              {!props.isShowOffset && props.renderFooter?.()}
              {props.renderPagingFooter?.(paging, this.more)}
              {paging.items.length > 0 && !props.renderPagingFooter && (
                <CYListLoadingFooter
                  state={footerState(paging, pull)}
                  failed={paging.failed}
                  onRetry={this.more}
                  roomy={props.isShowOffset}
                  loadedAt={this.loadedAt}
                  endColor={props.noMorerenderTextColor}
                />
              )}
            </>
          }
          RefreshHeader={CYListRefreshHeader}
          refreshing={refreshing}
          onRefresh={oneTimeLoad ? null : this.refresh}
          onEndNear={oneTimeLoad ? undefined : this.fetchAhead}
          nearness={1}
          onPullUp={oneTimeLoad ? undefined : this.more}
          onPullUpChange={change => this.setState({ pull: change })}
          sides={waterfall ? itemOfferLeft : 0}
          contentStyle={props.contentStyle}
          onScroll={this.scrolled}
          // Rows are drawn again whenever the screen draws the list, because they may show its state.
          extraData={props}
        />
        {props.stickyContent && (
          <StickyBlock
            ref={this.sticky}
            draw={props.stickyContent}
            after={props.shrinkHeight}
            folds={props.stickContentShrinkHeight}
          />
        )}
        {props.renderTopTitleHeader && <View style={styles.title}>{props.renderTopTitleHeader()}</View>}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.page },
  title: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
  centre: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  around: { flex: 1, flexDirection: 'row', justifyContent: 'space-around' },
})
