import type { Flag } from './basics'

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
  /** No count: all that a promoter's team has earned him, in fen. */
  msgCenter_unread_minePromoterTeamSumIncomeNew?: number
}

/** Sums of several counters. Each is a field of `d`, and an event of the same name that carries it. */
export interface MessageTotals {
  msgCenter_clerkAllCount: number
  msgCenter_allMsgCount: number
  msgCenter_eventMgrAllCount: number
  msgCenter_productMgrAllCount: number
  msgCenter_orderBusinessAllCount: number
  msgCenter_orderUserAllCount: number
  msgCenter_unread_bMainMineTab: number
  msgCenter_unread_minePromoterTeamSumIncomeNew: number
}

/** Count events carry the new value; events that end in "Change" carry nothing. */
export interface MessageCounterEvents extends MessageTotals {
  /** The counters, or null to load them all again. */
  msgTips: Partial<MessageCounters> | null
  msgCenter_clerkApplyCount: number
  msgCenter_exchangeClerkApplyCount: number
  msgCenter_unread_msgSystemUnread: number
  msgCenter_unread_msgPermissonUnread: number
  msgCenter_unread_msgCollectMsgUnread: number
  msgCenter_unread_msgGroupApplyCount: number
  msgCenter_onSelfEventCountChange: null
  msgCenter_agentEventCountChange: null
  msgCenter_productCountChange: null
  msgCenter_merchantOrderCountChange: null
  msgCenter_orderUserCountChange: null
  msgCenter_unread_walletBillCount: number
  msgCenter_unread_promotionWalletBillCount: number
  msgCenter_jobAdCount: number
  msgCenter_merchantInfoChange: null
}

/** A message of the older kind, apart from the message centre. */
export interface UserMessage {
  id: string
  type: 'system' | 'user' | 'bidding'
  readed: Flag
}

/** Counters of messages and tasks, kept beside the message centre. */
export interface OlderCounters {
  newMessageSystemCount: number
  newMessageUserCount: number
  newMessageBiddingCount: number
  newMessageCount: number
  task_ds_active: number
  task_d_finished: number
  task_s_finished: number
  task_ds_matter: number
  newTaskCount: number
}
