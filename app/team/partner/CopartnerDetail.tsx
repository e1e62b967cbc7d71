import { createRef } from 'react'
import { Page } from '../../component/layout/Page'
import { CardInvitation, type CardInvitationHandle } from '../../component/shareModule/CardInvitation'
import { InviteCustomerButton } from '../../component/shareModule/InviteCustomerButton'
import { PartnerInviteToggle } from '../../component/shareModule/PartnerInviteToggle'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import { colors } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BUSINESS_PARTNER, type ClerkCard, SHARED_PARTNER } from '../../core/types/card'
import { BaseScreen } from '../../shell/BaseScreen'
import { merchantInfo, teamManageApi } from '../api'
import { look } from '../look'
import { roleName } from '../roles'
import { PartnerSalesBlock } from '../sales/SalesCard'
import type { PartnerPerformance } from '../types'
import { OptionSheet } from './OptionSheet'
import { PerformanceCards } from './PerformanceCards'
import { ProfileCard } from './ProfileCard'
import { ProfileOptionItem } from './ProfileOptionItem'

/** Taken from the partner's card. */
export interface CopartnerParams {
  /** The enterprise's background pictures, and its logo. */
  bg?: string[]
  headimg?: string
  clerkId?: string
  clerkName?: string
  companyCode?: string
  companyName?: string
  phone?: string
  role?: number
  tagCode?: string
  tagName?: string
  userCode?: string
  userId?: string
}

interface State {
  status: 'loading' | 'content' | 'error'
  partner?: PartnerPerformance
  /** For the holder's photo and position. */
  card?: ClerkCard
  bgUrls: string[]
  isRecruiting: boolean
}

const { clerk_info } = service(cardCalls)

const CHANNELS = ['名片商城', '微信', '朋友圈', '链接']

const plainYuan = (fen: number) => String(fen / 100)

/** 我的团队: a partner's own profile in one enterprise. */
export default class CopartnerDetail extends BaseScreen<CopartnerParams, State> {
  state: State = { status: 'loading', bgUrls: this.params.bg ?? [], isRecruiting: false }
  private invitation = createRef<CardInvitationHandle>()
  private key = { storeCode: this.params.companyCode ?? '', userCode: this.params.userCode ?? '' }
  private userId = String(this.params.userId ?? '')
  private clerkId = String(this.params.clerkId ?? '')

  componentDidMount() {
    this.load()
    this.loadCard()
    if (!this.state.bgUrls.length) this.loadPictures()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(teamManageApi.getPartnerInfo(this.key))
    if (!answer) return
    if (answer.success && answer.data) return this.setState({ status: 'content', partner: answer.data })
    if (!answer.success) toast(answer.message)
    this.setState({ status: 'error' })
  }

  private async loadCard() {
    const answer = await this.latest(clerk_info(this.clerkId), 'card')
    if (answer?.success && answer.data !== '-1') this.setState({ card: answer.data })
  }

  private async loadPictures() {
    const answer = await this.latest(merchantInfo(this.key.storeCode), 'enterprise')
    if (answer?.success) this.setState({ bgUrls: answer.data.bgUrls })
  }

  private navBottomRouter = (name: string) => {
    const { storeCode, userCode } = this.key
    if (name === '商家主页')
      this.openView('GuideRealEstate', { userId: this.userId, code: storeCode, tagCode: '' })
    if (name === '旗下精英') this.openView('OwnerClients', { merchantCode: storeCode })
    if (name === '客户管理')
      this.openView('ClientListByCopartner', { code: userCode, isShowButton: false, storeCode })
  }

  private options: [string, () => void][] = [
    ['客户管理', () => this.navBottomRouter('客户管理')],
    ['业务团队管理', () => this.openView('BusinessTeamList')],
    ['个人客户管理', () => this.openView('RelateEnterpriseList', { showLeftView: true })],
  ]

  private renderProfile = () => {
    const { partner } = this.state
    if (!partner) return null
    const { role, subNum } = partner
    const entry = (name: string, value: string) => (
      <ProfileOptionItem
        routerKey="business"
        role={role}
        name={name}
        value={value}
        navBottomRouter={this.navBottomRouter}
      />
    )
    const navMore = (currentIndex: number) =>
      this.openView('SellListByCopartner', { copartnerInfo: this.params, currentIndex })
    return (
      <>
        <ProfileCard
          headimg={partner.headImg}
          name={partner.name}
          roleName={roleName(role, '企业管理')}
          roleColor={role === SHARED_PARTNER ? colors.muted : colors.warning}
          company={this.params.companyName}
        >
          {role === BUSINESS_PARTNER && entry('旗下精英', `旗下精英：${subNum}人`)}
          {entry('商家主页', '前往商家主页')}
        </ProfileCard>
        <PerformanceCards partner={partner} whose="我" money={plainYuan} />
        <PartnerSalesBlock {...this.key} navMore={navMore} />
      </>
    )
  }

  private renderInvitation() {
    const { card, bgUrls: merchantBgUrls } = this.state
    const { clerkName: name, companyName: merchantName, headimg: headImg } = this.params
    const { storeCode: merchantCode, userCode } = this.key
    const { clerkId: id, userId } = this
    const extraData = { id, extendId: id, userCode, codeString: merchantCode }
    return (
      <CardInvitation
        ref={this.invitation}
        card={{ ...card, id, userId, userCode, merchantCode, name, merchantName, merchantBgUrls }}
        sharePanel={{ headImg, extraData, bottomArray: CHANNELS, tempHiddenGround: true }}
      />
    )
  }

  render() {
    const { status, partner, bgUrls, isRecruiting } = this.state
    const role = partner?.role ?? this.params.role
    const isOwn = this.userId === d.user?.id
    const inviteCustomer = () => this.invitation.current?.handleShareClerk()
    return (
      <>
        <Page
          title={roleName(role, '企业管理')}
          back={this.getBackView()}
          right={<OptionSheet options={this.options} />}
          status={status}
          onRetry={this.load}
          contentStyle={look.pageWithButton}
        >
          {this.renderProfile}
        </Page>
        {isOwn && role === BUSINESS_PARTNER ? (
          <PartnerInviteToggle
            inviteCustomer={inviteCustomer}
            inviteSaver={() => this.setState({ isRecruiting: true })}
          />
        ) : (
          <InviteCustomerButton onPress={inviteCustomer} />
        )}
        {isOwn && this.renderInvitation()}
        <RecruitLayer
          visible={isRecruiting}
          onClose={() => this.setState({ isRecruiting: false })}
          merchantCode={this.key.storeCode}
          picture={bgUrls[0]}
          role={1}
        />
      </>
    )
  }
}
