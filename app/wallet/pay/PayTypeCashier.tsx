import { createRef } from 'react'
import { Overlay } from '../../component/dialogs/Overlay'
import type { Answer, Failure, Success } from '../../core/call'
import { type PayKind, type PayParams, payCalls } from '../../core/calls/payCalls'
import { ARRIVING } from '../../core/calls/payOrders'
import { PAY_OFF } from '../../core/config'
import { emit } from '../../core/events'
import { memberBalanceRecharge } from '../../core/memberRecharge'
import { payOrders } from '../../core/payOrders'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type {
  BankCardRecord,
  BankQuickPayParams,
  PayChannels,
  PaySubmitResult,
} from '../../core/types/payment'
import { BaseScreen } from '../../shell/BaseScreen'
import { ChannelRow, type ChannelRowLook } from './ChannelRow'
import { ChannelSheet } from './ChannelSheet'
import { channelOf, choiceOf } from './channelOf'
import { PayAttempt, type PayHost } from './PayAttempt'
import { PayPasswordPopup } from './PayPasswordPopup'
import { defaultChannel, type PaySelection } from './selection'

export interface PayTypeCashierProps extends ChannelRowLook {
  /** Route of the paying screen: a pay order is asked for only while that screen is on top. */
  routeName: string
  successCallback?: Success<any>
  /** The executor has shown the message already. */
  errorCallback?: Failure
  /** The payment was taken; the channel has not started yet. */
  submitCallback?: () => void
  setLoadStatus?: (status: 'loading' | 'content') => void
  redEnvelopeload?: (status: 'content') => void
  bankCardCallback?: () => void
  selectTypeFunc?: () => void
  /** Names what is bought on the pay page. */
  data?: { product?: { name?: string } | null } | null
}

interface State {
  thirdPay: PayChannels
  cardPay: BankCardRecord[]
  selection: PaySelection | null
  showPay: boolean
  /** Fen. */
  totalPrice: number | null
}

type Submit = (params: any) => Promise<Answer<PaySubmitResult | null>>

const submits = { ...service(payCalls), memberRecharge: memberBalanceRecharge }

/**
 * The payment executor. A paying screen places it, keeps a reference, and calls `setPrice` and `paySubmit`.
 * Its sheets appear above all screens, so it works also where the screen keeps it out of sight.
 */
export class PayTypeCashier extends BaseScreen<object, State, PayTypeCashierProps> {
  state: State = { thirdPay: {}, cardPay: [], selection: null, showPay: false, totalPrice: null }
  private popup = createRef<PayPasswordPopup>()
  private attempt: PayAttempt | null = null
  private bankAccepted?: () => void

  componentDidMount() {
    this.listen('rechargeReload', this.loadChannels)
    this.listen('onLoginSuccess', this.loadChannels)
    this.loadChannels()
  }

  componentWillUnmount() {
    this.attempt?.stop()
  }

  private loadChannels = async () => {
    const channels = await payOrders.settlement_pre_codes()
    if (!channels.success) return
    const thirdPay = channels.data
    this.setState({ thirdPay })
    this.getDefautType('third', thirdPay)
    if (!('BANK' in thirdPay && d.user)) return this.setState({ cardPay: [] })
    const cards = await payOrders.bankerCard_list()
    if (!cards.success) return
    this.setState({ cardPay: cards.data })
    this.getDefautType('card', cards.data)
  }

  /** Asks for the channels again while none is chosen. When there is still none, it says so and answers false. */
  ensureChannel = async (): Promise<boolean> => {
    if (this.state.selection) return true
    await this.loadChannels()
    await new Promise<void>(applied => this.setState(null, applied))
    if (!this.state.selection) toast('支付通道暂不能使用！')
    return Boolean(this.state.selection)
  }

  /** Chooses among the enabled channels anew; a card only while nothing is chosen. */
  getDefautType = (...[type, value]: ['third', PayChannels] | ['card', BankCardRecord[]]): void => {
    if (type === 'third') this.choose(defaultChannel(value))
    else if (value.length && !this.state.selection) this.choose({ selectType: 'card', selectPay: value[0] })
  }

