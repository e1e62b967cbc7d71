import { Keyboard } from 'react-native'
import { profile } from '../../core/account/profile'
import { isUnfinished } from '../../core/checkinConstants'
import type { Screen } from '../../core/hooks/useScreen'
import { goBackKeyOf, openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { FeeQuery, PayWay } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { FeeOrder } from './FeeOrder'

export interface TypeBuyParams {
  merchantType?: string | null
  go_back_key?: string
}

/** A type that is bought beside the enterprise's own. */
export class TypeOrder extends FeeOrder {
  readonly kind = 'merchantTypeBuy'
  private sentCodes = ''

  constructor(
    screen: Screen,
    private params: TypeBuyParams,
  ) {
    super(screen, { merchantType: params.merchantType ?? '365' })
  }

  followKeyboard = (): void => {
    const keyboard = Keyboard.addListener('keyboardDidHide', this.askAgain)
    this.screen.hold(() => keyboard.remove())
  }

  override start = async (): Promise<void> => {
    this.loadFunctions(this.state.merchantType!)
    await this.loadReferrer()
    this.sentCodes = ''
    this.askAgain()
  }

  /** A type is always paid at once. */
  override get way(): PayWay {
    return 'stepOnlineOnce'
  }

  protected override feeQuery(): FeeQuery {
    const { merchantType: buyType, promoterCode, ticketCode } = this.state
    return { buyType, promoterCode, ticketCode }
  }

  protected override orderParams() {
    return this.feeQuery()
  }

  /** Asks for the fee when the codes differ from those sent last. */
  askAgain = (): void => {
    const codes = JSON.stringify(this.feeQuery())
    if (codes !== this.sentCodes) this.loadFee()
    this.sentCodes = codes
  }

  submit = async (): Promise<void> => {
    const fee = this.payableFee()
    if (!fee) return this.state.isFeeFailed ? this.reload() : this.askAgain()
    if (fee.protocol && !this.state.isAgreed) return toast('同意购买合同协议后方可购买')
    if (!this.state.promoterCode) return AlertDialog('提示', '您还未填写邀请码，您确定支付？', this.pay)
    const step = d.user?.stepInfo
    if (!isUnfinished(step) || step.stepType !== 'stepOnlineOnce') return this.pay()
    toast('您有未完成的线上支付订单')
    openView('PaymentStepInfo')
  }

  protected override onPaid(message: string) {
    profile()
    toast(message, LONG)
    this.screen.exitWith(goBackKeyOf(this.params))
  }
}
