import { type Ref, useCallback, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'
import { colors } from '../component/theme'
import { useMount, useUnmount } from '../core/hooks/lifetime'
import { useModel } from '../core/hooks/Model'
import { CYListLoadingFooter, footerState } from './CYListLoadingFooter'
import type { CYListProps } from './CYListProps'
import { EmptyArea } from './EmptyArea'
import { LongList } from './LongList'
import { handed, type ListHandle } from './listProps'
import { CYListRefreshHeader } from './RefreshHeader'
import { StickyBlock, type StickyHandle } from './StickyBlock'
import { TagPages } from './TagPages'
import type { PullUp } from './usePullUp'

export interface CYListHandle<T = any> {
  /** Starts over from the first page; `restart` takes the present rows away, for content of another kind. */
  initRequestNetworkData(restart?: boolean): Promise<void>
  /** Loads all rows again after they have changed. If that fails none are left. */
  renew(): Promise<void>
  /** Loads all rows again, and keeps the place. */
  reload(): Promise<void>
  /** The same when nobody has asked for it: nothing shows of this until the rows are there. */
  follow(): Promise<void>
  setData(list: readonly T[]): void
  getData(): readonly T[]
  switchTags(index: number): void
  scrollTo(x: number, y: number, animated?: boolean): void
  scrollToTop(): void
  endRefresh(): void
  /** Pulls the list by code. */
  scrollToOnRefresh(): Promise<void>
}

type Props<T> = CYListProps<T> & { ref?: Ref<CYListHandle<T>> }

/** The list that pages by itself: it is given a function that fetches one page, and does the rest. */
export function CYList<T = any>(props: Props<T>) {
  const { requestNetworkData, initData, oneTimeLoad, stickyContent, type } = props
  const isWaterfall = type === 'waterfallList'
  const list = useRef<ListHandle>(null)
  const sticky = useRef<StickyHandle>(null)
  const [pull, setPull] = useState<PullUp>('waiting')
  const [{ tag, paging, refreshing }, pages] = useModel(() => new TagPages(props))

  useLayoutEffect(() => {
    pages.props = props
  })
  useMount(() => pages.pager.refresh())
  useUnmount(() => {
    pages.props = {}
  })

  const before = useRef({ requestNetworkData, initData })
  useLayoutEffect(() => {
    const former = before.current
    before.current = { requestNetworkData, initData }
    if (initData && initData !== former.initData) pages.pager.setItems(initData)
    if (requestNetworkData !== former.requestNetworkData) pages.requestChanged()
  }, [requestNetworkData, initData, pages])

  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true })
  useImperativeHandle(props.ref, () => ({
    initRequestNetworkData: restart => pages.pager.refresh(restart),
    renew: () => pages.pager.renew(),
    reload: () => pages.reload(),
    follow: () => pages.follow(),
    setData: rows => pages.pager.setItems(rows),
    getData: () => pages.items,
    switchTags: pages.switchTags,
    scrollTo: (_x, offset, animated = true) => list.current?.scrollToOffset({ offset, animated }),
    scrollToTop,
    endRefresh: () => pages.set({ refreshing: false }),
    scrollToOnRefresh: () => {
      scrollToTop()
      return pages.refresh()
    },
  }))

  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x, y } = event.nativeEvent.contentOffset
    sticky.current?.follow(y)
    props.onNativeContentOffsetExtract?.x?.setValue(x)
    props.onNativeContentOffsetExtract?.y?.setValue(y)
    props.onScroll?.(event)
  }

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    props.onSizeChange?.({ width: layout.width, height: layout.height })

  // Rows and header may show the state of the screen, so they are drawn again whenever the screen draws the list,
  // which hands over new props. A page that arrives draws only its own rows.
  const renderRow = useCallback(
    (item: T, index: number) => {
      const renderTag = props.children?.[tag]?.renderItem
      if (!isWaterfall) return renderTag?.(item, index) ?? props.renderIndexPath?.({ item, index }) ?? null
      return (
        <View style={[props.children ? styles.around : styles.centre, props.waterfallItemStyles]}>
          {(renderTag ?? props.renderItem)?.(item, index)}
        </View>
      )
    },
    [props, tag, isWaterfall],
  )
  const header = useMemo(
    () => (
      <>
        {props.renderHeader?.()}
        {props.stickyContent && (
          <View onLayout={event => sticky.current?.place(event.nativeEvent.layout)}>
            {props.stickyContent()}
          </View>
        )}
        {!isWaterfall && <View style={{ height: props.heightForSection }} />}
      </>
    ),
    [props, isWaterfall],
  )
  const { initItemHeight = 160 } = props
  const heightOf = useCallback(
    (item: T) => (item as { height?: number }).height ?? (isWaterfall ? initItemHeight : undefined),
    [isWaterfall, initItemHeight],
  )

  const { isShowNormalEmptyView = true } = props
  const { numColumns: columns = 2, itemOfferLeft: sides = 0 } = isWaterfall ? props : { numColumns: 1 }
  return (
    <View style={[styles.list, props.wrapStyles]} onLayout={onLayout}>
      <LongList
        {...handed(props)}
        ref={list}
        items={paging.items}
        renderItem={renderRow}
        heightOf={heightOf}
        columns={columns}
        header={header}
        empty={
          isWaterfall || isShowNormalEmptyView ? (
            <View style={{ height: props.renderEmptyHeight }}>
              <EmptyArea
                paging={paging}
                waiting={props.isLoadingContent}
                columns={columns}
                sides={sides}
                skeleton={props.skeletons?.[tag]}
                renderEmpty={props.waterfallListRenderEmpty}
                roomy={props.isShowOffset}
                onRetry={pages.retry}
              />
            </View>
          ) : null
        }
        footer={
          <>
            {!props.isShowOffset && props.renderFooter?.()}
            {props.renderPagingFooter?.(paging, pages.more)}
            {paging.items.length > 0 && !props.renderPagingFooter && (
              <CYListLoadingFooter
                state={footerState(paging, pull)}
                failed={paging.failed}
                onRetry={pages.more}
                roomy={props.isShowOffset}
                loadedAt={pages.loadedAt}
                endColor={props.noMorerenderTextColor}
              />
            )}
          </>
        }
        RefreshHeader={CYListRefreshHeader}
        refreshing={refreshing}
        onRefresh={oneTimeLoad ? null : pages.refresh}
        onEndNear={oneTimeLoad ? undefined : pages.fetchAhead}
        // In a hard fling the list's height passes in 0.2 s, which is too short to fetch and render a page of goods.
        nearness={isWaterfall ? 2 : 1}
        onPullUp={oneTimeLoad ? undefined : pages.more}
        onPullUpChange={setPull}
        sides={sides}
        contentStyle={props.contentStyle}
        onScroll={onScroll}
      />
      {stickyContent && (
        <StickyBlock
          ref={sticky}
          draw={stickyContent}
          after={props.shrinkHeight}
          folds={props.stickContentShrinkHeight}
        />
      )}
      {props.renderTopTitleHeader && <View style={styles.title}>{props.renderTopTitleHeader()}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.page },
  title: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
  centre: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  around: { flex: 1, flexDirection: 'row', justifyContent: 'space-around' },
})
