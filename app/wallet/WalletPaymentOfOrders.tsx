import { createRef } from 'react'
import type { Failure } from '../core/call'
import { emit } from '../core/events'
import { toast } from '../core/toast'
import { fen2yuan } from '../core/utils/money'
import { amountToPay, lineCodes } from '../core/utils/orderAmounts'
import { BaseScreen } from '../shell/BaseScreen'
import { PaidOrderCard, type PayableOrder } from './PaidOrderCard'
import { PayPage } from './pay/PayPage'
import type { PayTypeCashier } from './pay/PayTypeCashier'

export interface WalletPaymentOfOrdersParams {
  oderData: PayableOrder[]
  /** Key of the screen to leave when the payment is over. */
  go_back_key?: string
}

/** Pays unpaid orders of the buyer together. */
export default class WalletPaymentOfOrders extends BaseScreen<WalletPaymentOfOrdersParams> {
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
      <PayPage
        routeName="WalletPaymentOfOrders"
        back={this.getBackView()}
        amount={`￥${fen2yuan(amountToPay(this.orders))}`}
        cashier={this.thirdPay}
        onPay={this.pay}
        onSuccess={this.succeed}
        onFailure={this.fail}
      >
        {this.orders.map(order => (
          <PaidOrderCard key={order.code} order={order} />
        ))}
      </PayPage>
    )
  }
}
