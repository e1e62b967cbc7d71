import type { UnreadOrders } from '../calls/places'
import type { CustomerDots, StoreDots } from '../types/orderDots'

/** Active orders that are neither on their way nor to be used in the store. */
const unsent = (active: number, service: number, tracking: number) => Math.max(0, active - service - tracking)

export const storeDots = (counts: NonNullable<UnreadOrders['store']>): StoreDots => {
  const {
    activeCount: active = 0,
    trackingCount = 0,
    serviceCount = 0,
    finishedCount = 0,
    pauseCount = 0,
  } = counts
  const toDeliver = unsent(active, serviceCount, trackingCount)
  return {
    storeNewRedDot: active,
    storeTrackingRedDot: trackingCount,
    storeServiceRedDot: serviceCount,
    storeUnDeliverRedDot: toDeliver,
    storeNewOrder: serviceCount + toDeliver,
    storeFinishRedDot: finishedCount,
    storeIssueRedDot: pauseCount,
    storeRedDot: active + finishedCount + pauseCount,
  }
}

export const customerDots = (counts: NonNullable<UnreadOrders['customer']>): CustomerDots => {
  const {
    activeCount: active = 0,
    trackingCount = 0,
    serviceCount = 0,
    finishedCount = 0,
    pauseCount = 0,
  } = counts
  const payCount = counts.payCount ?? 0
  return {
    customerUnPayRedDot: payCount,
    customerUnUseDot: serviceCount,
    customerUnComfirmRedDot: trackingCount,
    customerUnSendDot: unsent(active, serviceCount, trackingCount),
    customerIssueRedDot: pauseCount,
    customerFinishRedDot: finishedCount,
    customerRedDot: active + finishedCount + pauseCount + payCount,
  }
}
