import { createRef } from 'react'
import { Row, Section } from '../../component/form/rows'
import { merchantPayApi } from '../../core/merchantPayApi'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { toast } from '../../core/toast'
import type { MerchantFeeInfo, MerchantServiceItem } from '../../core/types/fees'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { agreementNotice, contractLinks, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { PictureButton } from '../parts/artwork'
import { AddedServicesList } from './AddedServicesList'
import { CheckinRulesPopup } from './CheckinRulesPopup'
import { FeeScreen, initialFeeState } from './FeeScreen'
import { allTicked, areGiftsComplete, giftGroups, withGifts, yuan } from './feeRules'
import { MembershipPeriodCard, TabStrip } from './MembershipPeriodCard'
import { FunctionRows, TypePage } from './TypePage'

export interface UpgradeRenewParams {
  ticketCode?: string
  /** Starts on the next higher type instead of the present one. */
  isDefUpgrade?: boolean
}

/** Pays a further period, of the present type or of a higher one. */
export default class MerchantUpgradeRenew extends FeeScreen<UpgradeRenewParams> {
  protected kind = 'renew' as const
  state = initialFeeState({ ticketCode: this.params.ticketCode ?? '' })
  private quick = createRef<QuickFunctionPopupHandle>()
  /** Each type keeps its own ticks. */
  private merchantTypeServicesMap = new Map<string | undefined, MerchantServiceItem[]>()
  private typesWithGiftsShown = new Set<string>()

  private get agreements() {
    return [TOOLKIT_AGREEMENT, ...contractLinks(this.state.fee)]
  }

  protected async start() {
    this.loadOpenOrder()
    await Promise.all([this.loadReferrer(), this.loadBought()])
    const answer = await this.latest(merchantPayApi.merchantRenewFeeListAsync({}))
    if (!answer) return
    if (!answer.success || !answer.data.length) {
      this.update({ status: 'content' })
      toast(answer.success ? '该企业不支持续费/升级' : answer.message)
      return answer.success && this.whenOnTop(this.exitView)
    }
    const options = answer.data
    for (const { merchantType, defaultSelect } of options)
      this.merchantTypeServicesMap.set(merchantType, allTicked(defaultSelect && [defaultSelect]))
    const present = options.findLastIndex(one => one.merchantType === this.state.enterprise?.merchantType)
    this.update({ options })
    this.selectType((options[present + Number(Boolean(this.params.isDefUpgrade))] ?? options[0]).merchantType)
  }

  private selectType = (merchantType: string) => {
    if (merchantType === this.state.merchantType) return
    this.merchantTypeServicesMap.set(this.state.merchantType, this.state.services)
    this.change({ merchantType, services: this.merchantTypeServicesMap.get(merchantType) ?? [] })
    this.loadFunctions(merchantType)
  }

  protected onFee(fee: MerchantFeeInfo) {
    // The platform has priced a type that it did not offer. It begins with the packages bought already.
    if (fee.merchantType && fee.services && !this.merchantTypeServicesMap.has(fee.merchantType)) {
      const bought = this.state.bought.map(one => one.serviceCode)
      const services = fee.services.filter(one => bought.includes(one.code))
      this.merchantTypeServicesMap.set(fee.merchantType, allTicked(services))
      return this.selectType(fee.merchantType)
    }
    if (!this.typesWithGiftsShown.has(fee.merchantType))
      this.update({ showsGifts: giftGroups(fee).length > 0 })
    this.typesWithGiftsShown.add(fee.merchantType)
  }

  private choosePackages = () =>
    this.openPackages('renew', chosen =>
      this.change({
        services: chosen.length ? chosen : this.state.services.map(one => ({ ...one, isSelect: false })),
      }),
    )

  private takeGifts = (chosen: MerchantServiceItem[]) =>
    this.change({ services: withGifts(this.state.fee?.services ?? [], this.state.services, chosen) })

  private submit = () => {
    const { fee, services, isAgreed } = this.state
    if (this.stopsAtOpenOrder()) return
    if (!areGiftsComplete(giftGroups(fee), services, false)) this.askAboutGifts(this.pay)
    else if (isAgreed) this.pay()
    else toast(agreementNotice(this.agreements, '购买'))
  }

  renderContentView() {
    const { status, enterprise, bought, services, functionList, options, fee, merchantType } = this.state
    const tabs = options.map(one => ({ key: one.merchantType, name: one.title }))
    const isRenewal = merchantType === enterprise?.merchantType
    const [line] = fee?.list ?? []
    return (
      <TypePage
        merchantType={merchantType}
        title="升级企业"
        status={status}
        onBack={this.exitView}
        onQuick={() => this.quick.current?.showQuick()}
      >
        <Section title={tabs.length === 1 ? tabs[0].name : undefined}>
          {tabs.length > 1 && (
            <TabStrip
              tabs={tabs}
              selected={merchantType ?? ''}
              onSelect={key => fee && this.selectType(key)}
            />
          )}
          <FunctionRows merchantType={merchantType} functionList={functionList} />
        </Section>
        <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
        {Boolean(merchantType) && (
          <AddedServicesList
            servicesList={services}
            onPressSelect={this.toggleService}
            onPressMoreService={this.choosePackages}
          />
        )}
        <Section title="企业信息">
          <Row
            label={getMerchantTypeName(fee?.merchantType)}
            value={fee ? yuan(line?.feeRaw) + (line?.text ?? '') : ''}
          />
          {this.renderCodes('使用充值券续费')}
          {this.renderPayment()}
        </Section>
        {this.renderLines('缴费信息')}
        <CheckinRulesPopup />
        <PictureButton
          merchantType={merchantType}
          name={isRenewal ? 'renew' : 'ruzhu'}
          label={isRenewal ? '立即续费' : '立即升级'}
          onPress={this.submit}
        />
        {this.renderAgreement(this.agreements)}
        {this.renderGifts([], this.takeGifts)}
        <QuickFunctionPopup ref={this.quick} routerType={quickFunctionKeys.RENEW} />
      </TypePage>
    )
  }
}
