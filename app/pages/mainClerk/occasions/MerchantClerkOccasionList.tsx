import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { SearchBar } from '../../../component/search/SearchBar'
import { LoginGate } from '../../../component/states/LoginGate'
import { colors } from '../../../component/theme'
import { open } from '../../../core/routing/open'
import { d, load } from '../../../core/state'
import type { OccasionListEntry } from '../../../core/types/occasion'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { allRowsOf, api } from '../api'
import { ClerkOccasionItem } from './ClerkOccasionItem'

const CHANGES = [
  'MerchantOccasionNew',
  'MerchantOccasionReLoad',
  'MerchantOccasionDel',
  'onLoginSuccess',
] as const

const search = (text: string) => {
  if (!text) return
  d.search = text
  open('MerchantClerkBrowsingOccasion')
}

/** The occasions that the user has created or joined. */
export default class MerchantClerkOccasionList extends BaseScreen<
  object,
  { paging: Paging<OccasionListEntry> }
> {
  private pager: Pager<OccasionListEntry> = new Pager<OccasionListEntry>(
    () => this.loadAll(),
    paging => this.setState({ paging }),
  )

  state = { paging: this.pager.paging }

  componentDidMount() {
    for (const event of CHANGES) this.listen(event, this.reload)
    this.listen('OccasionListHeadReLoad', () => this.forceUpdate())
    load('OccasionListUserDataMap').then(this.reload)
  }

  private reload = () => d.user && this.pager.refresh()

  private async loadAll() {
    const answer = await api.getJoinOccasionList(d.user?.id ?? '')
    if (answer.success && !answer.data) return { rows: this.pager.paging.items, last: true }
    return allRowsOf(answer, '获取场合列表失败！')
  }

  private renderPage = () => (
    <Page
      title="我的场合"
      back={this.getBackView()}
      scroll={false}
      header={
        <View style={{ backgroundColor: colors.surface }}>
          <SearchBar autoFocus={false} placeholderString="搜索场合" search={search} />
        </View>
      }
    >
      <PagerList
        pager={this.pager}
        paging={this.state.paging}
        extraData={d.OccasionListUserDataMap}
        emptyText="您的场合收藏空空如也"
        renderItem={data =>
          data.situation ? (
            <ClerkOccasionItem
              occasion={data.situation}
              heads={d.OccasionListUserDataMap?.[data.situation.id]}
              onPress={() => this.openView('MerchantClerkOccasionDetail', { data })}
            />
          ) : null
        }
      />
    </Page>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
