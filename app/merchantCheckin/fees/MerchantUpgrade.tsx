import { Section } from '../../component/form/rows'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { merchantPayApi } from '../../core/merchantPayApi'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import { toast } from '../../core/toast'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import type { MerchantFeeInfo } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { agreementNotice, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { PictureButton } from '../parts/artwork'
import { AddedServicesList } from './AddedServicesList'
import { CheckinRulesPopup } from './CheckinRulesPopup'
import { FeeScreen, initialFeeState } from './FeeScreen'
import { allTicked, type CouponParams, couponPackages, ticked, withTickets } from './feeRules'
import { MembershipPeriodCard } from './MembershipPeriodCard'
import { FunctionRows, TypePage } from './TypePage'

export interface UpgradeParams extends CouponParams {
  checkinType?: string
  merchantData?: AuditedEnterprise
}

const TARGETS = ['channel', 'ultimate']

/** Upgrades the enterprise to a brand maker or a flagship. */
export default class MerchantUpgrade extends FeeScreen<UpgradeParams> {
  protected kind = 'upgrade' as const
  state = initialFeeState({
    merchantType: this.params.checkinType || 'ultimate',
    ticketCode: this.params.ticketCode ?? '',
    services: couponPackages(this.params),
    ...(this.params.merchantData && { enterprise: this.params.merchantData }),
  })

  private get target(): string | undefined {
    return TARGETS.find(one => one === this.state.merchantType)
  }

  protected async start() {
    this.loadFunctions(this.state.merchantType!)
    const [services, targets] = await Promise.all([
      this.loadPackages(),
      merchantPayApi.merchantUpgradeFeeList({}),
      this.loadReferrer(),
      this.loadBought(),
      this.loadOpenOrder(),
    ])
    this.change({ services: allTicked(services), options: targets.success ? targets.data.slice(0, 2) : [] })
  }

  protected feeQuery() {
    return { ...super.feeQuery(), merchantType: this.target }
  }

  protected onFee({ services: offered }: MerchantFeeInfo) {
    toast('费用已刷新')
    const { services } = this.state
    if (!offered || !services.length) return
    const isTicked = (code: string) => ticked(services).some(one => one.code === code)
    const listed = withTickets(offered, services).map(one => ({ ...one, isSelect: isTicked(one.code) }))
    // A ticked package that is no longer offered has changed what is ordered.
    this.update({ services: listed }, () => this.isPriced || this.loadFee())
  }

  private selectTarget = (merchantType: string) => {
    this.change({ merchantType })
    this.loadFunctions(merchantType)
  }

  private submit = () => {
    const { services, isAgreed, enterprise, promoterCode } = this.state
    if (this.stopsAtOpenOrder()) return
    if (services.length && !isAgreed) return toast(agreementNotice([TOOLKIT_AGREEMENT], '升级'))
    if (enterprise?.nature === 0) {
      const text = '个人企业不允许直接升级，请在企业信息中修改入驻类型'
      return AlertDialog('温馨提示', text, () => this.changeView('MerchantInfoAuditEdit'), null, '前去修改')
    }
    if (promoterCode) this.confirm()
    else AlertDialog('温馨提示', '您还未填写邀请码，您确定升级', this.confirm)
  }

  private confirm = () => {
    const { fee, merchantType } = this.state
    if (fee && fee.merchantType !== merchantType) toast('当前选升级类型与费用信息不匹配')
    else if (this.payableFee()) this.payAfterContract('确定并升级')
  }

  private renderTitle() {
    const { options, merchantType, enterprise } = this.state
    const tabs = options.map(one => ({ key: one.merchantType, name: getMerchantTypeName(one.merchantType) }))
    if (tabs.length > 1)
      return (
        <TopTabBar
          look="light"
          align="center"
          tabs={tabs}
          selected={merchantType!}
          onSelect={this.selectTarget}
          style={{ backgroundColor: 'transparent' }}
        />
      )
    const isMaker =
      enterprise?.merchantType === 'channel' &&
      [MERCHANT_STATUS_PSAA, MERCHANT_STATUS_PASTDUE].includes(enterprise.status)
    return isMaker && tabs[0]?.key === 'ultimate' ? '厂家升级旗舰店' : (tabs[0]?.name ?? '')
  }

  renderContentView() {
    const { status, enterprise, bought, services, functionList } = this.state
    const { target } = this
    return (
      <TypePage merchantType={target} title={this.renderTitle()} status={status} onBack={this.exitView}>
        <Section>
          <FunctionRows
            merchantType={target}
            functionList={functionList}
            hasFlagshipBadge={target === 'ultimate'}
          />
        </Section>
        <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
        <AddedServicesList servicesList={services} onPressSelect={this.toggleService} />
        <Section title="企业信息">
          {this.renderCodes('使用充值劵')}
          {this.renderPayment()}
        </Section>
        {this.renderLines('升级缴费')}
        <CheckinRulesPopup />
        {target && (
          <PictureButton merchantType={target} name="upgrade" label="立即升级" onPress={this.submit} />
        )}
        {services.length > 0 && this.renderAgreement([{ ...TOOLKIT_AGREEMENT, title: undefined }])}
      </TypePage>
    )
  }
}
