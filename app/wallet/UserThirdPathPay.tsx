import { createRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { BigButton } from '../component/BigButton'
import { MultiStateView } from '../component/MultiStateView'
import { NavBar } from '../component/NavBar'
import { w1 } from '../component/screenScale'
import { colors, type as text } from '../component/theme'
import type { Failure, Success } from '../core/call'
import { toast } from '../core/toast'
import { yuan2fen } from '../core/utils/money'
import { BaseScreen } from '../shell/BaseScreen'
import { PayTypeCashier } from './pay/PayTypeCashier'
import type { PayKind, PayParams } from './payCalls'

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

interface State {
  status: 'loading' | 'content'
}

/** Charges a fixed amount for features that have no paying screen of their own. */
export default class UserThirdPathPay extends BaseScreen<UserThirdPathPayParams, State> {
  state: State = { status: 'content' }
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
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="支付订单" />
        <MultiStateView
          status={this.state.status}
          borderRadius={0}
          renderContentView={() => (
            <>
              <ScrollView contentContainerStyle={styles.content}>
                <View style={styles.amount}>
                  <AppText style={styles.note}>正在支付</AppText>
                  <AppText style={styles.sum}>¥{payPrice}</AppText>
                </View>
                <AppText style={styles.title}>{title}</AppText>
                <View style={styles.channel}>
                  <PayTypeCashier
                    ref={this.thirdPay}
                    routeName="UserThirdPathPay"
                    showIcon={false}
                    showText
                    successCallback={this.succeed}
                    errorCallback={funcError}
                    setLoadStatus={status => this.setState({ status })}
                  />
                </View>
              </ScrollView>
              <View style={styles.button}>
                <BigButton label="确认支付" onPress={this.pay} />
              </View>
            </>
          )}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  content: { alignItems: 'center', paddingBottom: w1(80) },
  amount: { height: w1(90), marginTop: w1(30), alignItems: 'center', justifyContent: 'center' },
  note: { ...text.body, color: colors.muted },
  sum: { ...text.display },
  title: { ...text.body, textAlign: 'center' },
  channel: {
    width: w1(375),
    marginTop: w1(24),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  button: { position: 'absolute', left: 0, right: 0, bottom: w1(14) },
})
