import type { Answer } from '../../core/call'
import { payOrders } from '../../core/payOrders'
import { toast } from '../../core/toast'
import type { PayOrderType, PaySubmitResult } from '../../core/types/payment'

/**
 * How a pay channel has ended: it reported a payment, it closed without a report, or it did not start. A failed
 * answer ends the payment.
 */
export type Outcome = 'paid' | 'closed' | 'nothing' | Answer<never>

/** A way to pay outside of the client, such as WeChat or a bank. */
export interface Channel {
  /** Runs as soon as the platform has taken the payment, before anything else. */
  onAccepted?: () => void
  /** Polls the pay order from the start, without waiting for the channel's report. */
  watchedAtOnce?: boolean
  /** Waits for the pay order even where `needPay` says that no outside step is needed. */
  endsByOrder?: boolean
  /** Never rejects. `isCurrent` turns false when the payment has ended meanwhile. */
  launch: (order: PaySubmitResult, isCurrent: () => boolean) => Promise<Outcome>
}

/** What a payment needs from the screen on which it runs. */
export interface PayHost {
  isOnTop: () => boolean
  setStatus: (status: 'loading' | 'content') => void
  onAccepted: () => void
  /** A poll of the pay order has been answered. */
  onWatched: () => void
  onPaid: (answer: Answer<unknown>, orderType?: PayOrderType) => void
  onFailed: (answer: Answer<unknown>) => void
}

type Submitted = Answer<PaySubmitResult | null>

/** Milliseconds between two polls of the pay order. */
const INTERVAL = 300
/** Milliseconds that a channel takes to cover the screen. */
const OPENING = 1000
/** Milliseconds for which the screen shows as loading after a channel has reported success. */
const PATIENCE = 30_000
const TEST_PAYMENT = 'cart.submitCartsPay_test.success'

/** The calls that ask for a pay order. */
const queries = {
  pay_package: payOrders.biz_user_pay_package_info,
  user_settlement: payOrders.biz_user_settlement_info,
}

/** The status of a pay order that is paid, and of one that has failed. */
const states: Record<PayOrderType, { paid: number; failed: number }> = {
  pay_package: { paid: 2, failed: 3 },
  user_settlement: { paid: 4, failed: 5 },
}

/** One payment from its submission to its end, which it reports once. After `stop` it reports nothing. */
export class PayAttempt {
  private order: PaySubmitResult | null = null
  private isOver = false
  /** True until the channel covers the screen. A further tap on the pay button is then ignored. */
  isStarting = true
  private watching?: ReturnType<typeof setInterval>
  private waiting?: ReturnType<typeof setTimeout>
  /** The screen shows as loading only until the pay order has answered once. */
  private wantsAnswer = false

  constructor(
    private channel: Channel,
    private host: PayHost,
    private acceptsTest = false,
  ) {}

  async run(submission: Promise<Submitted>): Promise<void> {
    this.host.setStatus('loading')
    const answer = await submission
    if (this.isOver) return
    if (!answer.success) return this.end(answer)
    this.channel.onAccepted?.()
    this.host.setStatus('content')
    this.host.onAccepted()
    setTimeout(() => {
      this.isStarting = false
    }, OPENING)
    if (answer.data) return this.pay(answer, answer.data)
    if (this.acceptsTest && answer.resultCode === TEST_PAYMENT) this.end(answer, 'user_settlement')
  }

  stop(): void {
    this.isOver = true
    this.isStarting = false
    clearInterval(this.watching)
    clearTimeout(this.waiting)
  }

  /** Polls a stopped payment again, because its money turned out to be on the way. */
  resume(): void {
    if (!this.order) return
    this.isOver = false
    this.watch()
    this.waitFor('paid')
  }

  private async pay(answer: Submitted, order: PaySubmitResult) {
    if (!order.needPay && !this.channel.endsByOrder) return this.end(answer)
    this.order = order
    if (this.channel.watchedAtOnce) this.watch()
    const outcome = await this.channel.launch(order, () => !this.isOver)
    this.isStarting = false
    if (this.isOver || outcome === 'nothing') return
    if (typeof outcome === 'object') {
      // A pay app may say that somebody has left who has paid. The platform knows better.
      if (this.channel.watchedAtOnce) await this.ask()
      return this.isOver ? undefined : this.end(outcome)
    }
    this.watch()
    this.waitFor(outcome)
  }

  private watch() {
    clearInterval(this.watching)
    this.watching = setInterval(this.ask, INTERVAL)
  }

  /** Shows the screen as loading, so that nobody pays again before the platform knows of the money. */
  private waitFor(outcome: 'paid' | 'closed') {
    this.host.setStatus('loading')
    this.wantsAnswer = outcome === 'closed'
    clearTimeout(this.waiting)
    this.waiting = setTimeout(() => {
      this.host.setStatus('content')
      toast('支付结果确认中，请稍后查看')
    }, PATIENCE)
  }

  private ask = async () => {
    const { orderNo, orderType } = this.order!
    if (!this.host.isOnTop()) return
    // The platform may name a type of pay order that has no call here. Such an order cannot be polled.
    const answer = await queries[orderType]?.(orderNo)
    if (!answer?.success || !answer.data || this.isOver) return
    const { paid, failed } = states[orderType]
    this.host.onWatched()
    if (answer.data.status === paid) {
      toast('支付成功')
      this.end(answer, orderType)
    } else if (answer.data.status === failed) {
      this.end({ ...answer, success: false })
    } else if (this.wantsAnswer) {
      this.wantsAnswer = false
      clearTimeout(this.waiting)
      this.host.setStatus('content')
    }
  }

  private end(answer: Answer<unknown>, orderType?: PayOrderType) {
    this.stop()
    this.order = null
    if (answer.success) this.host.onPaid(answer, orderType)
    else {
      toast(answer.message)
      this.host.onFailed(answer)
    }
    this.host.setStatus('content')
  }
}
