import { type ComponentProps, type ReactElement, useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { colors, radius } from '../../component/theme'
import { useChange, useListen, useMount } from '../../core/hooks/lifetime'
import { storage } from '../../core/storage'
import type { NewsRecord, PermissionData } from '../../core/types/news'
import { jsonParse } from '../../core/utils/json'
import { EmptyArea } from '../../large_list/EmptyArea'
import { LongList } from '../../large_list/LongList'
import type { ListHandle } from '../../large_list/listProps'
import { NextPageFooter } from '../../large_list/NextPageFooter'
import type { LoadPage } from '../../large_list/Pager'
import { type Loaded, NoPage } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { getNewsItemViewHeight } from './itemHeights'
import { NewsItem } from './NewsItem'
import type { NewsPage } from './newsPages'

interface Props {
  /** Pages count from 1. */
  fetchPage: (...page: Parameters<LoadPage<NewsRecord>>) => Promise<NewsPage>
  /** The query that `fetchPage` uses. Another value starts the list over, so keep an object in the state. */
  filter?: unknown
  /** The first page is kept under this key, and shows at the next opening until the answer comes. */
  cacheKey?: string
  permissionData?: PermissionData | null
  /** The space in points between the rows, and `top` that above the first one. */
  gap?: number
  top?: number
  footer?: ComponentProps<typeof NextPageFooter>['look']
  /** A failed page shows no toast. */
  silent?: boolean
  renderEmpty?: () => ReactElement
  /** Loads what the screen shows beside the posts, whenever the user asks for them again. */
  onRefresh?: () => void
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

/** The posts without those that stand above the first one that shows. */
const belowNewer = (posts: readonly NewsRecord[], shown: readonly NewsRecord[]) =>
  posts.slice(
    Math.max(
      0,
      posts.findIndex(({ id }) => shown.some(post => post.id === id)),
    ),
  )

/** A list of posts that loads page by page. It reloads when posts have changed, and drops deleted ones. */
export function NewsList({
  fetchPage,
  filter,
  cacheKey,
  permissionData,
  gap = 10,
  top = 10,
  footer,
  silent = false,
  renderEmpty = renderNothing,
  onRefresh,
}: Props) {
  const list = useRef<ListHandle>(null)
  const [isPulled, setPulled] = useState(false)
  const withHeight = (post: NewsRecord): NewsRecord => ({
    ...post,
    height: getNewsItemViewHeight(post) + gap,
  })

  const { pager, paging } = usePager(async (page, isFirst, isAsked): Promise<Loaded<NewsRecord> | null> => {
    const { load, items } = pager.paging
    const fetched = await fetchPage(page, isFirst, isAsked)
    if (load !== pager.paging.load) return null
    if ('failure' in fetched) {
      if (silent) return null
      throw new NoPage(fetched.failure)
    }
    if (isFirst && cacheKey) storage.setItem(cacheKey, JSON.stringify(fetched.rows))
    // New posts would push away the one that the user reads. He pulls the list to see them.
    const rows = isFirst && !isAsked ? belowNewer(fetched.rows, items) : fetched.rows
    return { ...fetched, rows: rows.map(withHeight) }
  })

  /** Starts over. The rows stay until the answer, unless `clear` is set. */
  const reload = (clear = false) => {
    list.current?.scrollToOffset({ offset: 0, animated: false })
    return pager.refresh(clear)
  }
  const hasFailed = () => pager.paging.failed && !pager.paging.answered

  /** A push may cause a load for which nobody has asked. When it fails, these posts come back. */
  const kept = useRef<readonly NewsRecord[]>([])
  useListen('merchantNewReLoad', async () => {
    if (pager.paging.answered) kept.current = pager.paging.items
    await pager.renew()
    if (hasFailed()) pager.setItems(kept.current)
  })

  useChange(filter, () => {
    kept.current = []
    reload(true)
  })
  // The user has published a post, which stands at the top. The others stay until the answer, and leave when it fails.
  useListen('exhibitionNewEvent', async () => {
    const { items } = pager.paging
    kept.current = []
    const loading = reload(true)
    pager.setItems(items)
    await loading
    if (hasFailed()) pager.setItems([])
  })
  useListen('merchantNewDel', id => {
    const isLeft = (post: NewsRecord) => post.id !== id
    kept.current = kept.current.filter(isLeft)
    pager.setItems(pager.paging.items.filter(isLeft))
  })

  useMount(() => {
    if (!cacheKey) return
    storage.getItem(cacheKey, (_, kept) => {
      const posts: unknown = jsonParse(kept)
      if (Array.isArray(posts) && !pager.paging.answered)
        pager.setItems(posts.filter(Boolean).map(withHeight))
    })
  })

  const pull = async () => {
    setPulled(true)
    onRefresh?.()
    await pager.refresh()
    setPulled(false)
  }

  const retry = () => {
    onRefresh?.()
    reload(true)
  }

  const more = () => {
    if (paging.items.length) pager.more()
  }

  const renderRow = useCallback(
    (post: NewsRecord) => (
      <View style={styles.row}>
        <NewsItem data={post} permissionData={permissionData} bShowBuyButton />
      </View>
    ),
    [permissionData],
  )

  return (
    <LongList
      ref={list}
      testID="news-list"
      items={paging.items}
      heightOf={heightOf}
      renderItem={renderRow}
      header={<View style={{ height: top }} />}
      empty={
        <EmptyArea paging={paging} skeleton={renderSkeleton} renderEmpty={renderEmpty} onRetry={retry} />
      }
      footer={<NextPageFooter paging={paging} look={footer} onMore={more} />}
      refreshing={isPulled}
      onRefresh={pull}
      onEndNear={more}
      onPullUp={more}
      keyboardShouldPersistTaps="handled"
    />
  )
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
