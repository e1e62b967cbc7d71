import { getStringAsync } from 'expo-clipboard'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { AccessibilityInfo, Dimensions, StyleSheet, View } from 'react-native'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { SlideUpView } from '../../component/motion/SlideUpView'
import { colors } from '../../component/theme'
import { whyFailed } from '../../core/answer'
import type { Answer } from '../../core/call'
import type { BankAnswer } from '../../core/calls/payOrders'
import { payOrders } from '../../core/payOrders'
import { toast } from '../../core/toast'
import type { BankCardRecord, BankQuickPayParams } from '../../core/types/payment'
import { SmsCodeCard } from './SmsCodeCard'

interface Props {
  ref?: Ref<PayPasswordPopupHandle>
  selectPay?: BankCardRecord | null
  /** Fen. */
  totalPrice?: number | null
  /** The bank has accepted the payment. */
  submitBankSuccess?: () => void
  /** The code was sent, but the answer names no accepted payment. It may have been lost. */
  onUnaccepted?: () => void
  onPressSetState?: (state: 'loading' | 'content') => void
  /** The card rises from this distance plus 200 points. */
  bottomHeight?: number
}

export interface PayPasswordPopupHandle {
  setParams(params: BankQuickPayParams): void
  show(): void
  hide(): void
  touchOnPress(): void
}

const ACCEPTED = 100

/** Asks for the code that the card's bank has sent by SMS, and pays with it. */
export function PayPasswordPopup({
  ref,
  selectPay,
  totalPrice,
  submitBankSuccess,
  onUnaccepted,
  onPressSetState,
  bottomHeight = Dimensions.get('window').height,
}: Props) {
  const [isShown, setShown] = useState(false)
  const [code, setCode] = useState('')
  /** Why the bank refused the last code. */
  const [error, setError] = useState('')
  const params = useRef<BankQuickPayParams>(null)
  const hide = () => setShown(false)

  useImperativeHandle(ref, () => ({
    setParams(next) {
      params.current = next
      setCode('')
      setError('')
    },
    show: () => setShown(true),
    hide,
    touchOnPress: () => setShown(now => !now),
  }))

  const type = (text: string) => {
    if (/^\d*$/.test(text)) setCode(text)
  }

  const paste = async () => {
    const text = await getStringAsync().catch(() => '')
    if (!text) toast('您还未复制验证码！')
    else if (!/^\d{6}$/.test(text)) toast('您复制的内容不符合6位数字验证码！')
    else setCode(text)
  }

  const hear = ({ success, message, data }: Answer<BankAnswer | null>) => {
    const answer = success ? data?.params : null
    if (Number(answer?.ra_Status) === ACCEPTED) {
      if (submitBankSuccess) return submitBankSuccess()
      onPressSetState?.('content')
      return toast('回调函数为空')
    }
    onPressSetState?.('content')
    onUnaccepted?.()
    toast(success ? '提交失败' : `提交失败，${whyFailed(message)}`)
    const reason = success ? answer?.rb_Msg : message
    if (!reason) return
    setCode('')
    setError(reason)
    setShown(true)
    if (success) AccessibilityInfo.announceForAccessibility(reason)
  }

  const submit = async () => {
    if (!code) return toast('请填写短信验证码！')
    if (!/^\d{6}$/.test(code)) return toast('请正确填写短信验证码！')
    if (!params.current) return toast('支付参数错误！')
    hide()
    onPressSetState?.('loading')
    hear(await payOrders.join_pay_unipay_bank_sign_pay({ ...params.current, smsCode: code }))
  }

  return (
    <ModalPopup visible={isShown} backgroundColor={colors.maskLight} onBack={hide}>
      <View style={styles.place}>
        <SlideUpView bottomHeight={bottomHeight + 200} timeCount={200}>
          <SmsCodeCard
            card={selectPay}
            amount={totalPrice}
            code={code}
            error={error}
            onChange={type}
            onPaste={paste}
            onSubmit={submit}
            onClose={hide}
          />
        </SlideUpView>
      </View>
    </ModalPopup>
  )
}

// Leaves room for the keyboard.
const styles = StyleSheet.create({ place: { position: 'absolute', left: 0, right: 0, top: '20%' } })
