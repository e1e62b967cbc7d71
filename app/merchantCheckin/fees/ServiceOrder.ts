import { emit } from '../../core/events'
import type { Screen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { FeeKind, MerchantServiceItem } from '../../core/types/fees'
import { agreementNotice, contractLinks, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { FeeOrder } from './FeeOrder'
import { presetTicks, ticked } from './feeRules'

export interface AddServicesParams {
  /** Whose fee is shown: `checkin`, `renew`, or else the packages' alone. */
  type?: string
  merchantType?: string
  defSelectServicesCode?: string[]
  /** With it the screen only chooses, and hands the ticked packages back. */
  addServiceListFunc?: (packages: MerchantServiceItem[]) => void
}

/** Value-added services: for another fee, or bought alone. */
export class ServiceOrder extends FeeOrder {
  readonly kind: FeeKind

  constructor(
    screen: Screen,
    private params: AddServicesParams,
  ) {
    super(screen, { merchantType: params.merchantType })
    this.kind = params.type === 'checkin' || params.type === 'renew' ? params.type : 'service'
  }

  get agreements() {
    return [TOOLKIT_AGREEMENT, ...contractLinks(this.state.fee)]
  }

  start = async (): Promise<void> => {
    if (this.kind !== 'checkin') await Promise.all([this.loadReferrer(), this.loadBought()])
    this.change({ services: presetTicks(await this.loadPackages(), this.params.defSelectServicesCode) })
  }

  handBack = (): void => {
    this.params.addServiceListFunc!(ticked(this.state.services))
    this.screen.exitView()
  }

  buy = (): void => {
    if (!ticked(this.state.services).length) toast('请选择要购买的增值服务')
    else if (!this.state.isAgreed) toast(agreementNotice(this.agreements, '购买'))
    else this.pay()
  }

  protected onPaid(message: string) {
    toast(message)
    // The user's record and the live screens read the bought services again on this event.
    emit('pastDuePay')
    this.screen.whenOnTop(this.screen.exitView)
  }
}
