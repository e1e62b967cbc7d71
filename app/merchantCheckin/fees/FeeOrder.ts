import type { LoadStatus } from '../../component/form/rows'
import { profile } from '../../core/account/profile'
import { isLost } from '../../core/answer'
import type { Answer } from '../../core/call'
import { isUnfinished, stepTypeJumpPage } from '../../core/checkinConstants'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { merchantPayApi, personalInfoAsync } from '../../core/merchantPayApi'
import { changeViewAuto, openViewAuto } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { AuditedEnterprise, Enterprise } from '../../core/types/enterprise'
import type {
  BoughtServiceItem,
  CheckinOrderParams,
  FeeKind,
  FeeQuery,
  MerchantFeeInfo,
  MerchantServiceItem,
  PayWay,
  TypeFunction,
  TypeOption,
} from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { Cashier } from '../../wallet/pay/Cashier'
import {
  allTicked,
  currentWay,
  isTransfer,
  orderKey,
  priceOf,
  servicesText,
  ticked,
  togglePackage,
  withTickets,
} from './feeRules'

export interface FeeState {
  status: LoadStatus
  fee: MerchantFeeInfo | null
  isFeeFailed: boolean
  /** Why there is no fee, such as a code that nobody knows. */
  feeProblem: string | null
  /** The type whose fee is asked for. */
  merchantType?: string
  promoterCode: string
  /** The enterprise has a referrer, whose code cannot be changed. */
  bHavePromoter: boolean
  ticketCode: string
  services: MerchantServiceItem[]
  chosenWay?: PayWay
  isAgreed: boolean
  enterprise: (Omit<Enterprise, 'status'> & Partial<AuditedEnterprise>) | null
  bought: BoughtServiceItem[]
  /** The types to choose from, and the functions of the chosen one. */
  options: TypeOption[]
  functionList: TypeFunction[]
  areFunctionsLost: boolean
  showsGifts: boolean
}

const FEE_CALLS = {
  checkin: merchantPayApi.merchantPayCheckInInfo,
  renew: merchantPayApi.merchantRenewFeeInfo,
  upgrade: merchantPayApi.merchantUpgradeFeeInfo,
  service: merchantPayApi.merchantServicesFeeInfo,
  merchantTypeBuy: merchantPayApi.merchantTypeBuyInfo,
}

/** The state and operations of every fee screen: codes and ticked services, the fee query and the payment. */
export abstract class FeeOrder extends Model<FeeState> {
  abstract readonly kind: FeeKind
  readonly cashier: Cashier
  protected noFeeText = '未获取到费用信息'
  /** The query to which `state.fee` belongs; null while a newer one runs, and after it has failed. */
  private pricedQuery: string | null = null
  /** The query of an order that its tickets pay whole, when its answer was lost. Once they are used, it was made. */
  private lostOrder: string | null = null
  /** An open order may be the one that this form has placed. While nothing of it is paid, a new one takes its place. */
  private hasOrdered = false
  /** An answer was lost that decides on the order, such as who has brought the enterprise. Its fee would be wrong. */
  protected lacksAnswer = false
  /** The packages have loaded. From then on their ticks are the user's. */
  private hasPackages = false
  /** The type of the user's enterprise for which the form has loaded. */
  private ownType = d.user?.merchantType

  constructor(
    protected screen: Screen,
    state: Partial<FeeState> = {},
  ) {
    super({
      status: 'loading',
      fee: null,
      isFeeFailed: false,
      feeProblem: null,
      promoterCode: '',
      bHavePromoter: false,
      ticketCode: '',
      services: [],
      isAgreed: false,
      enterprise: configureStore().getState().MerchantInfoReducer,
      bought: [],
      options: [],
      functionList: [],
      areFunctionsLost: false,
      showsGifts: false,
      ...state,
    })
    this.cashier = new Cashier({
      routeName: screen.name ?? '',
      setLoadStatus: status => this.set({ status }),
      // The platform keeps an order that is paid in parts, also when the user gives up its first payment.
      submitCallback: () => {
        this.hasOrdered = true
        profile()
      },
      successCallback: (_status, _code, message, _data, { stepType }) => this.onPaid(message, stepType),
      errorCallback: (_status, resultCode) => {
        if (isLost({ success: false, resultCode }) && !this.state.fee?.fee) this.lostOrder = this.pricedQuery
        if (this.lostOrder || resultCode === 'amount.changed') this.loadFee()
      },
    })
  }

  get way(): PayWay | undefined {
    return this.state.fee ? currentWay(this.state.fee, this.state.chosenWay) : undefined
  }

