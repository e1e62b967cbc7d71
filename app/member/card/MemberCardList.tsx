import { Page } from '../../component/layout/Page'
import { d } from '../../core/state'
import type { MemberCardRecord } from '../../core/types/member'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { vipApi } from '../vipApi'
import { MemberCardItem } from './MemberCardItem'

/** The user's member cards. */
export default class MemberCardList extends BaseScreen<object, { paging: Paging<MemberCardRecord> }> {
  private pager = new Pager<MemberCardRecord>(
    async index =>
      loadedOf(await vipApi.vip_store_card_user_list({ userCode: d.user?.code, index, limit: 20 })),
    paging => this.setState({ paging }),
  )
  state = { paging: this.pager.paging }

  componentDidMount() {
    this.pager.refresh()
  }

  renderContentView() {
    return (
      <Page back={this.getBackView()} title="会员卡" scroll={false}>
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          renderItem={card => <MemberCardItem data={card} />}
          emptyText="你还没有会员卡"
        />
      </Page>
    )
  }
}
