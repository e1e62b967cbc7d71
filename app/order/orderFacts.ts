import { afterSaleStatus, type OrderRole, orderStatus } from '../core/types/order'
import { type AnyOrder, afterSaleOf, firstLine, hasReturnProof } from '../core/utils/orderLines'
import { getIsChannel, getIsOnshelfStore, IsMineUploadLogisticsAfterSale } from './orderParties'

/**
 * The place of the buttons. `delegated` is the card in the lists of a manager to whom another enterprise has
 * delegated its orders.
 */
export type OrderPlace = 'card' | 'detail' | 'delegated'

/** All that decides about the buttons of an order. `viewer` is the code of the enterprise that looks. */
export const orderFacts = (order: AnyOrder, role: OrderRole, viewer: string, place: OrderPlace) => {
  const kind = firstLine(order)?.typeCode
  const claim = afterSaleOf(order)
  const isSupplier = getIsChannel(order, viewer)
  const isSeller = getIsOnshelfStore(order, viewer)
  const isAgreed = claim?.status === afterSaleStatus.accepted || claim?.status === afterSaleStatus.returning
  return {
    order,
    role,
    place,
    kind,
    claim,
    status: order.status,
    isPaid: order.status === orderStatus.paid,
    isDelivered: kind === 'logistics' && order.addressType === 'user',
    isCollected: kind === 'logistics' && order.addressType === 'merchant',
    isSent: Boolean(order.trackingNumberExist),
    toShop: Boolean(order.toShop),
    isSupplier,
    isSeller,
    /** The viewer supplies what an agent sells, or sells what another supplies. */
    isSupplierOnly: isSupplier && !isSeller,
    isAgentOnly: isSeller && !isSupplier,
    isReturn: claim?.typeCode === 'return_order',
    hasProof: hasReturnProof(claim),
    /** The viewer has goods that he has to send back. */
    sendsBack:
      claim?.typeCode === 'return_order' && isAgreed && IsMineUploadLogisticsAfterSale(order, viewer, role),
  }
}
export type OrderFacts = ReturnType<typeof orderFacts>