  /** Changes what is ordered, and asks for its fee. */
  change = (patch: Partial<FeeState>): void => {
    this.set(patch)
    this.loadFee()
  }

  protected feeQuery(): FeeQuery {
    const { merchantType, promoterCode, ticketCode, services } = this.state
    return { merchantType, promoterCode, ticketCode, services: servicesText(services) }
  }

  /** Loads what the order begins with, and its fee. */
  start = (): Promise<void> => this.loadFee()

  /** Loads again what has failed. */
  reload = (): Promise<void> => {
    const load = this.lacksAnswer ? this.start : this.loadFee
    this.lacksAnswer = false
    return load()
  }

  /** Passes an answer on, and remembers if it was lost. */
  protected heard<Out>(answer: Answer<Out>): Answer<Out> {
    this.lacksAnswer ||= isLost(answer)
    return answer
  }

  loadFee = async (): Promise<void> => {
    const query = this.feeQuery()
    this.pricedQuery = null
    if (this.lacksAnswer) return this.set({ status: 'content', isFeeFailed: true, feeProblem: null })
    const answer = await this.screen.latest(FEE_CALLS[this.kind](query), 'fee')
    if (!answer) return
    if (answer.resultCode === 'ticket.used' && this.lostOrder === orderKey(query))
      return this.onPaid('支付成功')
    const feeProblem = answer.success || isLost(answer) ? null : answer.message
    this.set({ status: 'content', isFeeFailed: !answer.success, feeProblem })
    if (!answer.success) return toast(answer.message)
    this.pricedQuery = orderKey(query)
    this.lostOrder = null
    this.set({ fee: answer.data })
    this.onFee(answer.data)
  }

  protected onFee(_fee: MerchantFeeInfo) {}

  protected get isPriced(): boolean {
    return this.pricedQuery === orderKey(this.feeQuery())
  }

  /** The fee of exactly what is ordered now. Without one the user is told. */
  protected payableFee(): MerchantFeeInfo | null {
    if (this.isPriced) return this.state.fee
    toast(this.noFeeText)
    return null
  }

  private async loadEnterprise(merchantCode: string) {
    const info = await merchantPayApi.getMerchantInfoAsync({ merchantCode })
    if (info.success) this.set({ enterprise: { ...this.state.enterprise, ...info.data } })
    return info
  }

