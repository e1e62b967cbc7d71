import { Page } from '../../../component/layout/Page'
import { SearchBar } from '../../../component/search/SearchBar'
import { EmptyView } from '../../../component/states/EmptyView'
import type { Answer } from '../../../core/call'
import { d } from '../../../core/state'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, NO_DATA, PAGE_SIZE, rowsOf } from '../api'
import { SearchTitleBar } from '../parts/SearchTitleBar'
import { ClerkSearchItem, type FoundCard } from './ClerkSearchItem'

const loadPage = async (page: number) => {
  const text = d.search ?? ''
  const answer = await (page === 1
    ? api.searchHolder(text, 'clerk')
    : api.clerk_mine_list((page - 1) * PAGE_SIZE, PAGE_SIZE, text))
  return rowsOf(answer as Answer<FoundCard[] | null>, NO_DATA)
}

const renderEmpty = () => <EmptyView picture="card" noticeString="没有搜索到相关信息" />

/** Searches the collected cards for the text that all searches of the client share. */
export default class SearchBusinessCard extends BaseScreen<object, { paging: Paging<FoundCard> }> {
  private pager = new Pager<FoundCard>(loadPage, paging => this.setState({ paging }))

  state = { paging: this.pager.paging }

  componentDidMount() {
    this.listen('search', () => this.pager.refresh())
    this.pager.refresh()
  }

  renderContentView() {
    return (
      <Page
        scroll={false}
        header={
          <SearchTitleBar back={this.getBackView()}>
            <SearchBar searchKey="search" />
          </SearchTitleBar>
        }
      >
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          renderEmpty={renderEmpty}
          renderItem={item => <ClerkSearchItem item={item} />}
        />
      </Page>
    )
  }
}
