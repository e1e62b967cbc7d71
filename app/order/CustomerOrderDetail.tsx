import { orders } from '../core/orders'
import { openChat } from '../core/routing/chat'
import { toast } from '../core/toast'
import { afterSaleStatus, type BatchOrder, type OrderItem } from '../core/types/order'
import { orderCommands, withdrawing } from './commands/orderCommands'
import { CustomerBlocks } from './detail/CustomerBlocks'
import { OrderDetailFrame } from './detail/OrderDetailFrame'
import { OrderDetailScreen } from './detail/OrderDetailScreen'
import { openReturnShipment } from './openReturnShipment'
import type { OrderActionName } from './orderActions'
import { getAfterSaleType } from './orderParties'
import { QRCodeView } from './QRCodeView'

export interface CustomerOrderDetailParams {
  orderCode: string
  /** The list that the order was opened from. */
  pageKey?: string
  /** Key of the screen that closes together with this one. */
  go_back_key?: string
}

/** One order of the user. */
export default class CustomerOrderDetail extends OrderDetailScreen<CustomerOrderDetailParams> {
  componentWillUnmount() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  protected onLoaded(order: BatchOrder) {
    if (order.isCustomerReaded === 0) orders.customer_order_set_read(order.code)
  }

  private act = (name: OrderActionName) => {
    const order = this.state.order!
    switch (name) {
      case 'pay':
        return this.openView('WalletPaymentOfOrders', { oderData: [order] })
      case 'cancel':
      case 'receive':
        return this.run(orderCommands[name])
      case 'hide':
        return this.run(orderCommands.hide, this.exitView)
      case 'showCode':
        return this.setState({ showsCode: true })
      case 'contactSeller':
        return openChat(order.onshelfStore?.userId)
      case 'sendBack':
        return openReturnShipment(order)
    }
  }

  private afterSale = (data: OrderItem, text: string) => {
    const orderData = this.state.order!
    if (text === '取消申请') return this.run(withdrawing(data))
    if (data.afterSale?.status === afterSaleStatus.completed) return
    if (orderData.returnAble === 0) return toast('该商品不支持发起售后')
    if (getAfterSaleType(data, orderData) === 'return_order') {
      this.openView('ProductAfterService', { data, orderData })
    } else {
      this.openView('ProductAfterServiceReturn', { data, typeCode: 'refund_order', orderData })
    }
  }

  renderContentView() {
    const { order, status, trace, showsCode } = this.state
    return (
      <>
        <OrderDetailFrame
          order={order}
          role="customer"
          status={status}
          onBack={this.exitView}
          onReload={this.reload}
          onAction={this.act}
        >
          {order && (
            <CustomerBlocks
              order={order}
              trace={trace}
              onShowCode={() => this.setState({ showsCode: true })}
              onAfterSale={this.afterSale}
            />
          )}
        </OrderDetailFrame>
        <QRCodeView
          showQrCode={showsCode}
          onClose={() => this.setState({ showsCode: false })}
          dataOrders={JSON.stringify(order?.code)}
        />
      </>
    )
  }
}
