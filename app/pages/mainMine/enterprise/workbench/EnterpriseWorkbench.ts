import { keepEnterprise, profile } from '../../../../core/account/profile'
import { appTasks } from '../../../../core/appTasks'
import { branchStoreApi } from '../../../../core/branches'
import { cardApplicationCalls } from '../../../../core/calls/cardApplications'
import { enterpriseCalls } from '../../../../core/calls/enterprise'
import { type BillSummary, enterpriseFactCalls } from '../../../../core/calls/enterpriseFacts'
import { emit } from '../../../../core/events'
import { Model } from '../../../../core/hooks/Model'
import type { Screen } from '../../../../core/hooks/useScreen'
import { merchantPayApi } from '../../../../core/merchantPayApi'
import { isChannelStatus } from '../../../../core/merchantTypes'
import { messageReq } from '../../../../core/messageCenter/msgTipsCenter'
import { service } from '../../../../core/service'
import { isCurrent, sessionNumber } from '../../../../core/session'
import { d, save } from '../../../../core/state'
import type { StepInfo } from '../../../../core/types/user'
import { DAY, startOfDay } from '../../../../core/utils/dates'
import { storeOrderApi } from '../../../../order/services/storeOrderApi'
import { waitingAgencies } from '../../applications/AgencyRequestList'
import { pickBackground } from '../pictures/pickBackground'
import { saveItem } from '../settings/saveItem'
import type { Gate, HeldRecord } from './gates'
import type { PendingCounts } from './pending'
import { tellRefusal } from './tellRefusal'

const { merchantInfoAuditEvent } = service(enterpriseCalls)
const { merchantFavoriteCount, merchantTagList, getBillInfo } = service(enterpriseFactCalls)
const { clerk_apply_count } = service(cardApplicationCalls)

interface State extends PendingCounts {
  data: HeldRecord
  feeOrder?: StepInfo | null
  hasServices: boolean
  branchSources?: string
  tags: string[]
  favoritesCount?: number
  today?: BillSummary
  isTakedownShown: boolean
  isRefreshing: boolean
  isUploading: boolean
}

/** What the workbench of the user's own enterprise shows, and how it is loaded. */
export class EnterpriseWorkbench extends Model<State> {
  constructor(private screen: Screen) {
    super({
      data: 'loading',
      hasServices: false,
      tags: [],
      taskCount: 0,
      agentCount: 0,
      clerkCount: 0,
      isTakedownShown: false,
      isRefreshing: false,
      isUploading: false,
    })
  }

  start = async (): Promise<void> => {
    this.load()
    appTasks.merchantRedDot()
    messageReq()
    const services = await merchantPayApi.merchantPayServiceList({ type: 'merchant' })
    if (services.success) this.set({ hasServices: Boolean(services.data?.length) })
  }

  load = async (): Promise<void> => {
    if (d.user) profile()
    this.loadRecord()
    this.loadCounts()
    this.loadFigures()
    this.loadBranchSetting()
    if (d.updateProductPriceNotRead) emit('updateProductPriceOpen')
    const step = await this.screen.latest(merchantPayApi.merchantPayStepInfo(null), 'feeOrder')
    if (step?.success) this.set({ feeOrder: step.data })
  }

  refresh = (): Promise<void> => {
    this.set({ isRefreshing: true })
    return this.start()
  }

  loadRecord = (): Promise<void> => this.readRecord(false)

  /** Pushes were missed. The user may be at work on another screen, so he is told of a takedown only once. */
  catchUp = (): Promise<void> => this.readRecord(true)

  private async readRecord(isKnown: boolean): Promise<void> {
    if (!d.user) return this.set({ data: 'failed', isRefreshing: false })
    const session = sessionNumber()
    const answer = await this.screen.latest(merchantInfoAuditEvent(), 'record')
    if (!answer || !isCurrent(session)) return
    const { data: former, isTakedownShown, isRefreshing } = this.state
    // After an absence nobody has asked for this load, and nothing says that the record has changed.
    if (!answer.success && isKnown && typeof former === 'object' && !isRefreshing) return
    const record = answer.success ? answer.data : null
    const isTold = isKnown && typeof former === 'object' && former.hidden === 1
    this.set({
      data: record ?? 'failed',
      isRefreshing: false,
      isTakedownShown: record?.hidden === 1 && (isTakedownShown || !isTold),
    })
    if (!record) return
    if (record.tagCodeSrc) save('merchantTagCode', record.tagCodeSrc)
    keepEnterprise(record, session)
  }

  /** An order that waits counts among today's too. */
  loadCounts = (): void => {
    this.loadTodoCount()
    this.loadToday()
  }

  /** The counts are the totals of the lists behind the banner. One that fails stays as it was. */
  loadTodoCount = async (): Promise<void> => {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode) return
    const answers = await this.screen.latest(
      Promise.all([
        storeOrderApi.getUnreadOrders({ merchantCode, pageIndex: 1, pageLimit: 1 }),
        isChannelStatus() ? waitingAgencies(merchantCode, 1, 1) : null,
        clerk_apply_count(),
      ]),
      'pending',
    )
    if (!answers) return
    const [orders, agencies, cards] = answers
    if (orders.success) this.set({ taskCount: orders.data?.count ?? 0 })
    if (!agencies || agencies.success) this.set({ agentCount: agencies?.data.count ?? 0 })
    if (cards.success) this.set({ clerkCount: cards.data.count })
  }

  loadFigures = async (): Promise<void> => {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode) return
    const answers = await this.screen.latest(
      Promise.all([merchantFavoriteCount({ merchantCode }), merchantTagList(merchantCode)]),
      'figures',
    )
    if (!answers) return
    const [favorites, tags] = answers
    if (favorites.success) this.set({ favoritesCount: favorites.data.count })
    if (tags.success) this.set({ tags: (tags.data ?? []).map(({ name }) => name) })
  }

  loadToday = async (): Promise<void> => {
    if (!d.user?.merchantCode) return
    const start = startOfDay(Date.now())
    const answer = await this.screen.latest(getBillInfo(start, start + DAY), 'today')
    if (answer?.success) this.set({ today: answer.data })
  }

  private async loadBranchSetting() {
    const merchantCode = d.user?.mainStoreCode || d.user?.merchantCode
    if (!merchantCode || d.user?.merchantType === 'mainStore') return
    const setting = await branchStoreApi.allBrachStoreList({ merchantCode }).catch(() => null)
    if (setting) this.set({ branchSources: setting.value })
  }

  /** Asks a gate, and tells the user why it stays closed. */
  passes(gate?: Gate): boolean {
    const refusal = gate?.(this.state.data, this.state.feeOrder)
    if (!refusal) return true
    if (refusal.isTakenDown) this.set({ isTakedownShown: true })
    tellRefusal(refusal, () => this.state.feeOrder)
    return false
  }

  changeBackground = async (): Promise<void> => {
    if (this.state.isUploading) return
    const address = await pickBackground(1080, () => this.set({ isUploading: true }))
    if (address) await saveItem('mineBg', address)
    this.set({ isUploading: false })
  }
}
