import type { ReactElement } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { NavBar } from '../component/NavBar'
import { Press } from '../component/Press'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { BaseScreen } from '../shell/BaseScreen'
import { type Goods, GoodsCard, GoodsRow, goods } from './benchGoods'
import { CYList } from './CYList'

const row = (item: Goods) => (
  <View style={styles.row}>
    <GoodsRow item={item} />
  </View>
)
const card = (item: Goods) => <GoodsCard item={item} />
const all = async () => goods

/** The same ten thousand goods in the kit's list and in a plain one. */
const lists: Record<string, () => ReactElement> = {
  CYList: () => (
    <CYList<Goods> requestNetworkData={all} renderIndexPath={({ item }) => row(item)} oneTimeLoad />
  ),
  FlatList: () => (
    <FlatList data={goods} renderItem={({ item }) => row(item)} keyExtractor={item => String(item.id)} />
  ),
  'CYList 瀑布': () => (
    <CYList<Goods>
      type="waterfallList"
      requestNetworkData={all}
      renderItem={card}
      itemOfferLeft={w1(12)}
      oneTimeLoad
    />
  ),
  'FlatList 两列': () => (
    <FlatList
      data={goods}
      numColumns={2}
      renderItem={({ item }) => <View style={styles.cell}>{card(item)}</View>}
      keyExtractor={item => String(item.id)}
      contentContainerStyle={styles.columns}
    />
  ),
}

/** Where the speed of the lists is measured, by hand or by `npm run bench`. */
export default class ListBench extends BaseScreen<object, { shown: string }> {
  state = { shown: 'CYList' }

  renderContentView() {
    const { shown } = this.state
    return (
      <View style={styles.screen}>
        <NavBar titleView="长列表" leftView={this.getBackView()} />
        <View style={styles.tabs}>
          {Object.keys(lists).map(name => (
            <Press key={name} guard={0} onPress={() => this.setState({ shown: name })} style={styles.tab}>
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
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  tabs: { flexDirection: 'row', backgroundColor: colors.surface },
  tab: { flex: 1, alignItems: 'center', paddingVertical: w1(10) },
  current: { color: colors.main, fontWeight: '600' },
  list: { flex: 1 },
  row: { paddingTop: w1(8) },
  cell: { flex: 1, alignItems: 'center', paddingBottom: w1(8) },
  columns: { paddingHorizontal: w1(12) },
})
