import { useState } from 'react'
import { useExitFrom } from '../core/hooks/useExitFrom'
import { useScreen } from '../core/hooks/useScreen'
import { orders } from '../core/orders'
import { openChat } from '../core/routing/chat'
import { goBackKeyOf, openView } from '../core/routing/open'
import { toast } from '../core/toast'
import { afterSaleStatus, type OrderItem } from '../core/types/order'
import { orderCommands, withdrawing } from './commands/orderCommands'
import { CustomerBlocks } from './detail/CustomerBlocks'
import { OrderDetailFrame } from './detail/OrderDetailFrame'
import { useOrderDetail } from './detail/useOrderDetail'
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
export default function CustomerOrderDetail(params: CustomerOrderDetailParams) {
  const { exitView } = useScreen()
  const [showsCode, setShowsCode] = useState(false)
  const { order, status, trace, reload, run } = useOrderDetail(params.orderCode, loaded => {
    if (loaded.isCustomerReaded === 0) orders.customer_order_set_read(loaded.code)
  })
  useExitFrom(goBackKeyOf(params))

  const act = (name: OrderActionName) => {
    if (!order) return
    switch (name) {
      case 'pay':
        return openView('WalletPaymentOfOrders', { oderData: [order] })
      case 'cancel':
      case 'receive':
        return run(orderCommands[name])
      case 'hide':
        return run(orderCommands.hide, exitView)
      case 'showCode':
        return setShowsCode(true)
      case 'contactSeller':
        return openChat(order.onshelfStore?.userId)
      case 'sendBack':
        return openReturnShipment(order)
    }
  }

  const openAfterSale = (data: OrderItem, text: string) => {
    if (!order) return
    if (text === '取消申请') return run(withdrawing(data))
    if (data.afterSale?.status === afterSaleStatus.completed) return
    if (order.returnAble === 0) return toast('该商品不支持发起售后')
    if (getAfterSaleType(data, order) === 'return_order')
      openView('ProductAfterService', { data, orderData: order })
    else openView('ProductAfterServiceReturn', { data, typeCode: 'refund_order', orderData: order })
  }

  return (
    <>
      <OrderDetailFrame
        order={order}
        role="customer"
        status={status}
        onBack={exitView}
        onReload={reload}
        onAction={act}
      >
        {order && (
          <CustomerBlocks
            order={order}
            trace={trace}
            onShowCode={() => setShowsCode(true)}
            onAfterSale={openAfterSale}
          />
        )}
      </OrderDetailFrame>
      <QRCodeView orderCode={showsCode ? order?.code : null} onClose={() => setShowsCode(false)} />
    </>
  )
}
