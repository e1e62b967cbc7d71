import UserPlus from 'lucide-react-native/icons/user-plus'
import UsersRound from 'lucide-react-native/icons/users-round'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { CardInvitation, type CardInvitationHandle } from '../../component/shareModule/CardInvitation'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import { LoginGate } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { merchantName } from '../../core/merchantTypes'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { merchantInfo } from '../api'
import { HelpButton } from '../HelpButton'
import { ownStoreCode } from '../lists'
import { look } from '../look'
import { PartnerBanner } from '../PartnerBanner'
import { SearchEntryBar } from '../ranking/SearchEntryBar'
import { ActionTile } from './ActionTile'
import { mayRecruit, openAdverts } from './openAdverts'
import { TeamManageHomeCustomerBank } from './TeamManageHomeCustomerBank'
import { TeamManageHomeSalesBank } from './TeamManageHomeSalesBank'

interface State {
  merchant?: Enterprise
  card?: ClerkCard
  isRecruiting: boolean
}

const { get_clerk_mine_info } = service(cardCalls)

const TABS = [
  { key: 'customers', name: '最近购买' },
  { key: 'sales', name: '销售榜单' },
]

/** The team's home behind the workbench tab: invitations, and the rankings of customers and partners. */
export default class BusinessTeamHome extends BaseScreen<{ merchantInfo?: Enterprise }, State> {
  state: State = { merchant: this.params.merchantInfo, isRecruiting: false }
  private invitation = createRef<CardInvitationHandle>()

  componentDidMount() {
    this.load()
    // The card that 邀请客户 has asked for is there now.
    this.listen('MerchantClerkEditContacts', this.load)
  }

  private load = () => {
    if (ownStoreCode()) Promise.all([this.loadEnterprise(), this.loadCard()])
  }

  private async loadEnterprise() {
    const answer = await this.latest(merchantInfo(ownStoreCode()), 'enterprise')
    if (answer?.success) this.setState({ merchant: answer.data })
  }

  private async loadCard() {
    const answer = await this.latest(get_clerk_mine_info(ownStoreCode()), 'card')
    if (answer?.success && answer.data?.id) this.setState({ card: answer.data })
  }

  private recruit = () => this.setState({ isRecruiting: mayRecruit(this.state.merchant) })

  private inviteCustomer = () => {
    if (this.invitation.current) this.invitation.current.handleShareClerk()
    else AlertDialog('提示', '您还未创建商家名片，请设置名片后再进行邀请客户！', this.createCard)
  }

  private createCard = () => {
    const { merchant } = this.state
    if (!ownStoreCode()) return
    if (merchant) return this.openView('MerchantClertApply', { data: merchant, isManage: true })
    toast('正在加载商家数据，请稍后再试！')
    this.load()
  }

  private renderHome = () => {
    const { merchant, card, isRecruiting } = this.state
    const search = () => this.openView('TeamUserRelationSearch', { code: '', role: 1 })
    return (
      <>
        <Page title="业务团队" back={this.getBackView()} right={<HelpButton />} scroll={false}>
          <View style={look.band}>
            <SearchEntryBar placeHolder="手机号/名称/企业名称" navSearch={search} />
          </View>
          <View style={[look.card, styles.functions]}>
            <AppText style={type.strong}>团队功能</AppText>
            <View style={look.row}>
              <ActionTile
                label="邀请团队成员"
                Icon={UsersRound}
                color={colors.main}
                hasDot={d.clerkRead}
                onPress={this.recruit}
              />
              <ActionTile
                label="邀请客户"
                Icon={UserPlus}
                color={colors.warning}
                onPress={this.inviteCustomer}
              />
            </View>
          </View>
          <View style={[look.fill, look.band]}>
            <TopTabs
              tabs={TABS}
              animated={false}
              barProps={{ style: styles.tabs }}
              renderPage={key =>
                key === 'sales' ? (
                  <TeamManageHomeSalesBank onRecruit={this.recruit} />
                ) : (
                  <TeamManageHomeCustomerBank />
                )
              }
            />
          </View>
          <View style={[look.band, styles.banner]}>
            <PartnerBanner label="发布编辑" onPress={() => openAdverts(merchant)} />
          </View>
        </Page>
        {card && <CardInvitation ref={this.invitation} card={card} />}
        <RecruitLayer
          visible={isRecruiting}
          onClose={() => this.setState({ isRecruiting: false })}
          merchantCode={ownStoreCode()}
          picture={merchant?.bgUrls?.[0]}
          title={`${merchantName(merchant)}诚邀您的加入！`}
          role={3}
        />
      </>
    )
  }

  render() {
    return <LoginGate view={this.renderHome} />
  }
}

const styles = StyleSheet.create({
  functions: { marginHorizontal: w1(16), marginVertical: w1(10), gap: w1(4) },
  tabs: { height: w1(54) },
  banner: { paddingHorizontal: w1(15), paddingVertical: w1(8) },
})
