/** Red dots of the orders that the user's store received. */
export interface StoreDots {
  storeNewRedDot: number
  storeTrackingRedDot: number
  storeServiceRedDot: number
  storeUnDeliverRedDot: number
  storeNewOrder: number
  storeFinishRedDot: number
  storeIssueRedDot: number
  storeRedDot: number
}

/** Red dots of the user's own orders. */
export interface CustomerDots {
  customerUnPayRedDot: number
  customerUnUseDot: number
  customerUnComfirmRedDot: number
  customerUnSendDot: number
  customerIssueRedDot: number
  customerFinishRedDot: number
  customerRedDot: number
}
