import { hasEnterprise } from '../../../card/detail/cardFacts'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { open } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { AlertDialog } from '../../../core/utils/alerts'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, isInForce, ofThisUser } from '../api'
import { FirstCards, HubHeading, ManagementBlock } from './HubSections'

interface State {
  status: PageState
  cards: ClerkCard[]
  /** As the platform counts the user's cards. */
  cardCount?: number
  staffCount: number
  hasApplications: boolean
}

const CHANGES = [
  'MerchantClerkEdit',
  'MerchantClerkEditContacts',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'MerchantClerkAccept',
  'clerkApply',
  'clerkApplyAgree',
  'clerkApplyDisagree',
  'MainCardRefresh',
] as const

/** The user's cards in enterprises; for an owner also his staff and the applications that wait. */
export default class MerchantClerkTeam extends BaseScreen<object, State> {
  state: State = { status: 'init', cards: [], staffCount: 0, hasApplications: false }

  componentDidMount() {
    for (const event of CHANGES) this.listen(event, this.load)
    this.load()
  }

  private load = async () => {
    this.loadCounts()
    const answer = await this.latest(ofThisUser(api.getClerkMineListByFilter({ filter: null })))
    if (!answer) return
    if (!answer.success) {
      toast(answer.message)
      return this.setState(({ status }) => ({ status: status === 'content' ? status : 'error' }))
    }
    const cards = (answer.data ?? []).filter(hasEnterprise).sort((a, b) => (b.shares ?? 0) - (a.shares ?? 0))
    d.mineMerchantClerkList = cards
    this.setState({ cards, status: 'content' })
  }

  private async loadCounts() {
    const asked = Promise.all([
      api.clerk_user_mine_count(),
      isInForce() ? api.clerk_apply_list(0, 10) : null,
      isInForce() ? api.clerk_user_count(d.user?.merchantCode ?? '') : null,
    ])
    const [own, applications, staff] = (await this.latest(asked, 'counts')) ?? []
    if (own?.success) this.setState({ cardCount: own.data })
    if (applications?.success) this.setState({ hasApplications: Boolean(applications.data?.length) })
    if (staff?.success) this.setState({ staffCount: staff.data })
  }

  private setUpOwnCard = async () => {
    const answer = await this.latest(api.merchantInfo(d.user?.merchantCode ?? ''), 'enterprise')
    if (answer?.success) this.openView('MerchantClertApply', { data: answer.data, isManage: true })
    else toast(answer?.message)
  }

  private createOccasion = () => {
    if (this.state.cards.length) this.openView('MerchantClerkOccasionNew')
    else if (isInForce()) AlertDialog('提示', '设置管理名片后才能新建场合', this.setUpOwnCard, null, '去设置')
    else
      AlertDialog(
        '提示',
        '加入企业并拥有名片后才能新建场合',
        () => open('MerchantClerkSearch'),
        null,
        '添加名片',
      )
  }

  private renderOwnerView() {
    const { cards, staffCount, hasApplications } = this.state
    const own = cards.find(card => card.merchantCode === d.user?.merchantCode)
    const others = cards.filter(card => card !== own)
    return (
      <>
        <HubHeading title="管理名片" link={`全部名片(${cards.length})`} />
        <ManagementBlock
          card={own}
          staffCount={staffCount}
          hasApplications={hasApplications}
          onSetUp={this.setUpOwnCard}
        />
        <HubHeading title="其他名片" />
        <FirstCards cards={others} />
        {!others.length && <EmptyView picture="card" noticeString="暂无其他名片！" height={w1(260)} />}
      </>
    )
  }

  private renderPersonalView() {
    const { cards, cardCount = cards.length } = this.state
    return (
      <>
        <HubHeading title={`我的名片(${cardCount})`} link="全部名片" />
        <FirstCards cards={cards} />
        {!cards.length && (
          <>
            <EmptyView picture="card" noticeString="您还没加入或入驻一家企业或机构哦" height={w1(280)} />
            <BigButton type="middle" label="添加名片" onPress={() => open('MerchantClerkSearch')} />
          </>
        )}
      </>
    )
  }

  renderContentView() {
    const { status } = this.state
    return (
      <Page
        title="名片管理"
        back={this.getBackView()}
        right={status === 'content' && this.getPressView('新建场合', this.createOccasion)}
        status={status}
        onRetry={this.load}
        onRefresh={this.load}
        contentStyle={{ paddingBottom: w1(16) }}
      >
        {() => (isInForce() ? this.renderOwnerView() : this.renderPersonalView())}
      </Page>
    )
  }
}
