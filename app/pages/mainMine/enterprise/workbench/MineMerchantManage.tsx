import { createRef } from 'react'
import { BigButton } from '../../../../component/buttons/BigButton'
import { Page } from '../../../../component/layout/Page'
import { OffShelfNotice } from '../../../../component/states/OffShelfNotice'
import { colors } from '../../../../component/theme'
import { keepEnterprise, profile } from '../../../../core/account/profile'
import { appTasks } from '../../../../core/appTasks'
import { branchStoreApi } from '../../../../core/branches'
import { cardApplicationCalls } from '../../../../core/calls/cardApplications'
import { enterpriseCalls } from '../../../../core/calls/enterprise'
import { type BillSummary, enterpriseFactCalls } from '../../../../core/calls/enterpriseFacts'
import { isUnfinished, stepTypeJumpPage } from '../../../../core/checkinConstants'
import { emit } from '../../../../core/events'
import { merchantPayApi } from '../../../../core/merchantPayApi'
import { isChannelStatus, merchantCanUpgrade } from '../../../../core/merchantTypes'
import { messageReq } from '../../../../core/messageCenter/msgTipsCenter'
import { pressWindow } from '../../../../core/pressGuard'
import { merchantUpgradePage } from '../../../../core/routing/checkin'
import { openLiveRoom } from '../../../../core/routing/liveRoom'
import { service } from '../../../../core/service'
import { isCurrent, sessionNumber } from '../../../../core/session'
import { d, save } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import type { StepInfo } from '../../../../core/types/user'
import { DAY, getTimeByCurrentDay } from '../../../../core/utils/dates'
import { storeOrderApi } from '../../../../order/services/storeOrderApi'
import { BaseScreen } from '../../../../shell/BaseScreen'
import {
  EnterpriseCancellation,
  type EnterpriseCancellationHandle,
} from '../../../../switch/business/EnterpriseCancellation'
import { waitingAgencies } from '../../applications/AgencyRequestList'
import { pickBackground } from '../pictures/pickBackground'
import { saveItem } from '../settings/saveItem'
import { PayStepBanner, PendingBanner, UpgradeBanner } from './Banners'
import { type Entry, type Facts, managementEntries, otherEntries, secondaryEntries } from './entries'
import { FunctionGrid, LiveRow, MainCard } from './FunctionBlocks'
import { type Gate, type HeldRecord, liveGate, upgradeGate } from './gates'
import { ProfileCard } from './ProfileCard'
import { type PendingCounts, pendingText } from './pending'
import { tellRefusal } from './tellRefusal'
import { WorkbenchHeader } from './WorkbenchHeader'

const { merchantInfoAuditEvent } = service(enterpriseCalls)
const { merchantFavoriteCount, merchantTagList, getBillInfo } = service(enterpriseFactCalls)
const { clerk_apply_count } = service(cardApplicationCalls)

const TAP_WINDOW = 2000

const FULL_LOAD = ['merchantCheckIn', 'merchantUpgrade'] as const
const RECORD_CHANGED = [
  'MerchantManageEdit',
  'merchantDisagree',
  'pastDuePay',
  'PaymentStepComplete',
] as const
const PENDING_CHANGED = [
  'taskMerchantManage',
  'MerchantClerkAccept',
  'productAgentSuccess',
  'clerkApply',
  'newProductAgent',
] as const
const BADGE_CHANGED = [
  'msgCenter_orderBusinessAllCount',
  'msgCenter_productMgrAllCount',
  'msgCenter_eventMgrAllCount',
] as const

interface State extends PendingCounts {
  data: HeldRecord
  payStepInfo?: StepInfo | null
  hasServices: boolean
  selfPrimision?: string
  tags: string[]
  favoritesCount?: number
  today?: BillSummary
  bShowMerchantSoldoutTips: boolean
  isRefreshing: boolean
  isUploading: boolean
}

