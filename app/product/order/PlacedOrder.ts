import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import { hasMoved } from '../../order/commands/orderCommands'
import { orderApi } from '../../order/services/orderApi'
import type { NewOrderParams } from '../orderParams'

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

  /** Sees to it that the order of this request stands. `onRefused` hears that what the page knows is out of date. */
  async place(
    params: NewOrderParams,
    send: (params: NewOrderParams) => Promise<Answer<string>>,
    onRefused: () => void,
  ): Promise<boolean> {
    const request = JSON.stringify(params)
    if (this.stands(request)) return true
    if (!(await this.release())) return false
    const { success, resultCode, message, data } = await send(params)
    if (success) {
      this.keep(data, request)
      emit('merchantTaskNew')
    } else {
      toast(message)
      // Without an answer the order may stand and hold its coupons: only the same request finds it again.
      if (!resultCode.startsWith('http.')) onRefused()
    }
    return success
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
