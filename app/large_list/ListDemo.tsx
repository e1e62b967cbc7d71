import { StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { NavBar } from '../component/NavBar'
import { Press } from '../component/Press'
import { w1 } from '../component/screenScale'
import { colors, radius } from '../component/theme'
import { service } from '../core/service'
import { toast } from '../core/toast'
import { BaseScreen } from '../shell/BaseScreen'
import { CYList } from './CYList'
import type { RequestPage } from './CYListProps'
import { GoodsRow } from './DemoGoods'
import { type DemoGoods, galleryCalls } from './galleryCalls'

const { galleryGoods } = service(galleryCalls)
const HEIGHT = w1(120)

const pagesOf =
  (kind: string): RequestPage<DemoGoods> =>
  async page => {
    const { success, message, data } = await galleryGoods(kind, page)
    if (!success) toast(message)
    return success ? data.list.map((goods: DemoGoods) => ({ ...goods, height: HEIGHT })) : null
  }

const kinds: Record<string, RequestPage<DemoGoods>> = {
  茶叶: pagesOf('茶叶'),
  水果: pagesOf('水果'),
  瓷器: pagesOf('瓷器'),
}

/** A paged list of the local platform, with filters. */
export default class ListDemo extends BaseScreen<object, { kind: string }> {
  state = { kind: '茶叶' }

  renderContentView() {
    const { kind } = this.state
    return (
      <View style={styles.screen}>
        <NavBar titleView="分页列表" leftView={this.getBackView()} />
        <View style={styles.filters}>
          {Object.keys(kinds).map(name => (
            <Press
              key={name}
              guard={0}
              onPress={() => this.setState({ kind: name })}
              style={[styles.filter, name === kind && styles.current]}
            >
              <AppText style={name === kind && styles.currentText}>{name}</AppText>
            </Press>
          ))}
        </View>
        <CYList<DemoGoods>
          requestNetworkData={kinds[kind]}
          renderIndexPath={({ item }) => <GoodsRow item={item} />}
          isShowOffset
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  filters: { flexDirection: 'row', gap: w1(8), padding: w1(12), backgroundColor: colors.surface },
  filter: {
    paddingHorizontal: w1(16),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  current: { backgroundColor: '#E8EFFF' },
  currentText: { color: colors.main },
})
