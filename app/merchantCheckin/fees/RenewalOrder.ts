import type { Screen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import { agreementNotice, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { FeeOrder } from './FeeOrder'
import { type CouponParams, couponPackages } from './feeRules'

/** A further period for the enterprise's present type. */
export class RenewalOrder extends FeeOrder {
  readonly kind = 'renew'

  constructor(screen: Screen, params: CouponParams) {
    super(screen, { ticketCode: params.ticketCode ?? '', services: couponPackages(params) })
  }

  override start = async (): Promise<void> => {
    await Promise.all([this.loadPackages(packages => packages), this.loadReferrer(), this.loadBought()])
    this.loadFee()
  }

  submit = async (): Promise<void> => {
    if (await this.stopsAtOpenOrder()) return
    if (this.state.services.length && !this.state.isAgreed)
      return toast(agreementNotice([TOOLKIT_AGREEMENT], '续费'))
    if (this.payableFee()) this.payAfterContract('确定并续费')
  }
}
