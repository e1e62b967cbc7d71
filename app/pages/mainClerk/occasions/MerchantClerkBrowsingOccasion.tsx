import { Page } from '../../../component/layout/Page'
import { SearchBar } from '../../../component/search/SearchBar'
import type { Answer } from '../../../core/call'
import { d } from '../../../core/state'
import type { Occasion } from '../../../core/types/occasion'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { allRowsOf, api, NO_DATA } from '../api'
import { SearchTitleBar } from '../parts/SearchTitleBar'
import { ClerkOccasionItem } from './ClerkOccasionItem'

const loadHits = async () =>
  allRowsOf((await api.searchHolder(d.search ?? '', 'situation')) as Answer<Occasion[] | null>, NO_DATA)

const CHANGES = ['search', 'MerchantOccasionReLoad', 'MerchantOccasionDel'] as const

/** The occasions whose names hold the text that all searches of the client share. */
export default class MerchantClerkBrowsingOccasion extends BaseScreen<object, { paging: Paging<Occasion> }> {
  private pager = new Pager<Occasion>(loadHits, paging => this.setState({ paging }))

  state = { paging: this.pager.paging }

  componentDidMount() {
    for (const event of CHANGES) this.listen(event, () => this.pager.refresh())
    this.pager.refresh()
  }

  renderContentView() {
    return (
      <Page
        scroll={false}
        header={
          <SearchTitleBar back={this.getBackView()}>
            <SearchBar searchKey="search" autoFocus={false} placeholderString="搜索场合" />
          </SearchTitleBar>
        }
      >
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          emptyText="无相关企业"
          renderItem={data => (
            <ClerkOccasionItem
              occasion={data}
              onPress={() => this.openView('MerchantClerkOccasionDetail', { data })}
            />
          )}
        />
      </Page>
    )
  }
}
