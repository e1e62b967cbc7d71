import type { Screen } from '../../core/hooks/useScreen'
import { merchantPayApi } from '../../core/merchantPayApi'
import { toast } from '../../core/toast'
import type { MerchantFeeInfo, MerchantServiceItem } from '../../core/types/fees'
import { agreementNotice, contractLinks, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { FeeOrder } from './FeeOrder'
import { allTicked, areGiftsComplete, giftGroups, withGifts } from './feeRules'

export interface UpgradeRenewParams {
  ticketCode?: string
  /** Starts on the next higher type instead of the present one. */
  isDefUpgrade?: boolean
}

/** A further period, of the present type or of a higher one. */
export class PeriodOrder extends FeeOrder {
  readonly kind = 'renew'
  /** Each type keeps its own ticks. */
  private servicesByType = new Map<string | undefined, MerchantServiceItem[]>()
  private typesWithGiftsShown = new Set<string>()

  constructor(
    screen: Screen,
    private params: UpgradeRenewParams,
  ) {
    super(screen, { ticketCode: params.ticketCode ?? '' })
  }

  get agreements() {
    return [TOOLKIT_AGREEMENT, ...contractLinks(this.state.fee)]
  }

  override start = async (): Promise<void> => {
    await Promise.all([this.loadReferrer(), this.loadBought()])
    const answer = await this.screen.latest(merchantPayApi.merchantRenewFeeListAsync({}))
    if (!answer) return
    this.heard(answer)
    if (this.lacksAnswer) return this.loadFee()
    if (!answer.success || !answer.data.length) {
      this.set({ status: 'content' })
      toast(answer.success ? '该企业不支持续费/升级' : answer.message)
      if (answer.success) this.screen.exitView()
      return
    }
    const options = answer.data
    for (const { merchantType, defaultSelect } of options)
      this.servicesByType.set(merchantType, allTicked(defaultSelect && [defaultSelect]))
    const present = options.findLastIndex(one => one.merchantType === this.state.enterprise?.merchantType)
    this.set({ options })
    this.selectType((options[present + Number(Boolean(this.params.isDefUpgrade))] ?? options[0]).merchantType)
  }

  selectType = (merchantType: string): void => {
    if (merchantType === this.state.merchantType) return
    this.servicesByType.set(this.state.merchantType, this.state.services)
    this.change({ merchantType, services: this.servicesByType.get(merchantType) ?? [] })
    this.loadFunctions(merchantType)
  }

  protected override onFee(fee: MerchantFeeInfo) {
    // The platform has priced a type that it did not offer. It begins with the packages bought already.
    if (fee.merchantType && fee.services && !this.servicesByType.has(fee.merchantType)) {
      const bought = this.state.bought.map(one => one.serviceCode)
      const services = fee.services.filter(one => bought.includes(one.code))
      this.servicesByType.set(fee.merchantType, allTicked(services))
      return this.selectType(fee.merchantType)
    }
    if (!this.typesWithGiftsShown.has(fee.merchantType) && giftGroups(fee).length) this.offerGifts()
    this.typesWithGiftsShown.add(fee.merchantType)
  }

  /** Without a chosen package those on the list stay there, unticked. */
  choosePackages = async (): Promise<void> => {
    const chosen = await this.askForPackages('renew')
    if (!chosen) return
    const unticked = this.state.services.map(one => ({ ...one, isSelect: false }))
    this.change({ services: chosen.length ? chosen : unticked })
  }

  takeGifts = (chosen: MerchantServiceItem[]): void =>
    this.change({ services: withGifts(this.state.fee?.services ?? [], this.state.services, chosen) })

  submit = async (): Promise<void> => {
    if (await this.stopsAtOpenOrder()) return
    const { fee, services, isAgreed } = this.state
    if (!areGiftsComplete(giftGroups(fee), services, false)) this.askAboutGifts(this.pay)
    else if (isAgreed) this.pay()
    else toast(agreementNotice(this.agreements, '购买'))
  }
}
