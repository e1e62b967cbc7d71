import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { colors } from '../../component/theme'
import { FilteredRows, RowsUnderTitle, Skeletons, TabbedWaterfall } from './PagedByItself'
import { LargeListViewDemo, ListFooterDemo, PagedFlatListDemo } from './PagedByScreen'

const demos: Record<string, ComponentType> = {
  CYList: FilteredRows,
  瀑布流: TabbedWaterfall,
  渐显标题: RowsUnderTitle,
  骨架屏: Skeletons,
  PagedFlatList: PagedFlatListDemo,
  ListFooter: ListFooterDemo,
  LargeListView: LargeListViewDemo,
}

/** One kind of list, fed page by page by the platform. */
export default function ListDemo({ name = 'CYList' }: { name?: string }) {
  const Demo = demos[name]
  return (
    <View style={styles.screen}>
      <NavBar titleView={name} leftView={<BackButton />} />
      <Demo />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
