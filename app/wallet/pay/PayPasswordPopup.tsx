import { getStringAsync } from 'expo-clipboard'
import { Component } from 'react'
import { Dimensions, StyleSheet, View } from 'react-native'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { SlideUpView } from '../../component/motion/SlideUpView'
import type { Answer } from '../../core/call'
import type { BankAnswer } from '../../core/calls/payOrders'
import { payOrders } from '../../core/payOrders'
import { toast } from '../../core/toast'
import type { BankCardRecord, BankQuickPayParams } from '../../core/types/payment'
import { SmsCodeCard } from './SmsCodeCard'

interface Props {
  selectPay?: BankCardRecord | null
  /** Fen. */
  totalPrice?: number | null
  /** The bank has accepted the payment. */
  submitBankSuccess?: () => void
  onPressSetState?: (state: 'loading' | 'content') => void
  /** With 200 more, the distance from which the card rises. */
  bottomHeight?: number
}

interface State {
  shown: boolean
  code: string
  /** Why the bank refused the last code. */
  error: string
}

const ACCEPTED = 100

/** Asks for the code that the card's bank has sent by SMS, and pays with it. */
export class PayPasswordPopup extends Component<Props, State> {
  state: State = { shown: false, code: '', error: '' }
  private params: BankQuickPayParams | null = null

  setParams = (params: BankQuickPayParams): void => {
    this.params = params
    this.setState({ code: '', error: '' })
  }

  show = (): void => this.setState({ shown: true })
  hide = (): void => this.setState({ shown: false })
  touchOnPress = (): void => this.setState(({ shown }) => ({ shown: !shown }))

  private type = (code: string) => {
    if (/^\d*$/.test(code)) this.setState({ code })
  }

  private paste = async () => {
    const text = await getStringAsync().catch(() => '')
    if (!text) toast('您还未复制验证码！')
    else if (!/^\d{6}$/.test(text)) toast('您复制的内容不符合6位数字验证码！')
    else this.setState({ code: text })
  }

  private submit = async () => {
    const { code: smsCode } = this.state
    if (!smsCode) return toast('请填写短信验证码！')
    if (!/^\d{6}$/.test(smsCode)) return toast('请正确填写短信验证码！')
    if (!this.params) return toast('支付参数错误！')
    this.hide()
    this.props.onPressSetState?.('loading')
    this.hear(await payOrders.join_pay_unipay_bank_sign_pay({ ...this.params, smsCode }))
  }

  private hear({ success, message, data }: Answer<BankAnswer | null>) {
    const { submitBankSuccess, onPressSetState } = this.props
    const answer = success ? data?.params : null
    if (Number(answer?.ra_Status) === ACCEPTED) {
      if (submitBankSuccess) return submitBankSuccess()
      onPressSetState?.('content')
      return toast('回调函数为空')
    }
    onPressSetState?.('content')
    toast(success ? '提交失败' : `提交失败,${message}`)
    const error = success ? answer?.rb_Msg : message
    if (error) this.setState({ code: '', error, shown: true })
  }

  render() {
    const { selectPay, totalPrice, bottomHeight = Dimensions.get('window').height } = this.props
    const { shown, code, error } = this.state
    return (
      <ModalPopup visible={shown} backgroundColor="#40404030" onBack={this.hide}>
        <View style={styles.place}>
          <SlideUpView bottomHeight={bottomHeight + 200} timeCount={200}>
            <SmsCodeCard
              card={selectPay}
              amount={totalPrice}
              code={code}
              error={error}
              onChange={this.type}
              onPaste={this.paste}
              onSubmit={this.submit}
              onClose={this.hide}
            />
          </SlideUpView>
        </View>
      </ModalPopup>
    )
  }
}

// High enough for the keyboard under it.
const styles = StyleSheet.create({ place: { position: 'absolute', left: 0, right: 0, top: '20%' } })
