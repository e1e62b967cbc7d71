import { type ReactElement, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { CYList } from '../CYList'
import { type BenchGoods, benchCards, benchRows } from './benchGoods'
import { GoodsCard, GoodsRow } from './DemoGoods'

const row = ({ item }: { item: BenchGoods }) => <GoodsRow item={item} />
const card = (item: BenchGoods) => <GoodsCard item={item} />
const allRows = async () => benchRows
const allCards = async () => benchCards
const keyOf = ({ id }: BenchGoods) => String(id)

/** The same ten thousand goods in the kit's list and in a plain one. */
const lists: Record<string, () => ReactElement> = {
  CYList: () => <CYList<BenchGoods> requestNetworkData={allRows} renderIndexPath={row} oneTimeLoad />,
  FlatList: () => (
    <FlatList
      data={benchRows}
      renderItem={({ item }) => <View style={{ height: item.height }}>{row({ item })}</View>}
      keyExtractor={keyOf}
    />
  ),
  'CYList 瀑布': () => (
    <CYList<BenchGoods>
      type="waterfallList"
      requestNetworkData={allCards}
      renderItem={card}
      itemOfferLeft={w1(12)}
      oneTimeLoad
    />
  ),
  'FlatList 两列': () => (
    <FlatList
      data={benchCards}
      numColumns={2}
      renderItem={({ item }) => <View style={[styles.cell, { height: item.height }]}>{card(item)}</View>}
      keyExtractor={keyOf}
      contentContainerStyle={styles.columns}
    />
  ),
}

/** Where the speed of the lists is measured, by hand or by `npm run bench`. */
export default function ListBench() {
  const [shown, setShown] = useState('CYList')
  return (
    <View style={styles.screen}>
      <NavBar titleView="长列表" leftView={<BackButton />} />
      <View style={styles.tabs}>
        {Object.keys(lists).map(name => (
          <Press key={name} guard={0} onPress={() => setShown(name)} style={styles.tab}>
            <AppText style={name === shown && styles.current}>{name}</AppText>
          </Press>
        ))}
      </View>
      <View key={shown} testID="bench-list" style={styles.list}>
        {lists[shown]()}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  tabs: { flexDirection: 'row', backgroundColor: colors.surface },
  tab: { flex: 1, alignItems: 'center', paddingVertical: w1(10) },
  current: { color: colors.main, fontWeight: '600' },
  list: { flex: 1 },
  cell: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  columns: { paddingHorizontal: w1(12) },
})
