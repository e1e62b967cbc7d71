import { Page } from '../../component/layout/Page'
import { tabsOf } from '../../component/tabs/TopTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { d } from '../../core/state'
import { promoterApi } from '../promoterApi'
import { MemberScreen } from './MemberScreen'
import { PeopleList } from './PeopleList'
import { detailTitle } from './roles'

const TABS = tabsOf(['入驻企业', '旗下推广员'])

/** One agent under the user, or the user himself: his enterprises and his promoters. */
export default class MinePromoterPartner extends MemberScreen {
  protected loadHeader() {
    super.loadHeader()
    const request = promoterApi.biz_promoter_relation_user_lower_team_count(d.user?.id ?? '', this.personId)
    this.take('team', request, teamCount => this.setState({ teamCount }))
  }

  private renderPage = (tab: number) =>
    tab ? (
      <PeopleList userId={this.params.data?.id} teamCount={this.state.teamCount} onRefresh={this.reload} />
    ) : (
      this.renderEnterprises()
    )

  renderContentView() {
    const { data } = this.params
    return (
      <Page back={this.getBackView()} title={detailTitle(data)} scroll={false}>
        {this.renderMember(data ?? { name: d.user?.nickname, headimg: d.user?.headimg })}
        <TopTabs tabs={TABS} barProps={{ align: 'start' }} swipe={false} renderPage={this.renderPage} />
      </Page>
    )
  }
}
