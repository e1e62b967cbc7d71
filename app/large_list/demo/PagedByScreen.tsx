import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { UpdateCountBanner, type UpdateCountBannerHandle } from '../../component/lists/UpdateCountBanner'
import { w1 } from '../../component/screenScale'
import { ListFooter } from '../../component/unused/ListFooter'
import { FlatListState, PagedFlatList } from '../../component/unused/PagedFlatList'
import { LargeListView } from '../LargeListView'
import { usePager } from '../usePager'
import { GoodsRow } from './DemoGoods'
import { loadTea } from './demoPages'
import type { DemoGoods } from './galleryCalls'

const row = (item: DemoGoods) => (
  <View style={styles.row}>
    <GoodsRow item={item} />
  </View>
)

export function PagedFlatListDemo() {
  const { paging, pager } = usePager(loadTea)
  const banner = useRef<UpdateCountBannerHandle>(null)
  const refresh = async () => {
    await pager.refresh()
    banner.current?.setRefreshCount(pager.paging.items.length)
  }
  const state = {
    first: FlatListState.Refreshing,
    again: FlatListState.Refreshing,
    more: FlatListState.LoadMore,
    none: FlatListState.IDLE,
  }
  return (
    <>
      <UpdateCountBanner ref={banner} />
      <PagedFlatList
        data={paging.items}
        pageSize={20}
        refreshing={state[paging.running ?? 'none']}
        onRefresh={refresh}
        onEndReached={() => pager.more()}
        renderItem={({ item }) => row(item)}
      />
    </>
  )
}

export function ListFooterDemo() {
  const { paging, pager } = usePager(loadTea)
  return (
    <ListFooter
      data={paging.items}
      itemView={row}
      isRefreshing={paging.running === 'first'}
      clientOnRefresh={() => pager.refresh()}
      getMoreClientList={() => pager.more()}
      isSuccessGetMore={paging.ended}
      isShowEmpty={paging.answered}
    />
  )
}

export function LargeListViewDemo() {
  const { paging, pager } = usePager(loadTea)
  return (
    <LargeListView
      type="LargList"
      data={paging.items}
      renderItem={item => <GoodsRow item={item} />}
      itemHeight={w1(120)}
      isAllLoaded={paging.ended}
      isShowGetMoreIng={paging.running === 'more'}
      onLoading={() => pager.more()}
      onRefresh={() => pager.refresh()}
    />
  )
}

const styles = StyleSheet.create({ row: { height: w1(120) } })
