import {
  type AfterSale,
  afterSaleStatus,
  type BatchOrder,
  type OrderItem,
  type SingleOrder,
} from '../types/order'

/** An order as lists and details get it. */
export type AnyOrder = BatchOrder | SingleOrder

/** The lines of an order; one that stands for its only line is that line itself. */
export const linesOf = (order: AnyOrder): OrderItem[] =>
  'items' in order && order.items?.length ? order.items : [order as SingleOrder]

/** The line that decides what kind of order it is. */
export const firstLine = (order: AnyOrder): OrderItem | undefined => linesOf(order)[0]

const OPEN: number[] = [afterSaleStatus.applied, afterSaleStatus.accepted, afterSaleStatus.returning]

export const isOpenClaim = (claim?: AfterSale | null): boolean =>
  Boolean(claim && OPEN.includes(claim.status))

/** Whether money is to go back. A platform may come to know other claims, for an exchange say. */
export const asksRefund = (claim?: AfterSale | null): boolean =>
  claim?.typeCode === 'refund_order' || claim?.typeCode === 'return_order'

/** Whether a line was paid back, so that nothing of it is owed any more. */
export const isRefunded = ({ afterSale }: OrderItem): boolean =>
  afterSale?.status === afterSaleStatus.completed

const weight = ({ afterSale }: OrderItem) => {
  if (!afterSale) return 0
  if (isOpenClaim(afterSale)) return 3
  return afterSale.status === afterSaleStatus.cancelled ? 1 : 2
}

/**
 * The line whose after-sale is at stake: the newest open claim, else the newest that was not withdrawn.
 * Without any claim the first line. Lists may tell the after-sale with the order alone.
 */
export const afterSaleLine = (order: AnyOrder): OrderItem | undefined => {
  const [line] = [...linesOf(order)].sort(
    (a, b) => weight(b) - weight(a) || (b.afterSale?.createdTime ?? 0) - (a.afterSale?.createdTime ?? 0),
  )
  return line && !line.afterSale && order.afterSale ? { ...line, afterSale: order.afterSale } : line
}

/** The after-sale at stake. */
export const afterSaleOf = (order: AnyOrder): AfterSale | undefined => afterSaleLine(order)?.afterSale

/** An after-sale by its code, whichever line it is about. */
export const afterSaleWith = (order: AnyOrder, code?: string): AfterSale | null =>
  linesOf(order).find(({ afterSale }) => afterSale && afterSale.code === code)?.afterSale ?? null

/** Whether the party that holds the goods has said how it sends them back. */
export const hasReturnProof = (claim?: AfterSale | null): boolean =>
  Boolean(claim?.replys?.some(({ typeCode, content }) => typeCode === 'upload_return_info' && content))

/** The tracking number, or the serial code of virtual goods. */
export const trackingNumberOf = ({ variables }: AnyOrder): string =>
  variables?.find(({ keyName }) => keyName === 'tracking_number')?.value ?? ''
