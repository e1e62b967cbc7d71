import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import type { GoodsEvent } from '../../../core/types/goods'
import { keepSearch } from '../../../home/search/searchRecords'
import { BaseScreen } from '../../../shell/BaseScreen'
import { GoodsWaterfall, type GoodsWaterfallHandle } from '../../merchantDragonList/GoodsWaterfall'
import { SearchResultItem } from './SearchResultItem'

const { eventFastPage } = service(goodsCalls)

export interface SearchProductParams {
  /** Searches the goods of this enterprise only. */
  code?: string
  /** Makes the screen a picker. */
  selectDoctorCallBack?: (goods: GoodsEvent) => void
  Product?: string
}

/** All goods that the present search finds. */
export default class SearchProduct extends BaseScreen<SearchProductParams, { selectedIndex: number }> {
  state = { selectedIndex: 0 }
  private grid = createRef<GoodsWaterfallHandle>()
  private keyword = d.search

  private fetchPage = (page: number) =>
    eventFastPage({
      pageIndex: page === 1 ? 0 : page,
      pageLimit: 10,
      keyword: this.keyword,
      storeCode: this.params.code,
    })

  private search = (typed: string) => {
    const text = typed.trim()
    if (!text) return
    keepSearch(text)
    this.keyword = d.search = text
    d.searchCity = null
    this.setState({ selectedIndex: 0 })
    this.grid.current?.reload()
  }

  private send = (goods: GoodsEvent) => {
    this.params.selectDoctorCallBack?.(goods)
    this.exitView()
  }

  private renderChoice = (goods: GoodsEvent, index: number) => (
    <SearchResultItem
      data={goods}
      index={index}
      selectedIndex={this.state.selectedIndex}
      onPress={selectedIndex => this.setState({ selectedIndex })}
      sendOnPress={this.send}
    />
  )

  renderContentView() {
    return (
      <Page
        back={this.getBackView()}
        title={
          <View style={styles.field}>
            <SearchBar search={this.search} autoFocus={false} />
          </View>
        }
        right={this.getPressView('取消', this.exitView)}
        scroll={false}
        contentStyle={styles.content}
      >
        <GoodsWaterfall
          ref={this.grid}
          fetchPage={this.fetchPage}
          renderItem={this.params.selectDoctorCallBack && this.renderChoice}
          evenRows
          shares
          footer="more"
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  field: { width: '100%', paddingLeft: w1(32), paddingRight: w1(46) },
  content: { paddingTop: w1(8) },
})
