import type { BatchOrder } from '../../app/core/types/order'
import { DAY } from '../../app/core/utils/dates'

/** Days after which a parcel counts as received, also when its buyer says nothing. */
const DAYS_TO_RECEIVE = 15

/** Notes the tracking number of goods that have been sent, or the serial code of virtual ones. */
export const markSent = (order: BatchOrder, number: string, time: number): void => {
  const { typeCode, addressType, toShop, variables } = order
  order.trackingNumberExist = true
  order.variables = [
    ...variables.filter(({ keyName }) => keyName !== 'tracking_number'),
    { keyName: 'tracking_number', value: number },
  ]
  if (typeCode === 'logistics' && addressType === 'user' && !toShop)
    order.dueTime = time + DAYS_TO_RECEIVE * DAY
}
