import { createRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { BigButton } from '../component/BigButton'
import { MultiStateView } from '../component/MultiStateView'
import { NavBar } from '../component/NavBar'
import { w1 } from '../component/screenScale'
import { colors, radius, shadow, type } from '../component/theme'
import type { Failure } from '../core/call'
import { emit } from '../core/events'
import { toast } from '../core/toast'
import { fen2yuan } from '../core/utils/money'
import { amountToPay, lineCodes } from '../order/orderAmounts'
import { BaseScreen } from '../shell/BaseScreen'
import { PaidOrderCard, type PayableOrder } from './PaidOrderCard'
import { PayTypeCashier } from './pay/PayTypeCashier'

export interface WalletPaymentOfOrdersParams {
  oderData: PayableOrder[]
  /** Key of the screen to leave when the payment is over. */
  go_back_key?: string
}

interface State {
  status: 'loading' | 'content'
}

/** Pays unpaid orders of the buyer together. */
export default class WalletPaymentOfOrders extends BaseScreen<WalletPaymentOfOrdersParams, State> {
  state: State = { status: 'content' }
  private thirdPay = createRef<PayTypeCashier>()
  private isPaid = false

  private get orders(): PayableOrder[] {
    return this.params.oderData ?? []
  }

  private pay = () => {
    if (this.isPaid) return this.leave()
    const orderCodes = lineCodes(this.orders)
    if (!orderCodes) return toast('获取不到订单信息')
    if (!this.thirdPay.current) return toast('支付通道暂不能使用！')
    this.thirdPay.current.setPrice(amountToPay(this.orders))
    this.thirdPay.current.paySubmit('batchProduct', { orderCodes })
  }

  private succeed = () => {
    this.isPaid = true
    emit('taskMerchantManage')
    this.leave()
  }

  /** Orders that have changed meanwhile cannot be paid here any more. */
  private fail: Failure = (_status, resultCode) => {
    if (resultCode !== 'status_error') return
    emit('taskMerchantManage')
    this.exitView()
  }

  /** Nothing may lead back to orders that are paid. */
  private leave = () => {
    this.changeViewAuto('EventOrderPaySuccess', {
      data: this.orders,
      go_back_key: this.params.go_back_key ?? this.props.route?.key,
      noDetail: true,
    })
  }

  renderContentView() {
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
                  <AppText style={styles.sum}>
                    <AppText style={styles.currency}>￥</AppText>
                    {fen2yuan(amountToPay(this.orders))}
                  </AppText>
                </View>
                {this.orders.map(order => (
                  <PaidOrderCard key={order.code} order={order} />
                ))}
                <View style={styles.channel}>
                  <PayTypeCashier
                    ref={this.thirdPay}
                    routeName="WalletPaymentOfOrders"
                    showIcon={false}
                    showText
                    successCallback={this.succeed}
                    errorCallback={this.fail}
                    setLoadStatus={status => this.setState({ status })}
                  />
                </View>
              </ScrollView>
              <View style={styles.bar}>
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
  content: { paddingHorizontal: w1(16), paddingBottom: w1(24), gap: w1(12) },
  amount: { alignItems: 'center', paddingTop: w1(24), paddingBottom: w1(12) },
  note: { ...type.body, color: colors.muted },
  sum: { fontSize: 36, lineHeight: 46, fontWeight: '700' },
  currency: { fontSize: 22, fontWeight: '600' },
  channel: {
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  bar: { backgroundColor: colors.surface, borderTopWidth: 1, borderColor: colors.line },
})
