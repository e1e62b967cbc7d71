import { createRef } from 'react'
import { Page } from '../../../component/layout/Page'
import { EmptyView } from '../../../component/states/EmptyView'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, isInForce, PAGE_SIZE, rowsOf } from '../api'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'
import { roleLabel } from '../parts/labels'
import { MemberMenu } from '../parts/MemberMenu'
import { openCard } from '../parts/openCard'
import { MemberSearch } from './MemberSearch'
import { PartnerInvitation } from './PartnerInvitation'

interface State {
  paging: Paging<ClerkCard>
  staffCount: number
  menuOf: ClerkCard | null
  isBusy: boolean
}

/** The members of the user's own enterprise. */
export default class MerchantClerkManager extends BaseScreen<object, State> {
  private filter = ''
  private invitation = createRef<PartnerInvitation>()
  private pager = new Pager<ClerkCard>(
    async page => rowsOf(await api.clerk_list((page - 1) * PAGE_SIZE, PAGE_SIZE, this.filter)),
    paging => this.setState({ paging }),
  )

  state: State = { paging: this.pager.paging, staffCount: 0, menuOf: null, isBusy: false }

  componentDidMount() {
    this.load()
  }

  private load = () => Promise.all([this.pager.refresh(), this.loadCount()])

  private async loadCount() {
    if (!isInForce()) return
    const count = await api.clerk_user_count(d.user?.merchantCode ?? '')
    if (count.success) this.setState({ staffCount: count.data })
  }

  private search = (text: string) => {
    this.filter = text
    this.load()
  }

  renderContentView() {
    const { paging, staffCount, menuOf, isBusy } = this.state
    return (
      <>
        <Page
          title={staffCount > 0 ? `团队成员(${staffCount})` : '团队成员'}
          back={this.getBackView()}
          right={this.getPressView('邀请成员', () => this.invitation.current?.open(d.user?.merchantCode))}
          header={<MemberSearch placeholder="请输入姓名或者职位信息" onSearch={this.search} />}
          scroll={false}
          status={isBusy ? 'loading' : 'content'}
        >
          <PagerList
            pager={this.pager}
            paging={paging}
            onRefresh={this.load}
            renderEmpty={() => <EmptyView picture="card" noticeString="暂无名片！" />}
            renderItem={card => (
              <CardRow
                card={card}
                lines={[card.phone, `${card.position} · ${roleLabel(card.role)}`]}
                onPress={openCard}
                onMore={() => this.setState({ menuOf: card })}
                style={common.card}
              />
            )}
          />
          <MemberMenu card={menuOf} onClose={() => this.setState({ menuOf: null })} />
        </Page>
        <PartnerInvitation ref={this.invitation} onBusy={busy => this.setState({ isBusy: busy })} />
      </>
    )
  }
}
