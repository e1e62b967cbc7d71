import { isLost } from '../../core/answer'
import { Model } from '../../core/hooks/Model'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import type { GoodsCoupon, MemberSaving } from '../../core/types/coupon'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { vipApi } from '../../member/vipApi'
import { PRICE_FAILED } from '../cart/checkoutTotal'
import { freightTo } from '../freightTo'
import { productDetailActions as actions } from '../productDetailActions'
import { productDetailApi } from '../productDetailApi'
import { present, selectionIn } from '../productState'
import { isMemberOffer, memberKey } from './figures'
import { skuChoice } from './skuChoice'

const { dispatch } = configureStore()

let opened = 0

interface State {
  isWaiting: boolean
  /** Why the price is not known; "" when it is, or is being loaded. */
  refusal: string
}

/**
 * Asks the platform for what an order's price depends on, and keeps the answers in the store. An answer
 * counts only while nothing newer was asked.
 */
export class OrderQuotes extends Model<State> {
  /** The store holds province and freight under it: two open checkouts may have different addresses. */
  readonly key = `checkout ${++opened}`
  /** The member coupons that the buyer has chosen; null leaves that to the platform. */
  codes: string[] | null = null
  private open = new Set<Promise<void>>()
  private latestChoice = 0
  private latestPlace = 0
  private lacksFreight = false

  constructor(
    private eventNow: () => GoodsEvent,
    /** User code of whoever the order credits. */
    private inviteCode: () => string | undefined = () => undefined,
  ) {
    super({ isWaiting: false, refusal: '' })
  }

  private get event(): GoodsEvent {
    return this.eventNow()
  }

  private get provinceCode(): string {
    return present().LogisticsReducer[this.key]?.provinceCode ?? ''
  }

  /** Resolves when the store holds all answers. */
  async settled(): Promise<void> {
    while (this.open.size) await Promise.all(this.open)
  }

  /** Loads again what has failed. */
  retry(): void {
    if (this.lacksFreight) this.loadFreight(this.provinceCode)
    if (this.state.refusal) this.loadCoupons()
  }

  private track(work: Promise<void>): Promise<void> {
    const tracked = work.finally(() => {
      this.open.delete(tracked)
      if (!this.open.size) this.set({ isWaiting: false })
    })
    this.open.add(tracked)
    if (!this.state.isWaiting) this.set({ isWaiting: true })
    return tracked
  }

  /** Loads share discounts and member coupons for the present choice, after `before` has resolved. */
  loadCoupons = (before?: () => Promise<unknown>): Promise<void> => this.track(this.askCoupons(before))

  /** Loads the freight to a province, and then the balance that may pay, which depends on it. */
  loadFreight = (provinceCode: string, before?: () => Promise<unknown>): Promise<void> =>
    this.track(this.askFreight(provinceCode, before))

  private async askCoupons(before?: () => Promise<unknown>) {
    await before?.()
    const { event } = this
    const selection = selectionIn(present(), event)
    if (!d.user || !event.onshelfCode || !selection) return
    const mine = ++this.latestChoice
    const session = sessionNumber()
    const isNewest = () => mine === this.latestChoice && isCurrent(session)
    const { onshelfCode } = event
    const skuProperties = selection.selectPropertiesStr
    // Member coupons work on what the share discounts leave of the price.
    const ask = async () => {
      const shares = await productDetailApi.couPonListAsync({ onshelfCode, skuProperties })
      const member = isMemberOffer(event) ? await this.memberSaving(selection, shares.data ?? []) : null
      return [shares, member] as const
    }
    type Answers = Awaited<ReturnType<typeof ask>>
    const isUnknown = ([shares, member]: Answers) => isLost(shares) || member === undefined
    let answers = await ask()
    if (isUnknown(answers) && isNewest()) answers = await ask()
    if (!isNewest()) return
    this.set({ refusal: isUnknown(answers) ? PRICE_FAILED : '' })
    const [shares, member = null] = answers
    if (shares.success) dispatch(actions.couponListSuccess({ data: shares.data, code: onshelfCode }))
    dispatch(actions.couponCount({ data: member, code: memberKey(event, selection) }))
  }

  /**
   * Asks what member coupons save: the buyer's own choice as long as it is valid, else the best coupon. Undefined when
   * an answer was lost.
   */
  private async memberSaving(
    selection: SkuSelection,
    shares: GoodsCoupon[],
  ): Promise<MemberSaving | null | undefined> {
    const choice = {
      ...skuChoice(this.event, selection, this.provinceCode, this.inviteCode()),
      userCode: d.user?.code,
      couponIds: shares.length ? JSON.stringify(shares.map(({ id }) => id)) : undefined,
    }
    const { codes: chosen } = this
    if (chosen) {
      const couponCodes = JSON.stringify(chosen)
      const own = await vipApi.checkSkuReturnCouponPrice({ ...choice, couponCodes })
      if (own.success) return { ...own.data, codes: chosen }
      // Only a refusal says that a coupon is not valid any more, and whoever uses none has none that could expire.
      if (isLost(own)) return undefined
      if (!chosen.length) return null
      if (this.codes === chosen) this.codes = null
    }
    const list = await vipApi.checkSkuReturnCouponList(choice)
    if (isLost(list)) return undefined
    const codes = (list.success ? list.data : []).filter(one => one.recommendUse === 1).map(one => one.code)
    const best = await vipApi.checkSkuReturnCouponPrice({ ...choice, couponCodes: JSON.stringify(codes) })
    if (best.success) return { ...best.data, codes }
    return isLost(best) ? undefined : null
  }

  private async askFreight(provinceCode: string, before?: () => Promise<unknown>) {
    const { logistictempCode } = this.event.product
    const { key: code } = this
    const mine = ++this.latestPlace
    dispatch(actions.logisticsChange({ provinceCode, code }))
    dispatch(actions.logisticsTemple({ data: null, code }))
    if (!provinceCode) return
    const coupons = isMemberOffer(this.event) && this.askCoupons(before)
    const data = await freightTo(this.event, provinceCode)
    if (mine === this.latestPlace) {
      this.lacksFreight = Boolean(logistictempCode && !data)
      dispatch(actions.logisticsTemple({ data, code }))
    }
    await coupons
  }
}
