import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { AppText } from '../component/text/AppText'
import { type as text } from '../component/theme'
import type { Failure, Success } from '../core/call'
import type { PayKind, PayParams } from '../core/calls/payCalls'
import { useScreen } from '../core/hooks/useScreen'
import { toast } from '../core/toast'
import { fen2yuan, yuan2fen } from '../core/utils/money'
import { useCashier } from './pay/Cashier'
import { PayPage } from './pay/PayPage'

export interface UserThirdPathPayParams {
  /** The parameters of the payment, as its `type` needs them. */
  data?: PayParams<PayKind>
  type?: PayKind
  /** What is paid for. */
  title?: string
  /** Yuan. */
  payPrice?: number | string
  /** Called before the screen closes. */
  onPaid?: Success<any>
  onFailed?: Failure
}

/** Charges a fixed amount for features that have no paying screen of their own. */
export default function UserThirdPathPay({
  data,
  type,
  title = '',
  payPrice = 0,
  onPaid,
  onFailed,
}: UserThirdPathPayParams) {
  const { exitView } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const cashier = useCashier({
    routeName: 'UserThirdPathPay',
    setLoadStatus: setStatus,
    successCallback: (status, resultCode, message, paid) => {
      onPaid?.(status, resultCode, message, paid)
      exitView()
    },
    errorCallback: onFailed,
  })

  const pay = () => {
    if (!data) return toast('信息获取错误')
    if (!payPrice || !type) return
    cashier.setPrice(yuan2fen(payPrice))
    cashier.paySubmit(type, data as PayParams<typeof type>)
  }

  return (
    <PayPage status={status} amount={`¥${fen2yuan(yuan2fen(payPrice))}`} cashier={cashier} onPay={pay}>
      <AppText style={styles.title}>{title}</AppText>
    </PayPage>
  )
}

const styles = StyleSheet.create({ title: { ...text.body, textAlign: 'center' } })
