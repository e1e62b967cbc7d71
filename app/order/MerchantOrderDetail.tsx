import { useRef, useState } from 'react'
import { w1 } from '../component/screenScale'
import { useScreen } from '../core/hooks/useScreen'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { BatchOrder } from '../core/types/order'
import { SellerActions, type SellerActionsHandle } from './commands/SellerActions'
import { MerchantBlocks } from './detail/MerchantBlocks'
import { OrderDetailFrame } from './detail/OrderDetailFrame'
import { useOrderDetail } from './detail/useOrderDetail'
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
export default function MerchantOrderDetail({ orderCode, permissionCode }: MerchantOrderDetailParams) {
  const { exitView } = useScreen()
  const { order, status, trace, setBusy, reload } = useOrderDetail(orderCode)
  const [showsCode, setShowsCode] = useState(false)
  const actions = useRef<SellerActionsHandle>(null)
  const contacts = useRef<OrderContactMenuHandle>(null)
  const viewer = permissionCode ?? d.user?.merchantCode

  const act = (name: OrderActionName) => {
    if (!order) toast('获取订单详情失败')
    else if (name === 'more') contacts.current?.show()
    else actions.current?.run(name, order)
  }

  return (
    <>
      <OrderDetailFrame
        order={order}
        role="merchant"
        viewer={viewer}
        status={status}
        onBack={exitView}
        onReload={reload}
        onAction={act}
      >
        {order && (
          <MerchantBlocks order={order} viewer={viewer} trace={trace} onShowCode={() => setShowsCode(true)} />
        )}
      </OrderDetailFrame>
      <SellerActions
        ref={actions}
        permissionCode={permissionCode}
        onBusy={setBusy}
        onHidden={exitView}
        emptyCodeText="请填写单号"
      />
      <OrderContactMenu
        ref={contacts}
        data={order}
        orderRoleType="merchant"
        merchantCode={viewer}
        bottomHeight={BAR_HEIGHT}
        onChoose={act}
      />
      <QRCodeView
        title="核销码"
        hint="店员扫描此码即可核销"
        role="merchant"
        orderCode={showsCode ? order?.code : null}
        onClose={() => setShowsCode(false)}
      />
    </>
  )
}