  private choose(selection: PaySelection | null) {
    this.setState({ selection }, this.props.selectTypeFunc)
  }

  selectPay = (selectType: PaySelection['selectType'], selectPay?: PaySelection['selectPay']): void => {
    this.choose({ selectType, selectPay } as PaySelection)
  }

  /** Fen: what the channel is to ask. The platform refuses another amount than its own. */
  setPrice = (totalPrice: number): void => this.setState({ totalPrice })

  /** Starts a payment; one that still runs is given up. */
  paySubmit = <Kind extends PayKind>(kind: Kind, params: PayParams<Kind>): void => {
    // Price and choice may have been set just before.
    this.setState(null, () => this.start(kind, params))
  }

  private async start<Kind extends PayKind>(kind: Kind, params: PayParams<Kind>) {
    const isTransfer = 'stepType' in params && params.stepType === 'stepOfflineOnce'
    if (!isTransfer && !this.state.selection) await this.ensureChannel()
    const { totalPrice } = this.state
    const selection: PaySelection | null = isTransfer ? { selectType: 'offline' } : this.state.selection
    if (!selection || this.attempt?.isStarting) return
    const former = this.attempt
    former?.stop()
    const channel = channelOf(selection, this.confirmCard, this.props.data?.product?.name)
    const acceptsTest = PAY_OFF === 'test' && selection.selectPay === 'WEIXIN_APP3'
    const attempt = new PayAttempt(channel, this.hostOf(kind), acceptsTest)
    this.attempt = attempt
    const submit: Submit = submits[kind]
    const submission = submit({ ...choiceOf(selection), amount: totalPrice ?? undefined, ...params })
    attempt.run(submission)
    const { resultCode } = await submission
    if (resultCode !== ARRIVING || !former || this.attempt !== attempt) return
    this.attempt = former
    former.resume()
  }

  private hostOf(kind: PayKind): PayHost {
    const { props } = this
    const tellCart = () => {
      if (kind === 'shopping') emit('shoppingCartSubmit')
    }
    const key = d.scenes.findLast(({ routeName }) => routeName === props.routeName)?.key
    return {
      isOnTop: () => d.scenes.at(-1)?.key === key,
      setStatus: status => this.props.setLoadStatus?.(status),
      onAccepted: () => {
        this.props.submitCallback?.()
        tellCart()
      },
      onWatched: tellCart,
      onPaid: ({ status, resultCode, message, data }, orderType) => {
        this.props.successCallback?.(status, resultCode, message, data)
        if (orderType === 'user_settlement') this.props.redEnvelopeload?.('content')
      },
      onFailed: ({ status, resultCode, message, data }) =>
        this.props.errorCallback?.(status, resultCode, message, data),
    }
  }

  /** Asks for the bank's code; ends when the bank has accepted it. */
  private confirmCard = (params: BankQuickPayParams) =>
    new Promise<void>(accepted => {
      this.bankAccepted = accepted
      this.popup.current?.setParams(params)
      this.popup.current?.touchOnPress()
    })

  private open = () => {
    this.props.bankCardCallback?.()
    if (!this.state.selection) this.loadChannels()
    this.setState({ showPay: true })
  }

  private close = () => this.setState({ showPay: false })

  private addCard = () => {
    this.close()
    if (d.user) this.openView('WalletBankCardNew', {})
    else this.openView('Login')
  }

  render() {
    const { thirdPay, cardPay, selection, showPay, totalPrice } = this.state
    const card = selection?.selectType === 'card' ? selection.selectPay : null
    return (
      <>
        <ChannelRow {...this.props} selection={selection} onPress={this.open} />
        <Overlay>
          <ChannelSheet
            visible={showPay}
            enabled={thirdPay}
            cards={cardPay}
            selection={selection}
            onSelect={this.selectPay}
            onClosed={this.close}
            onAddCard={this.addCard}
          />
          <PayPasswordPopup
            ref={this.popup}
            selectPay={card}
            totalPrice={totalPrice}
            submitBankSuccess={() => this.bankAccepted?.()}
            onPressSetState={status => this.props.setLoadStatus?.(status)}
          />
        </Overlay>
      </>
    )
  }
}
