import { useLayoutEffect, useState } from 'react'
import type { Answer, Failure, Success } from '../../core/call'
import { type PayKind, type PayParams, payCalls } from '../../core/calls/payCalls'
import { ARRIVING } from '../../core/calls/payOrders'
import { PAY_OFF } from '../../core/config'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import { memberBalanceRecharge } from '../../core/memberRecharge'
import { networkBack } from '../../core/native/network'
import { payOrders } from '../../core/payOrders'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type {
  BankCardRecord,
  BankQuickPayParams,
  PayChannels,
  PaySubmitResult,
} from '../../core/types/payment'
import { AlertDialog } from '../../core/utils/alerts'
import { fen2yuan } from '../../core/utils/money'
import { writesAnswered } from '../../core/writes'
import { channelOf, choiceOf } from './channelOf'
import { PayAttempt, type PayHost } from './PayAttempt'
import { askForPayOrder } from './payOrderState'
import { defaultChannel, type PaySelection } from './selection'
import { canBePaidTwice, keepSent, sentPayment } from './sentPayments'

export interface CashierOptions {
  /** Route of the paying screen: a pay order is asked for only while that screen is on top. */
  routeName: string
  /**
   * `order` is what was paid, as `paySubmit` got it. The form may hold something else by then: the money of a payment
   * that seemed to have failed can arrive late.
   */
  successCallback?: (...args: [...Parameters<Success<any>>, order: any]) => void
  /** Called after the cashier has shown the message as a toast. For a cart it is also called once the buyer has left. */
  errorCallback?: Failure
  /** The payment was taken; the channel has not started yet. For a cart it is also called once the buyer has left. */
  submitCallback?: (order: any) => void
  setLoadStatus?: (status: 'loading' | 'content') => void
  redEnvelopeload?: (status: 'content') => void
  bankCardCallback?: () => void
  selectTypeFunc?: () => void
  /**
   * Chooses among the enabled channels when they have loaded, where the screen does not offer all of them.
   * `former` is the choice until then.
   */
  chooseChannel?: (enabled: PayChannels, former: PaySelection | null) => PaySelection | null
  /** The goods whose name heads Alipay's page. */
  data?: { product?: { name?: string } | null } | null
}

interface State {
  /** The pay channels that are enabled. */
  thirdPay: PayChannels
  cardPay: BankCardRecord[]
  selection: PaySelection | null
  isSheetOpen: boolean
  /** Fen. */
  totalPrice: number | null
  /** The parameters that confirm a payment by bank card, without the code. Null unless the bank waits for that code. */
  confirmation: BankQuickPayParams | null
}

type Submit = (params: any) => Promise<Answer<PaySubmitResult | null>>

/** How often the platform is asked, once a second, for the payment of somebody who has left. */
const LATE_POLLS = 30

/** What the buyer finds among his orders. */
const ORDERS: PayKind[] = ['product', 'shopping', 'batchProduct']

const submits = { ...service(payCalls), memberRecharge: memberBalanceRecharge }

/** Asks whoever may have paid already whether he wants to pay all the same. */
const wantsToPay = (text: string, sureText: string) =>
  new Promise<boolean>(answer => {
    AlertDialog(
      '提示',
      text,
      () => answer(true),
      () => answer(false),
      sureText,
    )
  })

/**
 * Carries out the payments of a screen: `setPrice`, then `paySubmit`. The screen draws it with `PayTypeCashier`,
 * or with `CashierSheets` where the user chooses the channel elsewhere.
 */
export class Cashier extends Model<State> {
  private attempt: PayAttempt | null = null
  private bankAccepted?: () => void
  /** The user's cards could not be loaded. They are asked for again when he opens the choice. */
  private lacksCards = false
  /** How often `stop` was called: whoever has left while the channels load pays nothing. */
  private stops = 0
  /** Orders may have been paid, and this client has not heard of it. */
  private mayHavePaid = false

  constructor(public options: CashierOptions) {
    super({
      thirdPay: {},
      cardPay: [],
      selection: null,
      isSheetOpen: false,
      totalPrice: null,
      confirmation: null,
    })
  }

