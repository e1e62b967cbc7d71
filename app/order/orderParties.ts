import type { AfterSaleType, OrderItem, OrderRole } from '../core/types/order'
import { type AnyOrder, firstLine } from '../core/utils/orderLines'
import { getTypeCodeType } from '../core/utils/productLabels'

type Order = AnyOrder | null | undefined

/** Whether an enterprise supplies the goods of an order. */
export const getIsChannel = (order: Order, merchantCode?: string | null): boolean =>
  Boolean(merchantCode) && order?.storeCode === merchantCode

/** Whether an enterprise has sold the goods of an order. */
export const getIsOnshelfStore = (order: Order, merchantCode?: string | null): boolean =>
  Boolean(merchantCode) && order?.onshelfStoreCode === merchantCode

/** Whether an agent has sold the goods of another enterprise. */
export const IsHaveAgentStore = (order: Order): boolean =>
  Boolean(order?.onshelfStoreCode) && order?.onshelfStoreCode !== order?.storeCode

/** Whether goods that the buyer collects from an agent have not reached it yet. */
export const IsAgentStockUp = (order: Order): boolean =>
  Boolean(order) &&
  firstLine(order!)?.typeCode === 'logistics' &&
  order!.addressType === 'merchant' &&
  IsHaveAgentStore(order) &&
  order!.isSigned === 0

/** Whether the viewer holds goods that go back: the buyer, or the agent from which they were collected. */
export const IsMineUploadLogisticsAfterSale = (
  order: Order,
  merchantCode: string | null | undefined,
  role: OrderRole,
): boolean => {
  if (role === 'customer') return order?.addressType === 'user'
  const isAgent = getIsOnshelfStore(order, merchantCode) && !getIsChannel(order, merchantCode)
  return order?.addressType === 'merchant' && isAgent
}

/** Whether the viewer may apply for an after-sale and withdraw it. */
export const IsMineAfterSaleApply = (
  order: Order,
  _merchantCode: string | null | undefined,
  role: OrderRole,
): boolean => Boolean(order) && role === 'customer'

/** What an after-sale of a line can be: a return includes the choice of a refund alone. */
export const getAfterSaleType = (line: OrderItem, order?: Order): AfterSaleType | '' => {
  const { productTypeCode, trackingNumberExist } = line
  const whole = order ?? (line as AnyOrder)
  if (!productTypeCode) return ''
  if (getTypeCodeType(productTypeCode) === 'VirtualProduct' || whole.toShop) return 'refund_order'
  const isSent = trackingNumberExist || whole.trackingNumberExist
  const isShipped = IsHaveAgentStore(whole) ? productTypeCode === 'logistics' : whole.addressType === 'user'
  return isShipped && isSent ? 'return_order' : 'refund_order'
}
