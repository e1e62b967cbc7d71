import { AccessibilityInfo } from 'react-native'
import type { Answer } from '../../core/call'
import { LONG, toast } from '../../core/toast'
import type { PayOrderType, PaySubmitResult } from '../../core/types/payment'
import { askForPayOrder, type PayOrderName } from './payOrderState'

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
  /** Says itself that it has failed, in its own words. Until then the pay order only tells whether it is paid. */
  tellsFailure?: boolean
  /** Waits for the pay order even where `needPay` says that no outside step is needed. */
  endsByOrder?: boolean
  /** The user pays later, by bank transfer: what has succeeded is only the order. */
  isPaidLater?: boolean
  /** Never rejects. `isCurrent` turns false when the payment has ended meanwhile. */
  launch: (order: PaySubmitResult, isCurrent: () => boolean) => Promise<Outcome>
}

/** What a payment needs from the screen on which it runs. */
export interface PayHost {
  isOnTop: () => boolean
  setStatus: (status: 'loading' | 'content') => void
  onAccepted: () => void
  /** The channel is about to start: from now on the order may be paid, whatever this client hears of it. */
  onSent: (order: PaySubmitResult) => Promise<void>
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

/**
 * One payment from its submission to its end, which it reports once. After `stop` it reports nothing, unless it is
 * resumed.
 */
export class PayAttempt {
  private order: PaySubmitResult | null = null
  isOver = false
  /** True until the channel covers the screen. A further tap on the pay button is then ignored. */
  isStarting = true
  /** Unset while the channel runs. */
  private outcome?: Outcome
  private watching?: ReturnType<typeof setInterval>
  private waiting?: ReturnType<typeof setTimeout>
  /** The screen shows as loading only until the pay order has answered once. */
  private wantsAnswer = false

  constructor(
    private channel: Channel,
    private host: PayHost,
    private acceptsTest = false,
    /** Fen. */
    readonly amount = 0,
  ) {}

  /** The pay order, while nobody knows how it has ended. */
  get openOrder(): PayOrderName | null {
    return this.order
  }

  /** A submission of null has been given up. */
  async run(submission: Promise<Submitted | null>): Promise<void> {
    this.host.setStatus('loading')
    const answer = await submission
    if (this.isOver) return
    if (!answer) {
      this.stop()
      return this.host.setStatus('content')
    }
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
    this.outcome = 'paid'
    this.watch()
    this.waitFor('paid')
  }

  private async pay(answer: Submitted, order: PaySubmitResult) {
    if (!order.needPay && !this.channel.endsByOrder) {
      // The next screen shows it, but a screen reader need not begin there.
      if (!this.channel.isPaidLater) AccessibilityInfo.announceForAccessibility('支付成功')
      return this.end(answer)
    }
    this.order = order
    await this.host.onSent(order)
    if (this.isOver) return
    if (this.channel.watchedAtOnce) this.watch()
    const outcome = await this.channel.launch(order, () => !this.isOver)
    this.isStarting = false
    if (this.isOver || outcome === 'nothing') return
    this.outcome = outcome
    const hasFailed = typeof outcome === 'object'
    if (hasFailed && !this.channel.watchedAtOnce) return this.end(outcome)
    // A pay app may say that somebody has left who has paid. The platform knows better.
    if (hasFailed) await this.ask()
    if (this.isOver) return
    this.watch()
    this.waitFor(outcome === 'paid' ? 'paid' : 'closed')
  }

  watch(): void {
    if (this.isOver) return
    clearInterval(this.watching)
    this.watching = setInterval(() => this.host.isOnTop() && this.ask(), INTERVAL)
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

  private async ask() {
    if (!this.order) return
    const { orderType } = this.order
    const { state, answer } = await askForPayOrder(this.order)
    if (this.isOver || state === 'lost') return
    if (state !== 'missing') this.host.onWatched()
    if (state === 'paid') return this.tellPaid(answer, orderType)
    const { outcome } = this
    const hasFailed = state === 'failed' && Boolean(outcome || !this.channel.tellsFailure)
    if (hasFailed) this.order = null
    if (typeof outcome === 'object') this.end(outcome)
    else if (hasFailed) this.end({ ...answer, success: false })
    else if (state === 'open' && this.wantsAnswer) {
      this.wantsAnswer = false
      clearTimeout(this.waiting)
      this.host.setStatus('content')
    }
  }

  /** Reports once that the order is paid, also after the channel has said otherwise. */
  tellPaid(answer: Answer<unknown>, orderType: PayOrderType): void {
    if (!this.order) return
    this.order = null
    toast('支付成功')
    this.end(answer, orderType)
  }

  private end(answer: Answer<unknown>, orderType?: PayOrderType) {
    this.stop()
    if (answer.success) this.host.onPaid(answer, orderType)
    else {
      toast(answer.message, LONG)
      this.host.onFailed(answer)
    }
    this.host.setStatus('content')
  }
}
