import { isLost } from '../../core/answer'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { hasMoved } from '../../order/commands/orderCommands'
import { memberOrderApi } from '../../order/services/memberOrderApi'
import { orderApi } from '../../order/services/orderApi'
import type { NewOrderParams } from '../orderParams'

/** Told to whoever leaves a checkout: the order holds its goods and coupons, and he might place it a second time. */
export const KEPT_UNPAID = '如未完成支付，订单已保留在“待支付”'

/** An order can be cancelled although the answer to that was lost. */
const isCancelled = async (code: string): Promise<boolean> => {
  const { success, data } = await memberOrderApi.getUserOrderDetail({ orderCodes: code })
  return success && (data as BatchOrder | null)?.status === orderStatus.cancelled
}

/**
 * The unpaid order that a page has made. The same request pays it again; for another choice it makes room.
 */
export class PlacedOrder {
  code: string | null = null
  private request = ''
  private releasing: Promise<boolean> | null = null

  /** `onMoved` is called when the order was paid or cancelled elsewhere. */
  constructor(private onMoved: (code: string) => void) {}

  stands(request: string): boolean {
    return this.code !== null && this.request === request
  }

  keep(code: string, request: string): void {
    this.code = code
    this.request = request
  }

  /**
   * Creates the order of this request, unless it already exists. `onRefused` is called when the platform
   * refuses it because the page shows old data.
   */
  async place(
    params: NewOrderParams,
    send: (params: NewOrderParams) => Promise<Answer<string>>,
    onRefused: () => void,
  ): Promise<boolean> {
    const request = JSON.stringify(params)
    await this.releasing
    if (this.stands(request)) return true
    if (!(await this.release())) return false
    const answer = await send(params)
    const { success, message, data } = answer
    if (success) {
      this.keep(data, request)
      emit('merchantTaskNew')
    } else {
      toast(message)
      // Without an answer the order may exist and hold its coupons. Only the same request finds it again.
      if (!isLost(answer)) onRefused()
    }
    return success
  }

  /**
   * Cancels the order, which gives back its stock, coupons and balance. Answers false if it still exists, or
   * was paid or cancelled elsewhere.
   */
  release = (): Promise<boolean> => {
    this.releasing ??= this.cancel().finally(() => {
      this.releasing = null
    })
    return this.releasing
  }

  private async cancel(): Promise<boolean> {
    const { code } = this
    if (!code) return true
    const answer = await orderApi.customer_order_cancel(code)
    const isGone = answer.success || (hasMoved(answer) && (await isCancelled(code)))
    if (isGone || hasMoved(answer)) this.code = null
    else toast(answer.message)
    if (!isGone && hasMoved(answer)) this.onMoved(code)
    return isGone
  }
}
