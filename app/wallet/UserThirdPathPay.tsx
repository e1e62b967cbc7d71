import { createRef } from 'react'
import { StyleSheet } from 'react-native'
import { AppText } from '../component/text/AppText'
import { type as text } from '../component/theme'
import type { Failure, Success } from '../core/call'
import type { PayKind, PayParams } from '../core/calls/payCalls'
import { toast } from '../core/toast'
import { yuan2fen } from '../core/utils/money'
import { BaseScreen } from '../shell/BaseScreen'
import { PayPage } from './pay/PayPage'
import type { PayTypeCashier } from './pay/PayTypeCashier'

export interface UserThirdPathPayParams {
  /** What the kind of payment sends. */
  data?: PayParams<PayKind>
  type?: PayKind
  /** What is paid for. */
  title?: string
  /** Yuan. */
  payPrice?: number | string
  funcSuccess?: Success<any>
  funcError?: Failure
}

/** Charges a fixed amount for features that have no paying screen of their own. */
export default class UserThirdPathPay extends BaseScreen<UserThirdPathPayParams> {
  private thirdPay = createRef<PayTypeCashier>()

  private pay = () => {
    const { data, type, payPrice } = this.params
    if (!data) return toast('信息获取错误')
    if (!payPrice || !type) return
    this.thirdPay.current?.setPrice(yuan2fen(payPrice))
    this.thirdPay.current?.paySubmit(type, data as PayParams<typeof type>)
  }

  private succeed: Success<any> = (...answer) => {
    this.params.funcSuccess?.(...answer)
    this.exitView()
  }

  renderContentView() {
    const { payPrice = 0, title = '', funcError } = this.params
    return (
      <PayPage
        routeName="UserThirdPathPay"
        back={this.getBackView()}
        amount={`¥${payPrice}`}
        cashier={this.thirdPay}
        onPay={this.pay}
        onSuccess={this.succeed}
        onFailure={funcError}
      >
        <AppText style={styles.title}>{title}</AppText>
      </PayPage>
    )
  }
}

const styles = StyleSheet.create({ title: { ...text.body, textAlign: 'center' } })
