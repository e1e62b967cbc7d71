import { isLost } from '../../core/answer'
import { cartCalls } from '../../core/calls/cart'
import { Model } from '../../core/hooks/Model'
import { inPortions } from '../../core/portions'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import type { Calculations } from '../../core/types/coupon'
import { calculationParam } from '../../member/calculationParam'
import { vipApi } from '../../member/vipApi'
import type { CartStoreOrder } from './checkout'
import { undeliveredLines, withFreight } from './checkoutFreight'
import { couponCarts } from './checkoutTotal'

const { logisics_temple_infos } = service(cartCalls)

/** HTTP's refusals of an address that is too long. The coupons of a store can only be asked for with all its lines. */
const TOO_LONG = [414, 431]
const TOO_MANY = '同一商家勾选的商品过多，请减少后分次结算'

type CouponCodes = Record<string, string[] | undefined>

interface State {
  status: 'loading' | 'ready' | 'failed'
  /** The stores of the checkout, with their freight once it is known. */
  stores: CartStoreOrder[]
  calculations: Calculations
  address: ShippingAddressRecord | null
}

/**
 * Asks the platform what the price of a checkout depends on: freight first, then coupons and balance.
 * Whatever changes starts it anew, and only the answers to the latest question count.
 */
export class CheckoutQuotes extends Model<State> {
  /** Whether the freight to the present address has loaded. */
  private knowsFreight = false
  /** The coupons with which the price is asked for. Without any the platform chooses them. */
  private codes?: CouponCodes
  private latest = 0

  constructor(private ordered: CartStoreOrder[]) {
    super({ status: 'loading', stores: ordered, calculations: {}, address: null })
  }

  /** Takes another address, or none: its freight is loaded, and the platform chooses the coupons again. */
  moveTo = (address: ShippingAddressRecord | null): void => {
    this.set({ address, ...(!address && { stores: this.ordered }) })
    this.knowsFreight = false
    this.codes = undefined
    this.load()
  }

  chooseCoupons = (codes: string[], storeCode: string): void => {
    // A choice whose price has not come yet counts more than the last answer.
    const asked = this.state.status === 'ready' ? null : this.codes
    this.codes = { ...this.codesInUse, ...asked, [storeCode]: codes }
    this.load()
  }

  /** Keeps the coupons in use, whoever has chosen them. Resolves when the price is known. */
  keepCoupons = (): Promise<void> => {
    if (this.state.status === 'ready') this.codes = this.codesInUse
    return this.load()
  }

  private get codesInUse(): CouponCodes {
    const stores = Object.entries(this.state.calculations)
    return Object.fromEntries(stores.map(([code, store]) => [code, store?.currentUseVipCouponCodes]))
  }

  /** Loads the price. What the buyer has chosen stays chosen until the address changes. */
  load = async (): Promise<void> => {
    const mine = ++this.latest
    const isNewest = () => mine === this.latest
    this.set({ status: 'loading' })
    const isFine = (await this.loadFreight(isNewest)) && (await this.loadCoupons(isNewest))
    if (isNewest()) this.set({ status: isFine ? 'ready' : 'failed' })
  }

  private async loadFreight(isNewest: () => boolean): Promise<boolean> {
    const { stores, address } = this.state
    const products = stores.flatMap(({ logistics }) => logistics.map(({ event }) => event.product.code))
    const { provinceCode } = address ?? {}
    if (this.knowsFreight || !provinceCode || !products.length) return true
    const { success, message, data } = await inPortions(products, codes =>
      logisics_temple_infos(codes, provinceCode),
    )
    if (!isNewest()) return false
    if (success) {
      this.set({ stores: withFreight(stores, data) })
      this.knowsFreight = true
    } else toast(message)
    return success
  }

  private async loadCoupons(isNewest: () => boolean): Promise<boolean> {
    const { stores, address } = this.state
    const { codes } = this
    const param = calculationParam(couponCarts(stores), undeliveredLines(stores), codes)
    const answer = await inPortions(param, json =>
      vipApi.shoppingCartCouponCalculation({
        userCode: d.user?.code,
        operate: codes ? 1 : 0,
        param: json,
        provinceCode: address?.provinceCode,
      }),
    )
    if (!isNewest()) return false
    const { success, status, message, data } = answer
    if (success) this.set({ calculations: Object.fromEntries(data.map(one => [one.storeCode, one])) })
    else toast(TOO_LONG.includes(status) ? TOO_MANY : message)
    const isRefused = !success && !isLost(answer) && Object.values(codes ?? {}).some(chosen => chosen?.length)
    if (!isRefused) return success
    // A coupon that the buyer has chosen is not valid any more, and the platform chooses again.
    this.codes = undefined
    return this.loadCoupons(isNewest)
  }
}
