import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { GoodsSharePanel } from '../../../component/shareModule/GoodsSharePanel'
import { d } from '../../../core/state'
import type { GoodsEvent } from '../../../core/types/goods'
import type { City } from '../../../core/types/places'
import { BaseScreen } from '../../../shell/BaseScreen'
import { type Found, SearchContentPageAllTab } from './SearchContentPageAllTab'
import { findMerchants, firstGoods, firstNews } from './searchApi'

export interface SearchResultsParams {
  /** The page has one tab, and takes the city from `d.searchCity`. */
  selectedTab?: string
  city?: City | null
}

const NOTHING: Found = { merchants: [], goods: [], news: [] }

/** The overview of a search: a few enterprises, goods and posts, each leading to all of its kind. */
export default class SearchAllContentPage extends BaseScreen<
  SearchResultsParams,
  Found & { shared: GoodsEvent | null }
> {
  state = { ...NOTHING, shared: null as GoodsEvent | null }
  private text = d.search

  componentDidMount() {
    this.listen('search', this.load)
    this.load()
  }

  private load = () => {
    this.text = d.search
    this.setState(NOTHING)
    this.latest(findMerchants(this.text, 0, 5), 'merchants').then(
      answer => answer?.success && this.setState({ merchants: answer.data ?? [] }),
    )
    this.latest(firstGoods(this.text), 'goods').then(
      answer => answer?.success && this.setState({ goods: answer.data.list ?? [] }),
    )
    this.latest(firstNews(this.text), 'news').then(
      answer => answer?.success && this.setState({ news: answer.data.list ?? [] }),
    )
  }

  private openAll = (kind: keyof Found) => {
    // A list that was opened before may have searched for something else.
    d.search = this.text
    if (kind === 'merchants') this.openView('MerchantSearchList')
    else if (kind === 'goods') this.openView('SearchProduct', { Product: 'showProduct' })
    else this.openView('MerchantDynamicPage')
  }

  private share = (shared: GoodsEvent | null) => this.setState({ shared })

  renderContentView() {
    const { shared, ...found } = this.state
    return (
      <Page
        back={this.getBackView()}
        title={
          <View style={styles.field}>
            <SearchBar searchKey="search" autoFocus={false} />
          </View>
        }
      >
        <SearchContentPageAllTab found={found} onOpenAll={this.openAll} onShare={this.share} />
        <GoodsSharePanel goods={shared} onClose={() => this.share(null)} />
      </Page>
    )
  }
}

const styles = StyleSheet.create({ field: { width: '100%', paddingLeft: w1(32) } })