/** The workbench of the user's own enterprise: how it stands, what waits, its functions and its data. */
export default class MineMerchantManage extends BaseScreen<object, State> {
  state: State = {
    data: 'loading',
    hasServices: false,
    tags: [],
    taskCount: 0,
    agentCount: 0,
    clerkCount: 0,
    bShowMerchantSoldoutTips: false,
    isRefreshing: false,
    isUploading: false,
  }
  private cancellation = createRef<EnterpriseCancellationHandle>()
  private tapWindows = new Map<string, () => boolean>()

  async componentDidMount() {
    for (const event of FULL_LOAD) this.listen(event, this.load)
    for (const event of RECORD_CHANGED) this.listen(event, this.loadRecord)
    for (const event of PENDING_CHANGED) this.listen(event, this.loadTodoCount)
    for (const event of BADGE_CHANGED) this.listen(event, () => this.forceUpdate())
    this.listen('getUserWorkSuccess', () => d.user && this.setState({ payStepInfo: d.user.stepInfo }))
    this.load()
    appTasks.merchantRedDot()
    messageReq()
    const services = await merchantPayApi.merchantPayServiceList({ type: 'merchant' })
    if (services.success) this.setState({ hasServices: Boolean(services.data?.length) })
  }

  private get record() {
    return typeof this.state.data === 'string' ? null : this.state.data
  }

  private load = async () => {
    if (d.user) profile()
    this.loadRecord()
    this.loadTodoCount()
    this.loadFigures()
    this.loadBranchSetting()
    if (d.updateProductPriceNotRead) emit('updateProductPriceOpen')
    const step = await this.latest(merchantPayApi.merchantPayStepInfo(null), 'feeOrder')
    if (step?.success) this.setState({ payStepInfo: step.data })
  }

  private refresh = () => {
    this.setState({ isRefreshing: true })
    this.load()
    messageReq()
  }

  private loadRecord = async () => {
    if (!d.user) return this.setState({ data: 'failed', isRefreshing: false })
    const session = sessionNumber()
    const answer = await this.latest(merchantInfoAuditEvent(), 'record')
    if (!answer || !isCurrent(session)) return
    const record = answer.success ? answer.data : null
    this.setState({
      data: record ?? 'failed',
      isRefreshing: false,
      bShowMerchantSoldoutTips: record?.hidden === 1,
    })
    if (!record) return
    if (record.tagCodeSrc) save('merchantTagCode', record.tagCodeSrc)
    keepEnterprise(record, session)
  }

