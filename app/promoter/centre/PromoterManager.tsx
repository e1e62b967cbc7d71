import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { type NativeScrollEvent, Pressable, StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { link_promoterIntroduce } from '../../core/appConstants'
import { openPage } from '../../core/routing/openPage'
import { d } from '../../core/state'
import { AlertDialogNotice } from '../../core/utils/alerts'
import {
  EnterpriseListScreen,
  type EnterpriseListState,
  emptyList,
} from '../enterprises/EnterpriseListScreen'
import { FILTER_BAR_HEIGHT } from '../enterprises/FilterBar'
import { InviteCheckinSheet } from '../invite/InviteCheckinSheet'
import { common } from '../parts'
import { promoterApi } from '../promoterApi'
import { unseenTeamIncome } from '../team/teamIncome'
import type { AgentPartnerStatus } from '../types'
import { CentreCards } from './CentreCards'
import { ExpandTeamButton } from './ExpandTeamButton'

interface State {
  relationAble: boolean
  agentData: AgentPartnerStatus | null
  bShowPromoterTeamRead: boolean
  /** The filter bar has scrolled away, and its copy stands under the title bar. */
  showTopSelectView: boolean
  shareInvitation: boolean
}

/** The promoter's own page: his code, his ways to invite, and the enterprises that he has brought in. */
export default class PromoterManager extends EnterpriseListScreen<object, State> {
  state: EnterpriseListState & State = {
    ...emptyList(),
    relationAble: false,
    agentData: null,
    bShowPromoterTeamRead: false,
    showTopSelectView: false,
    shareInvitation: false,
  }
  /** Where the filter bar stands in the list, and how far the list is scrolled. */
  private barTop = Number.POSITIVE_INFINITY
  private offset = 0
  private isLeaving = false

  protected get personId() {
    return d.user?.id ?? ''
  }

  protected start() {
    for (const event of ['promoterApply', 'partnerAgree', 'promoterTips'] as const)
      this.listen(event, this.reload)
    this.listen('msgCenter_unread_minePromoterTeamSumIncomeNew', this.checkTeamIncome)
    // The team's screen marks the income as seen.
    this.hold(this.props.navigation.addListener('focus', this.checkTeamIncome))
    this.checkTeamIncome()
    super.start()
  }

  private checkTeamIncome = async () =>
    this.setState({ bShowPromoterTeamRead: Boolean(await unseenTeamIncome()) })

  protected loadHeader() {
    this.take(
      'relation',
      promoterApi.cloud_kpi_user_relation_info({ userId: this.personId }),
      ({ relationAble }) => this.setState({ relationAble }),
    )
    this.take('status', promoterApi.biz_user_agent_partner_mine_status(), this.checkStatus)
    super.loadHeader()
  }

  private checkStatus = (agentData: AgentPartnerStatus) => {
    this.setState({ agentData })
    d.minYearCount = agentData.minYearCount
    if (agentData.promoter !== 0 || this.isLeaving) return
    this.isLeaving = true
    profile()
    this.whenOnTop(() => AlertDialogNotice('提示', '您已经不是推广员身份，点击确定退出', this.exitView))
  }

  private onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    this.offset = nativeEvent.contentOffset.y
    const showTopSelectView = this.offset > this.barTop
    if (this.state.showConditionView || showTopSelectView !== this.state.showTopSelectView)
      this.setState({ showTopSelectView, showConditionView: false })
  }

  private closeInvitation = () => this.setState({ shareInvitation: false })

  private renderHeader() {
    const { agentData, relationAble, bShowPromoterTeamRead } = this.state
    return (
      <View>
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            this.barTop = layout.height || this.barTop
          }}
        >
          <CentreCards
            agentData={agentData}
            relationAble={relationAble}
            hasNewTeamIncome={bShowPromoterTeamRead}
            onInviteCheckin={() => this.setState({ shareInvitation: true })}
          />
        </View>
        {this.renderFilterBar()}
        {this.renderCount()}
      </View>
    )
  }

  private renderPanelLayer() {
    const top = Math.max(0, this.barTop - this.offset) + FILTER_BAR_HEIGHT
    return (
      <View style={StyleSheet.absoluteFill}>
        <Pressable
          accessibilityLabel="收起筛选"
          onPress={() => this.setState({ showConditionView: false })}
          style={StyleSheet.absoluteFill}
        />
        <View style={[styles.panelArea, { top }]}>{this.renderFilterPanel()}</View>
      </View>
    )
  }

  renderContentView() {
    const { relationAble, showTopSelectView, showConditionView, shareInvitation } = this.state
    const help = (
      <BarButton guard={2000} onPress={() => openPage(link_promoterIntroduce, '推广说明')}>
        <View style={styles.help}>
          <CircleQuestionMark size={w1(14)} color={colors.main} />
          <AppText style={[type.body, { color: colors.main }]}>推广说明</AppText>
        </View>
      </BarButton>
    )
    return (
      <View style={common.fill}>
        <Page back={this.getBackView()} title="推广管理" right={help} scroll={false}>
          {this.renderList({ header: this.renderHeader(), onScroll: this.onScroll })}
          {showTopSelectView && <View style={styles.pinned}>{this.renderFilterBar()}</View>}
          {relationAble && <ExpandTeamButton />}
          {showConditionView && this.renderPanelLayer()}
        </Page>
        {/* No modal: the sheet stays open under the poster that it opens. */}
        {shareInvitation && (
          <View style={styles.sheetLayer}>
            <Pressable accessibilityLabel="关闭" onPress={this.closeInvitation} style={common.fill} />
            <InviteCheckinSheet recommender={d.user?.promoterCode} onPress={this.closeInvitation} />
          </View>
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  help: { ...common.row, gap: w1(3) },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
  panelArea: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  sheetLayer: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
})