  /** Loads the enterprise, and fixes the invite code to its referrer's. */
  protected async loadReferrer() {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode) return
    const info = this.heard(await this.loadEnterprise(merchantCode))
    if (!info.success) return toast(info.message)
    const userId = info.data.promoterId
    if (!userId || userId === '0') return
    const { success, message, data } = this.heard(await personalInfoAsync({ userId }))
    if (!success) toast(message)
    else if (data.promoterCode) this.set({ promoterCode: data.promoterCode, bHavePromoter: true })
  }

  loadBought = async (): Promise<void> => {
    const { merchantCode } = d.user ?? {}
    const answer = await merchantPayApi.merchantHavePayServiceListAsync({ merchantCode })
    // Loaded again, when the fee is known, they decide nothing.
    if (!this.state.fee) this.heard(answer)
    if (answer.success) this.set({ bought: answer.data })
  }

  /** The user may have bought services on the screens above, or have paid the open order that stood in the way. */
  comeBack = (): void => {
    const { merchantCode, merchantType } = d.user ?? {}
    if (!merchantCode) return
    if (merchantType !== this.ownType) {
      this.ownType = merchantType
      return this.onNewType()
    }
    this.loadBought()
    this.loadEnterprise(merchantCode)
  }

  /** An enterprise of another type has other fees. */
  protected onNewType(): void {
    this.start()
  }

  /**
   * Loads the packages on offer once, and ticks them as `preset` says. One that is listed already keeps its ticket.
   * With a `merchantType` the list also has the packages that only the fee of that type offers, such as its gifts.
   */
  protected async loadPackages(
    preset: (packages: MerchantServiceItem[]) => MerchantServiceItem[],
    merchantType?: string,
  ) {
    if (this.hasPackages) return
    const answer = this.heard(
      await merchantPayApi.merchantPayServiceListAsync({ type: 'merchant', merchantType }),
    )
    this.hasPackages = answer.success
    if (!answer.success) toast(answer.message)
    const { services } = this.state
    this.set({ services: preset(answer.success ? withTickets(answer.data, services) : services) })
  }

  protected async loadFunctions(merchantType: string) {
    const asked = merchantPayApi.biz_resident_function_page_filter({ index: 1, limit: 200, merchantType })
    const answer = await this.screen.latest(asked, 'functions')
    if (!answer) return
    this.set({ functionList: answer.success ? answer.data.list : [], areFunctionsLost: !answer.success })
  }

  reloadFunctions = (): Promise<void> => this.loadFunctions(this.state.merchantType!)

  /**
   * Whether an open order stands in the way; a dialog then leads to it, and the user may come back without it. Whoever
   * has gone on to another screen, such as that of the invite code, does not want to pay yet.
   */
  protected async stopsAtOpenOrder(): Promise<boolean> {
    const isWanted = startOpening(this)
    const asked = this.screen.latest(merchantPayApi.merchantPayStepInfo(null), 'openOrder')
    const answer = await withSign(asked, isWanted)
    if (!answer || !isWanted()) return true
    const step = answer.success ? answer.data : d.user?.stepInfo
    if (!isUnfinished(step)) return false
    if (this.hasOrdered && step.stepType !== 'stepOfflineOnce' && !step.feePay) return false
    const text = '存在进行中的续费/升级线上缴纳，请先完成缴费再进行续费'
    AlertDialog('提示', text, () => stepTypeJumpPage(step), null, '前往查看')
    return true
  }

  /** The fee may come while the user is at work on another screen. */
  protected offerGifts = (): void => this.screen.whenOnTop(() => this.set({ showsGifts: true }))

  protected askAboutGifts(onGoOn: () => void) {
    ask({
      title: '提示',
      description: '您还未勾选完赠送的增值服务，是否进行入驻？',
      buttons: [
        { label: '选择服务', onPress: this.offerGifts },
        { label: '入驻', onPress: onGoOn },
      ],
      onDismiss: () => undefined,
    })
  }

  /** Shows the purchase contract, where there is one, and pays. */
  protected payAfterContract(sureText: string) {
    const protocol = this.state.fee?.protocol
    if (protocol) openViewAuto('MerchantEnterProtocol', { protocol, sureText, onConfirmed: this.pay })
    else this.pay()
  }

  protected orderParams(fee: MerchantFeeInfo): CheckinOrderParams {
    const { promoterCode, ticketCode, services } = this.feeQuery()
    const codes = { promoterCode: promoterCode || null, ticketCode: ticketCode || null }
    return { type: fee.type, merchantType: fee.merchantType, services, ...codes }
  }

  pay = (): void => {
    const fee = this.payableFee()
    if (!fee) return
    this.cashier.setPrice(priceOf(fee, this.way))
    this.cashier.paySubmit(this.kind, { ...this.orderParams(fee), stepType: this.way })
  }

  /** `way` is how the order was paid. The form may have another choice by then. */
  protected onPaid(message: string, way?: PayWay) {
    emit(this.kind === 'upgrade' ? 'merchantUpgrade' : 'pastDuePay')
    toast(message)
    this.screen.whenOnTop(() => {
      if (way === 'stepOnlineMore') changeViewAuto('PaymentStepInfo')
      else if (isTransfer(way)) changeViewAuto('CorporateAccountInformation')
      else this.screen.exitView()
    })
  }

  toggleService = (index: number): void =>
    this.change({ services: togglePackage(this.state.services, this.state.services[index].code) })

  /** The packages that the user chooses on their own screen; null when he leaves it. */
  protected async askForPackages(type: 'checkin' | 'renew'): Promise<MerchantServiceItem[] | null> {
    const { merchantType, promoterCode, services } = this.state
    const chosen = await openFor('MerchantAddServices', {
      type,
      merchantType,
      promoterCode,
      defSelectServicesCode: ticked(services).map(({ code }) => code),
    })
    return chosen && allTicked(withTickets(chosen, this.state.services))
  }

  editPromoter = async (): Promise<void> => {
    const { promoterCode: former } = this.state
    const promoterCode =
      this.kind === 'checkin'
        ? await openFor('MerchantEnterPromoter', { promoterCode: former })
        : await openFor('MerchantPastTicket', { promoterCode: former, nameTxt: 'promotion' })
    if (promoterCode !== null) this.change({ promoterCode })
  }

  editTickets = async (): Promise<void> => {
    const tickets = await openFor('MerchantEnterTicket', {
      ticketCode: this.state.ticketCode,
      ticketCodeOp: this.kind === 'service' ? 'services' : this.kind,
      servicesList: ticked(this.state.services),
    })
    if (!tickets) return
    const { ticketCode, services } = tickets
    this.change({ ticketCode, services: withTickets(this.state.services, services) })
  }
}
