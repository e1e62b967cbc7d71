import { View } from 'react-native'
import type { AgreementLink } from '../../component/form/rows'
import { AgreementRow, type LoadStatus, Row } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { isUnfinished, stepTypeJumpPage } from '../../core/checkinConstants'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { merchantPayApi, personalInfoAsync } from '../../core/merchantPayApi'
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
import type { StepInfo } from '../../core/types/user'
import { AlertDialog } from '../../core/utils/alerts'
import { GatedScreen } from '../../shell/GatedScreen'
import { Cashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { FeeLines } from './FeeLines'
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
import { PayWaySelector } from './PayWaySelector'
import { ServiceSelectPopup } from './ServiceSelectPopup'

export interface FeeState {
  status: LoadStatus
  fee: MerchantFeeInfo | null
  isFeeFailed: boolean
  /** The type that is priced. */
  merchantType?: string
  promoterCode: string
  /** The enterprise has a referrer, whose code cannot be changed. */
  bHavePromoter: boolean
  ticketCode: string
  services: MerchantServiceItem[]
  chosenWay?: PayWay
  isAgreed: boolean
  enterprise: (Enterprise & Partial<AuditedEnterprise>) | null
  bought: BoughtServiceItem[]
  /** The types to choose from, and the functions of the chosen one. */
  options: TypeOption[]
  functionList: TypeFunction[]
  showsGifts: boolean
}

const FEE_CALLS = {
  checkin: merchantPayApi.merchantPayCheckInInfo,
  renew: merchantPayApi.merchantRenewFeeInfo,
  upgrade: merchantPayApi.merchantUpgradeFeeInfo,
  service: merchantPayApi.merchantServicesFeeInfo,
  merchantTypeBuy: merchantPayApi.merchantTypeBuyInfo,
}

export const initialFeeState = (more: Partial<FeeState> = {}): FeeState => ({
  status: 'loading',
  fee: null,
  isFeeFailed: false,
  promoterCode: '',
  bHavePromoter: false,
  ticketCode: '',
  services: [],
  isAgreed: false,
  enterprise: configureStore().getState().MerchantInfoReducer,
  bought: [],
  options: [],
  functionList: [],
  showsGifts: false,
  ...more,
})

/** What all fee screens share: codes and ticked services, the fee query, the payment and what follows it. */
export abstract class FeeScreen<P extends object> extends GatedScreen<P, FeeState> {
  protected abstract kind: FeeKind
  protected noFeeText = '未获取到费用信息'
  protected payStepInfo: StepInfo | null | undefined = d.user?.stepInfo
  private cashier = new Cashier({
    routeName: this.props.route!.name,
    setLoadStatus: status => this.update({ status }),
    successCallback: (_status, _code, message) => this.onPaid(message),
  })
  /** The query that the held fee answers; null while a newer one runs, and after it has failed. */
  private pricedQuery: string | null = null

  protected get way(): PayWay | undefined {
    return this.state.fee ? currentWay(this.state.fee, this.state.chosenWay) : undefined
  }

  protected update(patch: Partial<FeeState>, then?: () => void) {
    this.setState(patch as FeeState, then)
  }

  /** Changes what is ordered, and asks for its fee. */
  protected change = (patch: Partial<FeeState>) => this.update(patch, this.loadFee)

  protected feeQuery(): FeeQuery {
    const { merchantType, promoterCode, ticketCode, services } = this.state
    return { merchantType, promoterCode, ticketCode, services: servicesText(services) }
  }

  protected loadFee = async () => {
    const query = this.feeQuery()
    this.pricedQuery = null
    const answer = await this.latest(FEE_CALLS[this.kind](query), 'fee')
    if (!answer) return
    this.update({ status: 'content', isFeeFailed: !answer.success })
    if (!answer.success) return toast(answer.message)
    this.pricedQuery = orderKey(query)
    this.update({ fee: answer.data }, () => this.onFee(answer.data))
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

  /** Loads the enterprise, and fixes the invite code to its referrer's. */
  protected async loadReferrer() {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode) return
    const info = await merchantPayApi.getMerchantInfoAsync({ merchantCode })
    if (!info.success) return toast(info.message)
    this.update({ enterprise: { ...this.state.enterprise, ...info.data } })
    const userId = info.data.promoterId
    if (!userId || userId === '0') return
    const { success, message, data } = await personalInfoAsync({ userId })
    if (!success) toast(message)
    else if (data.promoterCode) this.update({ promoterCode: data.promoterCode, bHavePromoter: true })
  }

  protected async loadBought() {
    const answer = await merchantPayApi.merchantHavePayServiceListAsync({
      merchantCode: d.user?.merchantCode,
    })
    if (answer.success) this.update({ bought: answer.data })
  }

  /** The packages on offer. One that is listed already keeps its ticket. */
  protected async loadPackages(): Promise<MerchantServiceItem[]> {
    const { merchantType } = this.state
    const answer = await merchantPayApi.merchantPayServiceListAsync({ type: 'merchant', merchantType })
    if (!answer.success) toast(answer.message)
    return answer.success ? withTickets(answer.data, this.state.services) : this.state.services
  }

  protected async loadFunctions(merchantType: string) {
    const asked = merchantPayApi.biz_resident_function_page_filter({ index: 1, limit: 200, merchantType })
    const answer = await this.latest(asked, 'functions')
    if (answer?.success) this.update({ functionList: answer.data.list })
  }

  protected async loadOpenOrder() {
    const answer = await merchantPayApi.merchantPayStepInfo(null)
    if (answer.success) this.payStepInfo = answer.data
  }

  /** Whether an open order stands in the way; a dialog then leads to it. */
  protected stopsAtOpenOrder(): boolean {
    const step = this.payStepInfo
    if (!isUnfinished(step)) return false
    const text = '存在进行中的续费/升级线上缴纳，请先完成缴费再进行续费'
    AlertDialog('提示', text, () => stepTypeJumpPage(step), null, '前往查看')
    return true
  }

  protected askAboutGifts(onGoOn: () => void) {
    ask({
      title: '提示',
      description: '您还未勾选完赠送的增值服务，是否进行入驻？',
      buttons: [
        { label: '选择服务', onPress: () => this.update({ showsGifts: true }) },
        { label: '入驻', onPress: onGoOn },
      ],
      onDismiss: () => undefined,
    })
  }

  /** Shows the purchase contract, where there is one, and pays. */
  protected payAfterContract(sureText: string) {
    const protocol = this.state.fee?.protocol
    if (protocol) this.openViewAuto('MerchantEnterProtocol', { protocol, sureText, checkinFunc: this.pay })
    else this.pay()
  }

  protected orderParams(fee: MerchantFeeInfo): CheckinOrderParams {
    const { promoterCode, ticketCode, services } = this.feeQuery()
    const codes = { promoterCode: promoterCode || null, ticketCode: ticketCode || null }
    return { type: fee.type, merchantType: fee.merchantType, services, ...codes }
  }

  protected pay = () => {
    const fee = this.payableFee()
    if (!fee) return
    this.cashier.setPrice(priceOf(fee, this.way))
    this.cashier.paySubmit(this.kind, { ...this.orderParams(fee), stepType: this.way })
  }

  protected onPaid(message: string) {
    emit(this.kind === 'upgrade' ? 'merchantUpgrade' : 'pastDuePay')
    toast(message)
    this.whenOnTop(() => {
      if (this.way === 'stepOnlineMore') this.changeViewAuto('PaymentStepInfo')
      else if (isTransfer(this.way)) this.changeViewAuto('CorporateAccountInformation')
      else this.exitView()
    })
  }

  protected toggleService = (index: number) =>
    this.change({ services: togglePackage(this.state.services, this.state.services[index].code) })

  /** Lets the user choose packages on their own screen. */
  protected openPackages(type: 'checkin' | 'renew', onChosen: (chosen: MerchantServiceItem[]) => void) {
    this.openView('MerchantAddServices', {
      type,
      merchantType: this.state.merchantType,
      defSelectServicesCode: ticked(this.state.services).map(({ code }) => code),
      addServiceListFunc: list => onChosen(allTicked(withTickets(list, this.state.services))),
    })
  }

  private editPromoter = () => {
    const params = {
      promoterCode: this.state.promoterCode,
      onPress: (promoterCode: string) => this.change({ promoterCode }),
    }
    if (this.kind === 'checkin') this.openView('MerchantEnterPromoter', params)
    else this.openView('MerchantPastTicket', { ...params, nameTxt: 'promotion' })
  }

  private editTickets = () =>
    this.openView('MerchantEnterTicket', {
      ticketCode: this.state.ticketCode,
      ticketCodeOp: this.kind === 'service' ? 'services' : this.kind,
      servicesList: ticked(this.state.services),
      onPress: (ticketCode, list) =>
        this.change({ ticketCode, services: withTickets(this.state.services, list) }),
    })

  protected renderCodes(ticketLabel: string) {
    const { promoterCode, bHavePromoter, ticketCode, services } = this.state
    const tickets = new Set([ticketCode, ...ticked(services).map(one => one.ticketCode)].filter(Boolean))
    return (
      <>
        <Row label="邀请码" value={promoterCode} onPress={bHavePromoter ? null : this.editPromoter} />
        <Row label={ticketLabel} value={[...tickets].join('、')} onPress={this.editTickets} />
      </>
    )
  }

  /** The pay way and the channel. The executor works also while its row is hidden. */
  protected renderPayment(isHidden = false) {
    const { fee } = this.state
    if (!fee) return null
    return (
      <>
        {!isHidden && (
          <PayWaySelector
            flags={fee}
            way={this.way}
            onPressPayWay={chosenWay => this.update({ chosenWay })}
          />
        )}
        <View style={(isHidden || this.way === 'stepOfflineOnce') && { display: 'none' }}>
          <PayTypeCashier cashier={this.cashier} showIcon={false} showText height={w1(44)} />
        </View>
      </>
    )
  }

  protected renderLines(title: string) {
    const { fee, isFeeFailed } = this.state
    return <FeeLines title={title} fee={fee} way={this.way} isFailed={isFeeFailed} onReload={this.loadFee} />
  }

  protected renderAgreement(links: AgreementLink[]) {
    const { isAgreed } = this.state
    return (
      <AgreementRow links={links} checked={isAgreed} onPress={() => this.update({ isAgreed: !isAgreed })} />
    )
  }

  protected renderGifts(preset: MerchantServiceItem[], onChosen: (chosen: MerchantServiceItem[]) => void) {
    const { fee, showsGifts } = this.state
    const close = () => this.update({ showsGifts: false })
    return (
      showsGifts &&
      fee && (
        <ServiceSelectPopup feeInfoData={fee} defSelectList={preset} selectFunc={onChosen} onClose={close} />
      )
    )
  }
}
