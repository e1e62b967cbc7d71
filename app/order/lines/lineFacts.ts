import type { OrderItem } from '../../core/types/order'
import { goodsCover } from '../../core/utils/goodsMedia'
import { withChoices } from '../../core/utils/memo'
import type { AnyOrder } from '../../core/utils/orderLines'

export const lineTitle = ({ eventTitle, productName }: OrderItem): string =>
  eventTitle || productName || '数据异常'

/** The specification, with the further choices that the buyer's memo carries. */
export const lineSpecification = (order: AnyOrder, line: OrderItem): string =>
  withChoices(line.skuName || '默认', line.customerOrderMemo ?? order.customerOrderMemo)

export const lineCover = ({ eventFileUrls }: OrderItem): string | undefined => goodsCover(eventFileUrls)
