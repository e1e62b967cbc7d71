import { cartCalls } from '../../core/calls/cart'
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

type CouponCodes = Record<string, string[] | undefined>

/**
 * Asks the platform what the price of a checkout depends on: freight first, then coupons and balance.
 * Whatever changes starts it anew, and only the answers to the latest question count.
 */
export class CheckoutQuotes {
  status: 'loading' | 'ready' | 'failed' = 'loading'
  calculations: Calculations = {}
  address: ShippingAddressRecord | null = null
  /** The freight of the present address is known. */
  private isSent = false
  private latest = 0

  constructor(
    public stores: CartStoreOrder[],
    private onChange: () => void,
  ) {}

  /** Another address has other freight, and the platform chooses the coupons afresh. */
  moveTo = (address: ShippingAddressRecord): void => {
    this.address = address
    this.isSent = false
    this.load()
  }

  chooseCoupons = (codes: string[], storeCode: string): void => {
    this.load({ ...this.codesInUse, [storeCode]: codes })
  }

  /** With the coupons as they are; answers when that is known. */
  reload = (): Promise<void> => this.load(this.codesInUse)

  private get codesInUse(): CouponCodes {
    const stores = Object.entries(this.calculations)
    return Object.fromEntries(stores.map(([code, store]) => [code, store?.currentUseVipCouponCodes]))
  }

  /** Without codes the platform chooses the coupons. */
  load = async (codes?: CouponCodes): Promise<void> => {
    const mine = ++this.latest
    const isNewest = () => mine === this.latest
    this.tell('loading')
    const isFine = (await this.loadFreight(isNewest)) && (await this.loadCoupons(isNewest, codes))
    if (isNewest()) this.tell(isFine ? 'ready' : 'failed')
  }

  private tell(status: CheckoutQuotes['status']) {
    this.status = status
    this.onChange()
  }

  private async loadFreight(isNewest: () => boolean): Promise<boolean> {
    const products = this.stores.flatMap(({ logistics }) => logistics.map(({ event }) => event.product.code))
    const { provinceCode } = this.address ?? {}
    if (this.isSent || !provinceCode || !products.length) return true
    const { success, message, data } = await logisics_temple_infos(JSON.stringify(products), provinceCode)
    if (!isNewest()) return false
    if (success) {
      this.stores = withFreight(this.stores, data)
      this.isSent = true
    } else toast(message)
    return success
  }

  private async loadCoupons(isNewest: () => boolean, codes?: CouponCodes): Promise<boolean> {
    const param = calculationParam(couponCarts(this.stores), undeliveredLines(this.stores), codes)
    const { success, message, data } = await vipApi.shoppingCartCouponCalculation({
      userCode: d.user?.code,
      operate: codes ? 1 : 0,
      param: JSON.stringify(param),
      provinceCode: this.address?.provinceCode,
    })
    if (!isNewest()) return false
    if (success) this.calculations = Object.fromEntries((data ?? []).map(one => [one.storeCode, one]))
    else toast(message)
    return success
  }
}