  loadChannels = async (): Promise<void> => {
    const { selection } = this.state
    const channels = await payOrders.settlement_pre_codes()
    this.lacksCards = !channels.success
    if (!channels.success) return
    const thirdPay = channels.data
    this.set({ thirdPay })
    // What the user has chosen meanwhile stays: he may have opened the choice while the channels loaded.
    if (this.state.selection === selection) this.chooseDefault('third', thirdPay)
    await this.loadCards()
  }

  private loadCards = async () => {
    if (!('BANK' in this.state.thirdPay && d.user)) return this.set({ cardPay: [] })
    const cards = await payOrders.bankerCard_list()
    this.lacksCards = !cards.success
    if (!cards.success) return
    this.set({ cardPay: cards.data })
    this.chooseDefault('card', cards.data)
  }

  /**
   * Asks for the channels again while none is chosen. When there is still none, it says so and answers false. It also
   * answers false to whoever has left meanwhile.
   */
  ensureChannel = async (): Promise<boolean> => {
    const { stops } = this
    if (!this.state.selection) await this.loadChannels()
    if (stops !== this.stops) return false
    if (!this.state.selection) toast('支付通道暂不能使用！')
    return Boolean(this.state.selection)
  }

  /** Chooses among the enabled channels anew; a card only while nothing is chosen. */
  chooseDefault = (...[type, value]: ['third', PayChannels] | ['card', BankCardRecord[]]): void => {
    const { chooseChannel = defaultChannel } = this.options
    if (type === 'third') this.choose(chooseChannel(value, this.state.selection))
    else if (value.length && !this.state.selection) this.choose({ selectType: 'card', selectPay: value[0] })
  }

  selectPay = (selectType: PaySelection['selectType'], selectPay?: PaySelection['selectPay']): void =>
    this.choose({ selectType, selectPay } as PaySelection)

  private choose(selection: PaySelection | null) {
    this.set({ selection })
    this.options.selectTypeFunc?.()
  }

  /** Sets the amount to pay, in fen. The platform refuses the payment if its own amount differs. */
  setPrice = (totalPrice: number): void => this.set({ totalPrice })

  /** Starts a payment; one that still runs is given up. */
  paySubmit = async <Kind extends PayKind>(kind: Kind, params: PayParams<Kind>): Promise<void> => {
    const isTransfer = 'stepType' in params && params.stepType === 'stepOfflineOnce'
    if (!isTransfer && !this.state.selection && !(await this.ensureChannel())) return
    const selection: PaySelection | null = isTransfer ? { selectType: 'offline' } : this.state.selection
    if (!selection || this.attempt?.isStarting) return
    const { attempt: former, stops } = this
    const channel = channelOf(selection, this.confirmCard, this.options.data?.product?.name)
    const acceptsTest = PAY_OFF === 'test' && selection.selectPay === 'WEIXIN_APP3'
    const amount = this.state.totalPrice ?? undefined
    const attempt = new PayAttempt(channel, this.hostOf(kind, params, amount), acceptsTest, amount)
    this.attempt = attempt
    if (ORDERS.includes(kind)) this.mayHavePaid = true
    const submit: Submit = submits[kind]
    const submission = this.mayCharge(kind, attempt, former).then(mayCharge => {
      if (mayCharge || attempt.isOver) former?.stop()
      return mayCharge && !attempt.isOver ? submit({ ...choiceOf(selection), amount, ...params }) : null
    })
    attempt.run(submission)
    const answer = await submission
    // The user has left meanwhile, and his cart still shows what he has ordered.
    if (answer && stops !== this.stops && kind === 'shopping') {
      const { success, status, resultCode, message, data } = answer
      if (success) this.options.submitCallback?.(params)
      else this.options.errorCallback?.(status, resultCode, message, data)
      emit('shoppingCartSubmit')
    }
    if (!former || this.attempt !== attempt) return
    if (answer && answer.resultCode !== ARRIVING) return
    this.attempt = former
    if (answer) former.resume()
  }

