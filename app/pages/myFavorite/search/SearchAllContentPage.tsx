import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { GoodsSharePanel } from '../../../component/shareModule/GoodsSharePanel'
import type { PageState } from '../../../component/states/multiStateConfig'
import type { Answer } from '../../../core/call'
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

interface State extends Found {
  status: PageState
  shared: GoodsEvent | null
}

/** The overview of a search: a few enterprises, goods and posts, each leading to all of its kind. */
export default class SearchAllContentPage extends BaseScreen<SearchResultsParams, State> {
  state: State = { ...NOTHING, status: 'init', shared: null }
  private text = d.search

  componentDidMount() {
    this.listen('search', this.load)
    this.load()
  }

  private load = async () => {
    this.text = d.search
    this.setState({ ...NOTHING, status: 'init' })
    const outcomes = await Promise.all([
      this.find('merchants', findMerchants(this.text, 0, 5), data => data),
      this.find('goods', firstGoods(this.text), data => data.list),
      this.find('news', firstNews(this.text), data => data.list),
    ])
    if (outcomes.includes(null) || this.state.status === 'content') return
    this.setState({ status: outcomes.includes(false) ? 'error' : 'content' })
  }

  /** Shows a section as soon as it has something. Answers whether the call worked; null once a newer search runs. */
  private async find<Kind extends keyof Found, Out>(
    kind: Kind,
    request: Promise<Answer<Out>>,
    rowsOf: (data: Out) => Found[Kind] | null,
  ): Promise<boolean | null> {
    const answer = await this.latest(request, kind)
    const rows = answer?.success ? rowsOf(answer.data) : null
    if (rows?.length) this.setState({ [kind]: rows, status: 'content' } as Pick<State, Kind | 'status'>)
    return answer?.success ?? null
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
    const { shared, status, ...found } = this.state
    return (
      <Page
        back={this.getBackView()}
        title={
          <View style={styles.field}>
            <SearchBar searchKey="search" autoFocus={false} />
          </View>
        }
        status={status}
        onRetry={this.load}
      >
        <SearchContentPageAllTab found={found} onOpenAll={this.openAll} onShare={this.share} />
        <GoodsSharePanel goods={shared} onClose={() => this.share(null)} />
      </Page>
    )
  }
}

const styles = StyleSheet.create({ field: { width: '100%', paddingLeft: w1(32) } })
