import { createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { CardInvitation, type CardInvitationHandle } from '../../component/shareModule/CardInvitation'
import { InviteCustomerButton } from '../../component/shareModule/InviteCustomerButton'
import { PartnerInviteToggle } from '../../component/shareModule/PartnerInviteToggle'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BUSINESS_PARTNER, type ClerkCard, SHARED_PARTNER } from '../../core/types/card'
import { AlertDialog } from '../../core/utils/alerts'
import { Pager } from '../../large_list/Pager'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { merchantInfo, teamCountApi, teamManageApi, teamStatisticsApi } from '../api'
import { NO_BOUNDS, quietSlice, sliceAt } from '../lists'
import { look } from '../look'
import type { TeamCountRecord, TeamCountSaleRecord } from '../types'
import { MemberHeader } from './MemberHeader'
import { SalesByGoods, SalesScore } from './MemberSales'
import { scoreOf } from './memberFacts'

interface State {
  figures: TeamCountRecord
  sales: Paging<TeamCountSaleRecord>
  /** The enterprise's background pictures. */
  bgUrls: string[]
  isBusy: boolean
  isPulled: boolean
  isRecruiting: boolean
}

const keyOf = ({ userCode, userId: clerkUserId, merchantCode }: ClerkCard) => ({
  userCode,
  clerkUserId,
  merchantCode,
})

/** The page of one member of a team: of a business partner where `isManager` is set, else of anybody else. */
export abstract class MemberPage extends BaseScreen<{ data: TeamCountRecord }, State> {
  protected abstract isManager: boolean
  private card = this.params.data?.clerk
  state: State = {
    figures: this.params.data ?? {},
    sales: begin(),
    bgUrls: this.card?.merchantBgUrls ?? [],
    isBusy: Boolean(this.card),
    isPulled: false,
    isRecruiting: false,
  }
  private invitation = createRef<CardInvitationHandle>()
  private pager = new Pager<TeamCountSaleRecord>(
    page => this.loadSales(page),
    sales => this.setState({ sales }),
  )

  componentDidMount() {
    this.load()
    if (this.card && !this.state.bgUrls.length) this.loadPictures(this.card)
  }

  private async load() {
    if (!this.card) return
    const query = { ...keyOf(this.card), ...NO_BOUNDS, orderBy: 'count_desc' as const }
    const [answer] = await Promise.all([
      this.latest(teamStatisticsApi.team_count_get_info(query)),
      this.pager.refresh(),
    ])
    if (!answer) return
    if (answer.success) this.setState({ figures: answer.data })
    else toast(answer.message)
    this.setState({ isBusy: false, isPulled: false })
  }

  private async loadSales(page: number) {
    if (!this.card) return null
    const query = { ...keyOf(this.card), role: this.card.role, ...sliceAt(page) }
    return quietSlice(await teamStatisticsApi.team_count_get_event_info(query))
  }

  private async loadPictures({ merchantCode }: ClerkCard) {
    const answer = await this.latest(merchantInfo(merchantCode), 'enterprise')
    if (answer?.success) this.setState({ bgUrls: answer.data.bgUrls })
  }

  private onScroll = ({ nativeEvent: scroll }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const rest = scroll.contentSize.height - scroll.contentOffset.y - scroll.layoutMeasurement.height
    if (rest <= 20 && this.state.sales.items.length) this.pager.more()
  }

  private async flipRole(card: ClerkCard) {
    const role = card.role === SHARED_PARTNER ? BUSINESS_PARTNER : SHARED_PARTNER
    const word = role === BUSINESS_PARTNER ? '晋升' : '撤销'
    const { merchantCode, userId: hisUserId, id: clerkId } = card
    this.setState({ isBusy: true })
    const { success, message } = await teamManageApi.UpdateUpClerkRole({
      merchantCode,
      hisUserId,
      clerkId,
      role,
    })
    this.setState({ isBusy: false })
    toast(success ? `${word}成功` : `${word}失败，${message}`)
    if (!success) return
    // The list beneath holds this very card, and opens the page of the new role from now on.
    card.role = role
    emit('updateClerkRole')
    const data = { ...this.params.data, clerk: card }
    if (this.isOnTop)
      this.changeView(role === BUSINESS_PARTNER ? 'TeamManagerDetails' : 'TeamSalesmanDetails', { data })
  }

  private async remove({ id, merchantCode }: ClerkCard) {
    this.setState({ isBusy: true })
    const { success } = await teamCountApi.delectClerk({ id, merchantCode })
    this.setState({ isBusy: false })
    toast(success ? '删除成功' : '删除失败')
    if (!success) return
    emit('updateClerkRole')
    this.exitView()
  }

  private renderAction(card: ClerkCard, isOwn: boolean) {
    return this.isManager && !isOwn
      ? this.getPressView('撤销合伙人', () =>
          AlertDialog('提示', `撤销后${card.name}将成为共享合伙人，确定撤销吗？`, () => this.flipRole(card)),
        )
      : this.getPressView('删除合伙人', () =>
          AlertDialog('提示', `确定删除合伙人${card.name}吗？`, () => this.remove(card)),
        )
  }

  private renderInvitations(card: ClerkCard) {
    const { bgUrls, isRecruiting } = this.state
    const inviteCustomer = () => this.invitation.current?.handleShareClerk()
    return (
      <>
        {this.isManager ? (
          <PartnerInviteToggle
            inviteCustomer={inviteCustomer}
            inviteSaver={() => this.setState({ isRecruiting: true })}
          />
        ) : (
          <InviteCustomerButton onPress={inviteCustomer} />
        )}
        <CardInvitation ref={this.invitation} card={{ ...card, merchantBgUrls: bgUrls }} />
        <RecruitLayer
          visible={isRecruiting}
          onClose={() => this.setState({ isRecruiting: false })}
          merchantCode={card.merchantCode}
          picture={bgUrls[0]}
          role={1}
        />
      </>
    )
  }

  render() {
    const { card, isManager } = this
    const { figures, sales, isBusy, isPulled } = this.state
    const kind = isManager ? '事业合伙人' : '共享合伙人'
    const isOwn = card?.userId === d.user?.id
    const mayPromote = card?.role === SHARED_PARTNER && card.merchantUserId === d.user?.id
    return (
      <>
        <Page
          title={`${kind}详情`}
          back={this.getBackView()}
          right={card && this.renderAction(card, isOwn)}
          status={isBusy ? 'loading' : 'content'}
          refreshing={isPulled}
          onRefresh={() => this.setState({ isPulled: Boolean(card) }, () => this.load())}
          scrollProps={isManager ? { onScroll: this.onScroll, scrollEventThrottle: 50 } : undefined}
          contentStyle={isOwn ? look.pageWithButton : look.page}
          foot={
            mayPromote && (
              <PageFoot>
                <BigButton label="升为事业合伙人" onPress={() => this.flipRole(card)} />
              </PageFoot>
            )
          }
        >
          <MemberHeader figures={figures} isManager={isManager} isOwn={isOwn || !card?.userId || !d.user} />
          <SalesScore percent={scoreOf(figures)} peers={kind} />
          <SalesByGoods records={sales.items} />
        </Page>
        {card && isOwn && this.renderInvitations(card)}
      </>
    )
  }
}