  /**
   * Whether to charge the user now. The payment before may have been made although its pay app has not said so; he
   * then hears of it instead, or is asked whether he wants another one.
   */
  private async mayCharge(kind: PayKind, attempt: PayAttempt, former: PayAttempt | null): Promise<boolean> {
    const own = former?.openOrder
    const sent = own ? null : await sentPayment(kind)
    const order = own ?? sent
    if (!order) return true
    let { state, answer } = await askForPayOrder(order)
    if (state === 'lost') ({ state, answer } = await askForPayOrder(order))
    // The user has left the screen.
    if (attempt.isOver) return false
    if (state === 'lost' && canBePaidTwice(kind)) {
      const text = '暂时无法确认您上一笔支付的结果。如果您已经付款，请稍后再试。'
      return wantsToPay(text, '继续支付')
    }
    if (state !== 'paid') return true
    const paid = `您上一笔 ¥${fen2yuan(own ? former?.amount : sent?.amount)} 的支付已成功`
    if (own) {
      former?.tellPaid(answer, own.orderType)
      // Last, so that nobody takes it for the success of what he pays now.
      toast(paid)
      return false
    }
    await keepSent(kind, null)
    return wantsToPay(`${paid}，是否再支付一笔？`, '再支付一笔')
  }

  /** Watches the running payment, which may be paid although its channel has not said so. */
  watch = (): void => this.attempt?.watch()

  /** Stops watching the running payment. */
  stop = (): void => {
    this.stops++
    this.attempt?.stop()
    this.set({ confirmation: null })
  }

  /** Ends with the screen. Whoever leaves before the answer may have paid: the screens with his orders load again. */
  leave = async (): Promise<void> => {
    this.stop()
    if (!this.mayHavePaid) return
    const session = sessionNumber()
    await writesAnswered()
    await this.waitForEnd()
    // Without a network those screens would lose the orders that they show.
    await networkBack()
    if (isCurrent(session)) emit('taskMerchantManage')
  }

  /** Ends when the platform knows how the last payment has ended, and also when that takes too long. */
  private async waitForEnd(): Promise<void> {
    const order = d.user && this.attempt?.openOrder
    const session = sessionNumber()
    for (let polls = 0; order && polls < LATE_POLLS && isCurrent(session); polls++) {
      const { state } = await askForPayOrder(order)
      if (state !== 'open' && state !== 'lost') return
      await new Promise(done => setTimeout(done, 1000))
    }
  }

  private hostOf(kind: PayKind, order: unknown, amount: number | null = null): PayHost {
    const tellCart = () => {
      if (kind === 'shopping') emit('shoppingCartSubmit')
    }
    const key = d.scenes.findLast(({ routeName }) => routeName === this.options.routeName)?.key
    return {
      isOnTop: () => d.scenes.at(-1)?.key === key,
      setStatus: status => this.options.setLoadStatus?.(status),
      onAccepted: () => {
        this.options.submitCallback?.(order)
        tellCart()
      },
      onSent: ({ orderNo, orderType }) => keepSent(kind, { orderNo, orderType, time: Date.now(), amount }),
      onWatched: tellCart,
      onPaid: ({ status, resultCode, message, data }, orderType) => {
        this.mayHavePaid = false
        keepSent(kind, null)
        this.set({ confirmation: null })
        this.options.successCallback?.(status, resultCode, message, data, order)
        if (orderType === 'user_settlement') this.options.redEnvelopeload?.('content')
      },
      onFailed: ({ status, resultCode, message, data }) => {
        this.set({ confirmation: null })
        this.options.errorCallback?.(status, resultCode, message, data)
      },
    }
  }

  /** Asks for the bank's code; ends when the bank has accepted it. */
  private confirmCard = (confirmation: BankQuickPayParams) =>
    new Promise<void>(accepted => {
      this.bankAccepted = accepted
      this.set({ confirmation })
    })

  acceptCard = (): void => this.bankAccepted?.()

  openSheet = (): void => {
    this.options.bankCardCallback?.()
    if (!this.state.selection) this.loadChannels()
    else if (this.lacksCards) this.loadCards()
    this.set({ isSheetOpen: true })
  }

  closeSheet = (): void => this.set({ isSheetOpen: false })
}

/** The cashier of a screen. Its callbacks see the present state. */
export function useCashier(options: CashierOptions): Cashier {
  const [cashier] = useState(() => new Cashier(options))
  useLayoutEffect(() => {
    cashier.options = options
  })
  return cashier
}
