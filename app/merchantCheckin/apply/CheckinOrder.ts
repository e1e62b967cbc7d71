import { profile } from '../../core/account/profile'
import { isOnline, isUnfinished } from '../../core/checkinConstants'
import { emit } from '../../core/events'
import type { Screen } from '../../core/hooks/useScreen'
import { changeViewAuto, goBackKeyOf, openView, openViewAuto } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CheckinOrderParams, MerchantFeeInfo, MerchantServiceItem, PayWay } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { FeeOrder } from '../fees/FeeOrder'
import {
  allTicked,
  areGiftsComplete,
  type CouponParams,
  couponPackages,
  giftGroups,
  isTransfer,
  ticked,
  withGifts,
} from '../fees/feeRules'
import { agreementNotice, CHECKIN_AGREEMENT, contractLinks, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { ApplicantFields } from './ApplicantFields'
import { applicantParams, applicantProblem } from './applicant'

export interface EnterParams extends CouponParams {
  checkinType?: string
  servicesList?: MerchantServiceItem[]
  /** For the type `merchant`: 1 an enterprise, 0 a person. */
  nature?: number
  /** The key of the check-in's first screen. */
  go_back_key?: string
  /** From the list of types. The answer of the fee query replaces all three. */
  protocol?: string
  online?: number
  offline?: number
}

/** A check-in with its fee: what the applicant has filled in, what he orders, and the payment. */
export class CheckinOrder extends FeeOrder {
  readonly kind = 'checkin'
  readonly checkinType: string
  protected override noFeeText = '未获取到入驻费用'
  readonly applicant = new ApplicantFields()
  private hasShownGifts = false
  private isPaid = false

  constructor(
    screen: Screen,
    private params: EnterParams,
  ) {
    const coupon = couponPackages(params)
    const checkinType = params.checkinType || 'merchant'
    super(screen, {
      merchantType: checkinType,
      ticketCode: params.ticketCode ?? '',
      services: allTicked(coupon.length ? coupon : params.servicesList),
    })
    this.checkinType = checkinType
  }

  /** Whether something is typed that would be lost with the form. The platform keeps that of an open order. */
  isTyped = (): boolean =>
    !this.isPaid && !isUnfinished(d.user?.stepInfo) && Object.values(this.applicant.state).some(Boolean)

  get agreements() {
    const { services, fee } = this.state
    return [...(ticked(services).length ? [TOOLKIT_AGREEMENT] : []), CHECKIN_AGREEMENT, ...contractLinks(fee)]
  }

  protected override onFee(fee: MerchantFeeInfo) {
    if (!this.hasShownGifts && giftGroups(fee).length) this.offerGifts()
    this.hasShownGifts = true
    const services = this.state.services.filter(
      one => fee.services?.some(({ code }) => code === one.code) ?? true,
    )
    if (services.length < this.state.services.length) this.change({ services })
  }

  choosePackages = async (): Promise<void> => {
    const services = await this.askForPackages('checkin')
    if (services) this.change({ services })
  }

  takeGifts = (chosen: MerchantServiceItem[]): void =>
    this.change({
      services: chosen.length ? withGifts(this.state.fee?.services ?? [], this.state.services, chosen) : [],
    })

  submit = (): void => {
    const fee = this.payableFee()
    if (!fee) return
    const { isAgreed, promoterCode, services } = this.state
    const problem = applicantProblem(this.checkinType, this.applicant.data)
    if (problem) return toast(problem)
    if (!isAgreed) return toast(agreementNotice(this.agreements, '入驻'))
    if (!promoterCode) return AlertDialog('提示', '您还未填写邀请码，您确定入驻？', this.pay)
    if (!areGiftsComplete(giftGroups(fee), services, true)) return this.askAboutGifts(this.pay)
    const step = d.user?.stepInfo
    if (!isUnfinished(step) || !isOnline(step)) return this.pay()
    toast('您有未完成的线上支付订单')
    openView('PaymentStepInfo', {
      onPaid: () => openViewAuto('CheckinPictureExample', { go_back_key: this.firstKey }),
    })
  }

  protected override orderParams(fee: MerchantFeeInfo): CheckinOrderParams {
    const { checkinType } = this
    return {
      ...this.feeQuery(),
      ...applicantParams(checkinType, this.applicant.data),
      checkInType: fee.type,
      nature: checkinType === 'merchant' ? (this.params.nature ?? 1) : undefined,
    }
  }

  /** The screen that closes together with the materials: the first one of the check-in, or else this paid form. */
  private get firstKey() {
    return goBackKeyOf(this.params) ?? (this.screen.isGone ? undefined : this.screen.key)
  }

  private openMaterials = () => {
    const { checkinType, firstKey: go_back_key } = this
    if (checkinType !== '365') openViewAuto('CheckinPictureExample', { go_back_key })
    if (checkinType === '365store') emit('365StoreEnter')
  }

  protected override onPaid(_message: string, way?: PayWay) {
    this.isPaid = true
    profile()
    const { checkinType, firstKey: go_back_key } = this
    this.screen.whenOnTop(() => {
      if (way === 'stepOnlineMore') return changeViewAuto('PaymentStepInfo', { onPaid: this.openMaterials })
      if (checkinType === 'official') openViewAuto('MerchantEnterCertificate', { go_back_key })
      else if (checkinType !== '365') this.openMaterials()
      else this.screen.exitWith(go_back_key)
      // The materials wait under the account. Whoever cancels the transfer there needs them no more.
      const opened = checkinType === '365' ? undefined : go_back_key
      if (isTransfer(way)) openViewAuto('CorporateAccountInformation', { go_back_key: opened })
    })
  }
}