  /** The counts are the totals of the lists behind the banner. One that fails stays as it was. */
  private loadTodoCount = async () => {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode) return
    const answers = await this.latest(
      Promise.all([
        storeOrderApi.getUnreadOrders({ merchantCode, pageIndex: 1, pageLimit: 1 }),
        isChannelStatus() ? waitingAgencies(merchantCode, 1, 1) : null,
        clerk_apply_count(),
      ]),
      'pending',
    )
    if (!answers) return
    const [orders, agencies, cards] = answers
    if (orders.success) this.setState({ taskCount: orders.data?.count ?? 0 })
    if (!agencies || agencies.success) this.setState({ agentCount: agencies?.data.count ?? 0 })
    if (cards.success) this.setState({ clerkCount: cards.data.count })
  }

  private async loadFigures() {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode) return
    const start = getTimeByCurrentDay()
    const answers = await this.latest(
      Promise.all([
        merchantFavoriteCount({ merchantCode }),
        merchantTagList(merchantCode),
        getBillInfo(start, start + DAY),
      ]),
      'figures',
    )
    if (!answers) return
    const [favorites, tags, today] = answers
    if (favorites.success) this.setState({ favoritesCount: favorites.data.count })
    if (tags.success) this.setState({ tags: (tags.data ?? []).map(({ name }) => name) })
    if (today.success) this.setState({ today: today.data })
  }

  private async loadBranchSetting() {
    const merchantCode = d.user?.mainStoreCode || d.user?.merchantCode
    if (!merchantCode || d.user?.merchantType === 'mainStore') return
    const setting = await branchStoreApi.allBrachStoreList({ merchantCode }).catch(() => null)
    if (setting) this.setState({ selfPrimision: setting.value })
  }

  /** Asks a gate, and tells the user why it stays closed. */
  private passes(gate?: Gate): boolean {
    const refusal = gate?.(this.state.data, this.state.payStepInfo)
    if (!refusal) return true
    if (refusal.isTakenDown) this.setState({ bShowMerchantSoldoutTips: true })
    tellRefusal(refusal, () => this.state.payStepInfo)
    return false
  }

  private isFirstTap(control: string): boolean {
    if (!this.tapWindows.has(control)) this.tapWindows.set(control, pressWindow(TAP_WINDOW))
    return this.tapWindows.get(control)!()
  }

  private openEntry = ({ name, key, options = {}, gate }: Entry) => {
    if (this.isFirstTap(name) && this.passes(gate)) this.openView(key, options)
  }

  private upgrade = () => {
    if (this.passes(upgradeGate)) merchantUpgradePage({ merchantData: this.record! })
  }

  private startLive = () => {
    if (!this.isFirstTap('live')) toast('请勿频繁操作！')
    else if (this.passes(liveGate)) openLiveRoom()
  }

  private changeBackground = async () => {
    if (this.state.isUploading) return
    const address = await pickBackground(1080, () => this.setState({ isUploading: true }))
    if (address) await saveItem('mineBg', address)
    this.setState({ isUploading: false })
  }

  private closeTakedown = () => this.setState({ bShowMerchantSoldoutTips: false })

  private openTakedown = () => {
    this.closeTakedown()
    this.openView('MerchantTakedownDetail')
  }

  private get facts(): Facts {
    const { selfPrimision, hasServices, clerkCount } = this.state
    const counts = {
      goods: d.msgCenter_eventMgrAllCount,
      sources: d.msgCenter_productMgrAllCount,
      orders: d.msgCenter_orderBusinessAllCount,
      cardApplications: clerkCount,
    }
    return { record: this.record, user: d.user, selfPrimision, hasServices, counts }
  }

  renderContentView() {
    const { record, facts, state } = this
    const showOffical = record?.official === 1
    return (
      <>
        <Page
          title="企业工作台"
          back={this.getBackView()}
          status={state.isUploading ? 'loading' : 'content'}
          onRefresh={this.refresh}
          refreshing={state.isRefreshing}
        >
          <WorkbenchHeader
            record={record}
            placeholder={state.data === 'failed' ? '企业数据获取失败，请下拉刷新' : ''}
            tags={state.tags}
            favoritesCount={state.favoritesCount}
            today={state.today}
            onChangeBackground={this.changeBackground}
            onOpenHome={() => this.openView('GuideRealEstate', { code: d.user?.merchantCode })}
          />
          {isUnfinished(state.payStepInfo) && (
            <PayStepBanner onPress={() => stepTypeJumpPage(state.payStepInfo)} />
          )}
          <PendingBanner
            text={pendingText(state)}
            onPress={() => this.openView('MerchantsChannelPendingNotice')}
          />
          <MainCard
            entries={managementEntries(facts)}
            onOpen={this.openEntry}
            hasRemovalNotice={d.productRemoveNotice && !showOffical}
          />
          {record && !showOffical && merchantCanUpgrade() && <UpgradeBanner onPress={this.upgrade} />}
          <FunctionGrid title="辅助功能" entries={secondaryEntries(facts)} onOpen={this.openEntry}>
            <LiveRow onPress={this.startLive} />
          </FunctionGrid>
          <FunctionGrid title="其它功能" entries={otherEntries(facts)} onOpen={this.openEntry} />
          {record && <ProfileCard record={record} />}
          <BigButton
            label="注销企业"
            backgroundColor={colors.surface}
            textColor={colors.danger}
            onPress={() => this.cancellation.current?.start()}
          />
        </Page>
        <OffShelfNotice
          isShow={state.bShowMerchantSoldoutTips}
          reason={record?.reason || '无'}
          handle={this.closeTakedown}
          navOpenSoldoutDetail={this.openTakedown}
        />
        <EnterpriseCancellation ref={this.cancellation} onCancelled={this.popHome} />
      </>
    )
  }
}
