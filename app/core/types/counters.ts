/** What waits for the user, as the server counts it. */
export interface MessageCounters {
  clerkApplyCount: number
  exchangeClerkApplyCount: number
  msgSystemUnread: number
  collectMsgCount: number
  msgPermissonUnread: number
  groupApplyCount: number
  orderRevenueBillCount: number
  promotionRevenueBillCount: number
  offShelfEventCount: number
  publishedEventCount: number
  unpublishedEventCount: number
  selfSellingWaitingEventCount: number
  onShelfEventCount: number
  waitingReleaseEventCount: number
  offShelfByAgentEventCount: number
  waitingEventCount: number
  publishedProductCount: number
  unpublishedProductCount: number
  offShelfProductCount: number
  agentCount: number
  orderBusinessPayCount: number
  orderBusinessDeliverCount: number
  orderBusinessCancelCount: number
  orderBusinessReceiveCount: number
  orderBusinessAfterSaleCount: number
  merchantTypeStatus: number
  merchantType: string
  dataStatus: number
  jobAdCount: number
  orderUserUnPayCount: number
  orderUserUnUsedCount: number
  orderUserUnExpressCount: number
  orderUserUnTakeCount: number
  orderUserAfterSaleCount: number
}

/** Count events carry the new value; events that end in "Change" carry nothing. */
export interface MessageCounterEvents {
  msgTips: Partial<MessageCounters> | null
  msgCenter_clerkApplyCount: number
  msgCenter_exchangeClerkApplyCount: number
  msgCenter_clerkAllCount: number
  msgCenter_allMsgCount: number
  msgCenter_unread_msgSystemUnread: number
  msgCenter_unread_msgPermissonUnread: number
  msgCenter_unread_msgCollectMsgUnread: number
  msgCenter_unread_msgGroupApplyCount: number
  msgCenter_onSelfEventCountChange: null
  msgCenter_agentEventCountChange: null
  msgCenter_eventMgrAllCount: number
  msgCenter_productCountChange: null
  msgCenter_productMgrAllCount: number
  msgCenter_merchantOrderCountChange: null
  msgCenter_orderBusinessAllCount: number
  msgCenter_orderUserCountChange: null
  msgCenter_orderUserAllCount: number
  msgCenter_unread_walletBillCount: number
  msgCenter_unread_promotionWalletBillCount: number
  msgCenter_jobAdCount: number
  msgCenter_merchantInfoChange: null
  msgCenter_unread_bMainMineTab: number
}
