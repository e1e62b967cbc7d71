import { isLost } from '../../core/answer'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CouponRecord } from '../../core/types/coupon'
import { yuan2fen } from '../../core/utils/money'
import { vipApi } from '../vipApi'
import { amountRefusal, OWN_AMOUNT, rechargePresets, typingRefusal } from './rechargeRules'

interface State {
  /** The index of a preset, or `OWN_AMOUNT`. */
  selected: number
  ownAmount: string
  coupon: CouponRecord | null
  /** The amount in fen for which the coupon was chosen. */
  couponAmount: number
}

/** The amount to charge, in fen. */
export const amountOf = ({ selected, ownAmount }: State): number =>
  rechargePresets[selected] ?? yuan2fen(ownAmount)

/** A coupon counts only for the amount for which it was chosen. */
export const couponOf = (state: State): CouponRecord | null =>
  amountOf(state) === state.couponAmount ? state.coupon : null

/** How much a member charges, and the coupon that adds to it. */
export class Recharge extends Model<State> {
  private asking: { amount: number; answer: Promise<void> } | null = null

  constructor(
    private screen: Screen,
    private storeCode?: string,
  ) {
    super({ selected: 0, ownAmount: '', coupon: null, couponAmount: 0 })
  }

  /** Whether the amount can be charged. If not, a toast says why. */
  checkAmount = (): boolean => {
    const { selected, ownAmount } = this.state
    if (selected !== OWN_AMOUNT) return true
    const refusal = amountRefusal(ownAmount)
    if (refusal) toast(refusal)
    return !refusal && amountOf(this.state) > 0
  }

  recommendCoupon = (): Promise<void> => {
    const amount = amountOf(this.state)
    // The keyboard may close, and ask too, while the charge already waits for the answer.
    if (this.asking?.amount !== amount) this.asking = { amount, answer: this.askForCoupon(amount) }
    const { asking } = this
    return asking.answer.finally(() => {
      if (this.asking === asking) this.asking = null
    })
  }

  private async askForCoupon(amount: number) {
    const { storeCode } = this
    if (!d.user || !storeCode || !this.checkAmount()) return
    const query = { index: 1, limit: 1, storeCode, price: amount / 100, userCode: d.user.code }
    const answer = await this.screen.latest(vipApi.checkPreChangeReturnCouponList(query))
    // Meanwhile the member may have changed the amount, or chosen a coupon himself.
    if (!answer || amount !== amountOf(this.state) || amount === this.state.couponAmount) return
    if (!answer.success) toast(answer.message)
    if (isLost(answer)) return
    const coupons = answer.success ? (answer.data ?? []) : []
    this.chooseCoupon(
      coupons.find(one => one.recommendUse === 1),
      amount,
    )
  }

  /** Whether it is known by now which coupon adds to the amount. */
  ensureCoupon = async (): Promise<boolean> => {
    const isKnown = () => !this.storeCode || amountOf(this.state) === this.state.couponAmount
    if (!isKnown()) await this.recommendCoupon()
    return isKnown()
  }

  chooseCoupon = (coupon: CouponRecord | undefined, couponAmount: number): void =>
    this.set({ coupon: coupon ?? null, couponAmount })

  /**
   * Recommends a coupon once the keyboard has closed. Not for the keyboard of another screen, nor for an
   * unchanged amount: that would replace the member's own choice.
   */
  finishTyping = (): void => {
    if (this.screen.isOnTop && amountOf(this.state) !== this.state.couponAmount) this.recommendCoupon()
  }

  select = (selected: number): void => {
    if (selected === this.state.selected) return
    this.set({ selected })
    if (selected !== OWN_AMOUNT) this.recommendCoupon()
  }

  type = (ownAmount: string): void => {
    toast(typingRefusal(ownAmount))
    this.set({ ownAmount })
  }
}
