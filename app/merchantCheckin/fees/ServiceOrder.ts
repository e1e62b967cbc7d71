import { emit } from '../../core/events'
import type { Screen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { FeeKind } from '../../core/types/fees'
import { agreementNotice, contractLinks, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { FeeOrder } from './FeeOrder'
import { presetTicks, ticked } from './feeRules'

export interface AddServicesParams {
  /** Set where packages are only chosen for a check-in or a renewal, whose fee then shows. */
  type?: 'checkin' | 'renew'
  merchantType?: string
  /** The invite code of that fee, with which packages cost less. */
  promoterCode?: string
  /** The codes of the packages that start ticked. */
  defSelectServicesCode?: string[]
}

/** Value-added services (增值服务) that are chosen for another fee, or bought alone. */
export class ServiceOrder extends FeeOrder {
  readonly kind: FeeKind

  constructor(
    screen: Screen,
    private params: AddServicesParams,
  ) {
    super(screen, { merchantType: params.merchantType, promoterCode: params.promoterCode ?? '' })
    this.kind = params.type ?? 'service'
  }

  get agreements() {
    return [TOOLKIT_AGREEMENT, ...contractLinks(this.state.fee)]
  }

  override start = async (): Promise<void> => {
    if (this.kind !== 'checkin') await Promise.all([this.loadReferrer(), this.loadBought()])
    const { merchantType, defSelectServicesCode } = this.params
    await this.loadPackages(packages => presetTicks(packages, defSelectServicesCode), merchantType)
    this.loadFee()
  }

  buy = (): void => {
    if (!ticked(this.state.services).length) toast('请选择要购买的增值服务')
    else if (!this.state.isAgreed) toast(agreementNotice(this.agreements, '购买'))
    else this.pay()
  }

  protected override onPaid(message: string) {
    toast(message)
    // The user's record and the live screens read the bought services again on this event.
    emit('pastDuePay')
    this.screen.exitView()
  }
}
