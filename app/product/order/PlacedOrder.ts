import { hasMoved } from '../../order/commands/orderCommands'
import { orderApi } from '../../order/services/orderApi'

/** The unpaid order that a page has made. The same request pays it again; for another choice it makes room. */
export class PlacedOrder {
  code: string | null = null
  private request = ''

  /** `onMoved` hears that the order was paid or cancelled elsewhere. */
  constructor(private onMoved: (code: string) => void) {}

  stands(request: string): boolean {
    return this.code !== null && this.request === request
  }

  keep(code: string, request: string): void {
    this.code = code
    this.request = request
  }

  /** Gives back the stock, coupons and balance that the order holds. False when it has moved. */
  release = async (): Promise<boolean> => {
    const { code } = this
    if (!code) return true
    this.code = null
    const isGone = hasMoved(await orderApi.customer_order_cancel(code))
    if (isGone) this.onMoved(code)
    return !isGone
  }
}
