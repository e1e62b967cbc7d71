import type { Answer } from '../../core/call'
import type { BatchOrder } from '../../core/types/order'
import { memberOrderApi } from '../services/memberOrderApi'

/**
 * Whether an order has changed as wanted. After a failure only the order itself tells: the answer may have been lost,
 * and the platform then refuses the same request when it comes again.
 */
export const hasHappened = async (
  { success }: Answer<unknown>,
  orderCodes: string,
  isAsWanted?: (order: BatchOrder) => boolean,
): Promise<boolean> => {
  if (success || !isAsWanted) return success
  const { data } = await memberOrderApi.getUserOrderDetail({ orderCodes })
  return Boolean(data && isAsWanted(data))
}
