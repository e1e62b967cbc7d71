import { type AnyOrder, trackingNumberOf } from '../../core/utils/orderLines'
import { memberOrderApi } from '../services/memberOrderApi'

/**
 * Whether a colleague has given an order another number since it was opened without one. Sending would replace his.
 */
export const isSentByOthers = async (opened: AnyOrder, number: string): Promise<boolean> => {
  if (trackingNumberOf(opened)) return false
  const { data } = await memberOrderApi.getUserOrderDetail({ orderCodes: opened.code })
  const present = data ? trackingNumberOf(data) : ''
  return present !== '' && present !== number
}
