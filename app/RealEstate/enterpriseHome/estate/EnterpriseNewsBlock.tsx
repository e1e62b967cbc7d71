import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { pageMargin } from '../../../component/theme'
import { useChange, useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { screenSize } from '../../../core/native/screenSize'
import type { CategoryCode, CategoryEntry } from '../../../core/types/category'
import type { NewsRecord } from '../../../core/types/news'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { NextPageFooter } from '../../../large_list/NextPageFooter'
import type { Paging } from '../../../large_list/paging'
import { renderNoRows } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { EstateSectionTitle } from '../../blocks/EstateSectionTitle'
import { loadHomeNews, loadNewsTypes, NewsSkeleton, NewsTypeChips, renderPost, stillAmong } from '../homeNews'

export interface EnterpriseNewsHandle {
  scrollTo(offset: number): void
}

interface Props {
  ref?: Ref<EnterpriseNewsHandle>
  code: string
  /** All that stands above the news, so that one list scrolls the page and mounts only the posts in view. */
  children: ReactNode
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  onRefresh: () => void
}

const renderFooter = (paging: Paging<NewsRecord>, onMore: () => void) => (
  <NextPageFooter paging={paging} onMore={onMore} />
)

/** An enterprise's posts under their type chips. */
export function EnterpriseNewsBlock({ ref, code, children, onScroll, onRefresh }: Props) {
  const { latest } = useScreen()
  const [types, setTypes] = useState<CategoryEntry[]>([])
  /** Another object loads the list anew. */
  const [filter, setFilter] = useState<{ type: CategoryCode }>({ type: null })
  const list = useRef<CYListHandle<NewsRecord>>(null)
  useImperativeHandle(ref, () => ({ scrollTo: y => list.current?.scrollTo(0, y) }))

  const loadTypes = async () => {
    const loaded = await latest(loadNewsTypes(code))
    if (!loaded) return
    setTypes(loaded)
    setFilter(now => (stillAmong(now.type, loaded) === now.type ? now : { type: null }))
  }
  useMount(loadTypes)

  const reload = () => list.current?.initRequestNetworkData(true)
  useChange(filter, reload)
  useListen('merchantNewReLoad', () => {
    list.current?.reload()
    loadTypes()
  })
  useListen('merchantNewDel', id =>
    list.current?.setData(list.current.getData().filter(post => post.id !== id)),
  )

  /** The platform decides how long its pages are. */
  const pageLimit = useRef(10)
  const loadPage = async (pageIndex: number) => {
    const loaded = await loadHomeNews(
      { merchantCode: code, pageIndex, pageLimit: pageLimit.current, type: filter.type || null },
      '获取动态列表失败！',
    )
    pageLimit.current = loaded.limit || pageLimit.current
    return loaded
  }

  const renderHeader = () => (
    <>
      {children}
      <View style={styles.title}>
        <EstateSectionTitle title="动态" />
      </View>
      <NewsTypeChips types={types} selected={filter.type} onSelect={type => setFilter({ type })} />
    </>
  )

  return (
    <CYList<NewsRecord>
      ref={list}
      type="waterfallList"
      numColumns={1}
      loadPage={loadPage}
      renderItem={renderPost}
      renderHeader={renderHeader}
      renderPagingFooter={renderFooter}
      skeletons={[NewsSkeleton]}
      waterfallListRenderEmpty={renderNoRows}
      renderEmptyHeight={screenSize().height * 0.8}
      onRefreshCallBackFunction={() => {
        onRefresh()
        loadTypes()
      }}
      onScroll={onScroll}
    />
  )
}

const styles = StyleSheet.create({ title: { marginTop: w1(16), marginHorizontal: pageMargin } })
