import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { createRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { type Chip, TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'
import { type HandOver, toggled } from '../../home/feeds/goodsQuery'
import { BaseScreen } from '../../shell/BaseScreen'
import type { GoodsWaterfall } from './GoodsWaterfall'
import { SearchBox } from './SearchBox'

export interface GoodsListState {
  chips: Chip[]
  selected: number
  kind?: HandOver
  /** The text in the search field, and the one that was searched for. */
  search: string
  keyword: string
}

/** A waterfall of goods that follows a row of chips, a kind and a search field. */
export abstract class GoodsListScreen<P extends object, S extends GoodsListState> extends BaseScreen<P, S> {
  protected list = createRef<GoodsWaterfall>()

  /** Asks anew for what is chosen now, whatever is still on its way. */
  protected reload = () => this.list.current?.reload()

  dwSortType = (kind: HandOver) =>
    this.setState(({ kind: chosen }) => ({ kind: toggled(chosen, kind) }), this.reload)

  btnSortTag = (selected: number) => this.setState({ selected }, this.reload)

  protected search() {
    this.setState(({ search }) => ({ keyword: search.trim() }), this.reload)
  }

  private changeSearch = (search: string) => {
    this.setState({ search })
    if (!search && this.state.keyword) this.setState({ keyword: '' }, this.reload)
  }

  protected renderSearch(): ReactNode {
    return <SearchBox text={this.state.search} onChange={this.changeSearch} onSearch={() => this.search()} />
  }

  /** With `onShowAll`, a button at the end of the row leads to all categories. */
  protected renderChips(onShowAll?: () => void): ReactNode {
    return (
      <View style={styles.bar}>
        <View style={styles.chips}>
          <TagChips chips={this.state.chips} selected={this.state.selected} onSelect={this.btnSortTag} />
        </View>
        {onShowAll && (
          <Press onPress={onShowAll} accessibilityLabel="全部分类" style={styles.all}>
            <LayoutGrid size={w1(16)} color={colors.muted} />
          </Press>
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.surface },
  chips: { flex: 1 },
  all: { width: w1(44), alignItems: 'center', justifyContent: 'center' },
})
