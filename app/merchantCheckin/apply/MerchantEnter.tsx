import { createRef } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { profile } from '../../core/account/profile'
import { isOnline, isUnfinished } from '../../core/checkinConstants'
import { emit } from '../../core/events'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CheckinOrderParams, MerchantFeeInfo, MerchantServiceItem } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { AddedServicesList } from '../fees/AddedServicesList'
import { CheckinRulesPopup } from '../fees/CheckinRulesPopup'
import { FeeScreen, initialFeeState } from '../fees/FeeScreen'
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
import { CheckinFlowBanner } from '../parts/artwork'
import { ApplicantForm } from './ApplicantForm'
import { applicantParams, applicantProblem } from './applicant'

export interface EnterParams extends CouponParams {
  checkinType?: string
  servicesList?: MerchantServiceItem[]
  /** For the type `merchant`: 1 an enterprise, 0 a person. */
  nature?: number
  /** The key of the check-in's first screen. */
  go_back_key?: string
  /** What the list of types said; the fee's own answer decides. */
  protocol?: string
  online?: number
  offline?: number
}

/** The check-in form with its fee and payment. */
export default class MerchantEnter extends FeeScreen<EnterParams> {
  protected kind = 'checkin' as const
  protected noFeeText = '未获取到入驻费用'
  private checkinType = this.params.checkinType || 'merchant'
  private coupon = couponPackages(this.params)
  state = initialFeeState({
    merchantType: this.checkinType,
    ticketCode: this.params.ticketCode ?? '',
    services: allTicked(this.coupon.length ? this.coupon : this.params.servicesList),
  })
  private form = createRef<ApplicantForm>()
  private hasShownGifts = false

  private get agreements() {
    const { services, fee } = this.state
    return [...(ticked(services).length ? [TOOLKIT_AGREEMENT] : []), CHECKIN_AGREEMENT, ...contractLinks(fee)]
  }

  protected start() {
    this.loadFee()
  }

  protected onFee(fee: MerchantFeeInfo) {
    if (!this.hasShownGifts) this.update({ showsGifts: giftGroups(fee).length > 0 })
    this.hasShownGifts = true
    const services = this.state.services.filter(
      one => fee.services?.some(({ code }) => code === one.code) ?? true,
    )
    if (services.length < this.state.services.length) this.change({ services })
  }

  private takeGifts = (chosen: MerchantServiceItem[]) =>
    this.change({
      services: chosen.length ? withGifts(this.state.fee?.services ?? [], this.state.services, chosen) : [],
    })

  private submit = () => {
    const fee = this.payableFee()
    if (!fee) return
    const { isAgreed, promoterCode, services } = this.state
    const problem = applicantProblem(this.checkinType, this.form.current!.getData())
    if (problem) return toast(problem)
    if (!isAgreed) return toast(agreementNotice(this.agreements, '入驻'))
    if (!promoterCode) return AlertDialog('提示', '您还未填写邀请码，您确定入驻？', this.pay)
    if (!areGiftsComplete(giftGroups(fee), services, true)) return this.askAboutGifts(this.pay)
    const step = d.user?.stepInfo
    if (!isUnfinished(step) || !isOnline(step)) return this.pay()
    toast('您有未完成的线上支付订单')
    this.openView('PaymentStepInfo', { payCompleteFunc: () => this.openViewAuto('CheckinPictureExample') })
  }

  protected orderParams(fee: MerchantFeeInfo): CheckinOrderParams {
    const { checkinType } = this
    return {
      ...this.feeQuery(),
      ...applicantParams(checkinType, this.form.current!.getData()),
      checkInType: fee.type,
      nature: checkinType === 'merchant' ? (this.params.nature ?? 1) : undefined,
    }
  }

  private openMaterials = () => {
    const { checkinType, goBackKey: go_back_key } = this
    if (checkinType !== '365') this.openViewAuto('CheckinPictureExample', { go_back_key })
    if (checkinType === '365store') emit('365StoreEnter')
  }

  protected onPaid() {
    profile()
    const { checkinType, way, goBackKey: go_back_key } = this
    this.whenOnTop(() => {
      if (way === 'stepOnlineMore')
        return this.changeViewAuto('PaymentStepInfo', { payCompleteFunc: this.openMaterials })
      if (checkinType === 'official') this.openViewAuto('MerchantEnterCertificate', { go_back_key })
      else if (checkinType !== '365') this.openMaterials()
      else if (go_back_key) this.exitFrom(go_back_key)
      else this.exitView()
      if (isTransfer(way)) this.openViewAuto('CorporateAccountInformation')
    })
  }

  renderContentView() {
    const { status, services } = this.state
    const { checkinType } = this
    return (
      <FormPage title={`${getMerchantTypeName(checkinType)}入驻`} back={this.getBackView()} status={status}>
        <CheckinFlowBanner checkinType={checkinType} />
        <ApplicantForm ref={this.form} checkinType={checkinType} />
        <AddedServicesList
          servicesList={services}
          onPressSelect={this.toggleService}
          onPressMoreService={() => this.openPackages('checkin', chosen => this.change({ services: chosen }))}
        />
        <Section title="缴费信息">
          {this.renderCodes('使用充值券')}
          {this.renderPayment()}
        </Section>
        {this.renderLines('缴费金额')}
        <CheckinRulesPopup />
        {this.renderAgreement(this.agreements)}
        <BigButton label="确认入驻" onPress={this.submit} />
        {this.renderGifts(ticked(services), this.takeGifts)}
      </FormPage>
    )
  }
}
