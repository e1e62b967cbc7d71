import { openView } from '../core/routing/open'
import type { AnyOrder } from '../core/utils/orderLines'

/** Lets the party that holds returned goods say how they come back. */
export const openReturnShipment = (orderData: AnyOrder): void =>
  openView('SubmitLogisticsNumber', { orderData, type: 1 })
