import { type ReactElement, useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { LongList } from '../../large_list/LongList'
import { drawn, type Slot } from '../../large_list/slots'
import { w1 } from '../screenScale'
import { EmptyView } from '../states/EmptyView'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props<T> {
  data?: readonly T[]
  itemView: (item: T, position: number) => ReactElement | null
  isRefreshing?: boolean
  clientOnRefresh?: () => void
  /** The end has come within half a screen. */
  getMoreClientList?: () => void
  /** All rows are here. */
  isSuccessGetMore?: boolean
  isShowEmpty?: boolean
  numColumns?: number
  ListHeaderComponent?: Slot
}

/** The list of the team, partner and customer screens, which page it themselves. */
export function ListFooter<T>({
  data = [],
  itemView,
  isRefreshing = false,
  clientOnRefresh,
  getMoreClientList,
  isSuccessGetMore = false,
  isShowEmpty = false,
  numColumns = 1,
  ListHeaderComponent = <View style={{ height: w1(10) }} />,
}: Props<T>) {
  const keyOf = useCallback((item: T, index: number) => `${(item as { id?: string }).id}-${index}`, [])
  return (
    <LongList
      items={data}
      renderItem={itemView}
      keyExtractor={keyOf}
      columns={numColumns}
      refreshing={isRefreshing}
      onRefresh={clientOnRefresh}
      onEndNear={getMoreClientList}
      onPullUp={getMoreClientList}
      showsVerticalScrollIndicator={false}
      header={drawn(ListHeaderComponent)}
      footer={
        data.length ? (
          <AppText style={styles.footer}>
            {isSuccessGetMore ? '———— 没有更多的数据 ————' : '正在加载中.....'}
          </AppText>
        ) : null
      }
      empty={
        <View style={styles.empty}>
          {isShowEmpty && <EmptyView noticeString="努力加载完成，但列表空空如也" />}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  footer: { margin: w1(16), textAlign: 'center', color: colors.hint },
  empty: { alignItems: 'center', justifyContent: 'center' },
})
