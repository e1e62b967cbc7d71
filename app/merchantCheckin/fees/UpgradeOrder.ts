import type { Screen } from '../../core/hooks/useScreen'
import { merchantPayApi } from '../../core/merchantPayApi'
import { changeView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import type { MerchantFeeInfo } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { agreementNotice, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { FeeOrder } from './FeeOrder'
import { allTicked, type CouponParams, couponPackages, ticked, withTickets } from './feeRules'

export interface UpgradeParams extends CouponParams {
  checkinType?: string
  merchantData?: AuditedEnterprise
}

const TARGETS = ['channel', 'ultimate']

/** The upgrade of the enterprise to a brand maker or a flagship. */
export class UpgradeOrder extends FeeOrder {
  readonly kind = 'upgrade'

  constructor(screen: Screen, params: UpgradeParams) {
    super(screen, {
      merchantType: params.checkinType || 'ultimate',
      ticketCode: params.ticketCode ?? '',
      services: couponPackages(params),
      ...(params.merchantData && { enterprise: params.merchantData }),
    })
  }

  get target(): string | undefined {
    return TARGETS.find(one => one === this.state.merchantType)
  }

  override start = async (): Promise<void> => {
    this.loadFunctions(this.state.merchantType!)
    const [targets] = await Promise.all([
      merchantPayApi.merchantUpgradeFeeList({}),
      this.loadPackages(allTicked),
      this.loadReferrer(),
      this.loadBought(),
    ])
    this.heard(targets)
    this.change({ options: targets.success ? targets.data.slice(0, 2) : [] })
  }

  protected override feeQuery() {
    return { ...super.feeQuery(), merchantType: this.target }
  }

  protected override onFee({ services: offered }: MerchantFeeInfo) {
    toast('费用已刷新')
    const { services } = this.state
    if (!offered || !services.length) return
    const isTicked = (code: string) => ticked(services).some(one => one.code === code)
    const listed = withTickets(offered, services).map(one => ({ ...one, isSelect: isTicked(one.code) }))
    // A ticked package that is no longer offered has changed what is ordered.
    this.set({ services: listed })
    if (!this.isPriced) this.loadFee()
  }

  selectTarget = (merchantType: string): void => {
    this.change({ merchantType })
    this.loadFunctions(merchantType)
  }

  /** The upgrade that the user came for is done. */
  protected override onNewType(): void {
    this.screen.exitView()
  }

  submit = async (): Promise<void> => {
    if (await this.stopsAtOpenOrder()) return
    const { services, isAgreed, enterprise, promoterCode } = this.state
    if (services.length && !isAgreed) return toast(agreementNotice([TOOLKIT_AGREEMENT], '升级'))
    if (enterprise?.nature === 0) {
      const text = '个人企业不允许直接升级，请在企业信息中修改入驻类型'
      return AlertDialog('温馨提示', text, () => changeView('MerchantInfoAuditEdit'), null, '前去修改')
    }
    if (promoterCode) this.confirm()
    else AlertDialog('温馨提示', '您还未填写邀请码，您确定升级', this.confirm)
  }

  private confirm = () => {
    const { fee, merchantType } = this.state
    if (fee && fee.merchantType !== merchantType) toast('当前所选升级类型与费用信息不匹配')
    else if (this.payableFee()) this.payAfterContract('确定并升级')
  }
}
