import { afterSaleStatus, type BatchOrder, type OrderItem, orderStatus } from '../../core/types/order'
import { type AnyOrder, afterSaleLine, firstLine, trackingNumberOf } from '../../core/utils/orderLines'
import { replyOf } from '../afterSale/replies'
import { OrderAddressBlock } from '../blocks/OrderAddressBlock'
import { OrderAfterSaleInfoBlock } from '../blocks/OrderAfterSaleInfoBlock'
import { OrderAutoWriteOffBlock } from '../blocks/OrderAutoWriteOffBlock'
import { OrderContactPhoneBlock } from '../blocks/OrderContactPhoneBlock'
import { OrderInfoBlock } from '../blocks/OrderInfoBlock'
import { type LoadedTrace, OrderLogisticsBlock } from '../blocks/OrderLogisticsBlock'
import { OrderPriceGoodsBlock } from '../blocks/OrderPriceGoodsBlock'
import { OrderRemarkBlock } from '../blocks/OrderRemarkBlock'
import { OrderReturnAddressBlock } from '../blocks/OrderReturnAddressBlock'
import { OrderSerialCodeBlock } from '../blocks/OrderSerialCodeBlock'
import { OrderUserBlock } from '../blocks/OrderUserBlock'
import { OrderVoucherCodeBlock } from '../blocks/OrderVoucherCodeBlock'
import { isDelivered, isVirtual } from '../blocks/orderPlaces'

interface Props {
  order: BatchOrder
  trace: LoadedTrace
  onShowCode: (order: AnyOrder) => void
  /** A line and the text of its after-sale button. */
  onAfterSale: (line: OrderItem, text: string) => void
}

/** The cards of an order for its buyer. */
export function CustomerBlocks({ order, trace, onShowCode, onAfterSale }: Props) {
  const { status, toShop, addressType, onshelfStore, variables, dueTime } = order
  const kind = firstLine(order)?.typeCode
  const claimed = afterSaleLine(order)
  const claim = claimed?.afterSale
  const title =
    variables?.find(({ keyName }) => keyName === 'event_title')?.value ?? firstLine(order)?.eventTitle
  const isCollected = !isVirtual(order) && !isDelivered(order)
  const sendsBack =
    status === orderStatus.afterSale &&
    claim?.typeCode === 'return_order' &&
    claimed?.productTypeCode === 'logistics' &&
    addressType === 'user' &&
    Boolean(replyOf(claim, 'store_agree'))

  return (
    <>
      {(isVirtual(order) || (toShop === 1 && status > orderStatus.unpaid)) && <OrderUserBlock data={order} />}
      {kind === 'virtual' && <OrderSerialCodeBlock data={order} orderRoleType="customer" />}
      <OrderAddressBlock data={order} title={title} orderRoleType="customer" />
      {isCollected && status === orderStatus.paid && (
        <OrderVoucherCodeBlock data={order} onPress={onShowCode} />
      )}
      {kind === 'service' && status === orderStatus.paid && Boolean(dueTime) && (
        <OrderAutoWriteOffBlock time={dueTime} />
      )}
      {addressType === 'merchant' && (
        <OrderContactPhoneBlock merchantName={onshelfStore?.name} phone={onshelfStore?.userPhone} />
      )}
      {!sendsBack && Boolean(trackingNumberOf(order)) && (
        <OrderLogisticsBlock data={order} expressDetail={trace} />
      )}
      {sendsBack && <OrderReturnAddressBlock data={claimed!} />}
      {claim && claim.status !== afterSaleStatus.cancelled && (
        <OrderAfterSaleInfoBlock data={order} line={claimed!} />
      )}
      <OrderPriceGoodsBlock data={order} orderRoleType="customer" afterHandle={onAfterSale} />
      <OrderRemarkBlock data={order} />
      <OrderInfoBlock data={order} />
    </>
  )
}
