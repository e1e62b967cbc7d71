import { createRef } from 'react'
import { w1 } from '../component/screenScale'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { BatchOrder } from '../core/types/order'
import { SellerActions } from './commands/SellerActions'
import { MerchantBlocks } from './detail/MerchantBlocks'
import { OrderDetailFrame } from './detail/OrderDetailFrame'
import { OrderDetailScreen } from './detail/OrderDetailScreen'
import { OrderContactMenu, type OrderContactMenuHandle } from './OrderContactMenu'
import type { OrderActionName } from './orderActions'
import { QRCodeView } from './QRCodeView'

export interface MerchantOrderDetailParams {
  orderCode: string
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
  /** What the opener knows of the order. It may be one line only, so the detail waits for its own answer. */
  orderData?: Partial<BatchOrder>
}

const BAR_HEIGHT = w1(52)

/** One order of an enterprise, with all that it can do there. */
export default class MerchantOrderDetail extends OrderDetailScreen<MerchantOrderDetailParams> {
  private actions = createRef<SellerActions>()
  private contacts = createRef<OrderContactMenuHandle>()

  private act = (name: OrderActionName) => {
    const { order } = this.state
    if (!order) toast('获取订单详情失败')
    else if (name === 'more') this.contacts.current?.show()
    else this.actions.current?.run(name, order)
  }

  renderContentView() {
    const { order, status, trace, showsCode } = this.state
    const viewer = this.params.permissionCode ?? d.user?.merchantCode
    return (
      <>
        <OrderDetailFrame
          order={order}
          role="merchant"
          viewer={viewer}
          status={status}
          onBack={this.exitView}
          onReload={this.reload}
          onAction={this.act}
        >
          {order && (
            <MerchantBlocks
              order={order}
              viewer={viewer}
              trace={trace}
              onShowCode={() => this.setState({ showsCode: true })}
            />
          )}
        </OrderDetailFrame>
        <SellerActions
          ref={this.actions}
          onBusy={this.busy}
          onHidden={this.exitView}
          emptyCodeText="请填写单号"
        />
        <OrderContactMenu
          ref={this.contacts}
          data={order}
          orderRoleType="merchant"
          merchantCode={viewer}
          bottomHeight={BAR_HEIGHT}
          sendMessegeUser={() => this.act('contactBuyer')}
          sendMessegeStore={() => this.act('contactSupplier')}
          sendMessegeOnself={() => this.act('contactAgent')}
        />
        <QRCodeView
          title="核销码"
          hint="店员扫描此码即可核销"
          showQrCode={showsCode}
          onClose={() => this.setState({ showsCode: false })}
          dataOrders={order ? JSON.stringify(order.code) : '00'}
        />
      </>
    )
  }
}
