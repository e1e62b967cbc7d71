/** Pushes that are announced under their type followed by "Open" when the user opens them. */
export const OPEN_EVENT_TYPES = [
  'type_recharge',
  'type_pay',
  'type_refund',
  'type_withdraw',
  'type_income',
  'gift',
  'promoterAgree',
  'clerkApply',
  'clerkApplyAgree',
  'clerkApplyDisagree',
  'partnerAgree',
  'promoterTips',
  'newProductAgent',
  'productAgentAccepted',
  'msgTips',
  'newProduct',
  'updateProductInfo',
  'updateProductPrice',
  'closeProduct',
  'selfToAgentProduct',
  'newEvent',
  'updateEventPrice',
  'promoterIncome',
  'videoAgree',
  'videoDisAgree',
] as const

/** Pushes about an order. */
export const ORDER_TYPES = ['pay', 'submit_tracking_num', 'sign', 'finish', 'cancel', 'aftersale'] as const

/** Further types that the platform sends and the client announces under their own name. */
export const PLAIN_TYPES = [
  'disableProduct',
  'productAgentAcceptedAll',
  'productAgentRejectedAll',
  'merchantConfigValue',
  'loginOther',
  'noticeAll',
  'feedbackReply',
  'merchantCheckIn',
  'merchantDisagree',
  'merchantUpgrade',
  'pastDuePay',
  'promoterDisagree',
  'partnerDisagree',
  'partnerCancel',
  'certificationCheckPass',
  'certificationCheckRefuse',
  'protocolSignReload',
  'groupApplyAgree',
  'groupRemoved',
  'groupDissolved',
  'groupSpeech',
  'occasionMembers',
  'merchantNewReLoad',
  'biddingTask',
  'demandTask',
  'tableTask',
  'supplyTask',
] as const

/** Somebody has applied for an agency, decided on one or ended one: lists of agencies are no longer true. */
export const AGENCY_NOTICES = [
  'newProductAgent',
  'productAgentAccepted',
  'productAgentAcceptedAll',
  'productAgentRejectedAll',
  'pushesMissed',
] as const

/** After these the user may have another role or other rights in an enterprise, or be no partner there any more. */
export const RIGHTS_CHANGED = ['clerkApplyAgree', 'clerkApplyDisagree', 'pushesMissed'] as const

/** After these an enterprise that had expired may run again, and its live room may have more time. */
export const FEE_PAID = ['pastDuePay', 'merchantUpgrade'] as const

/** The user may have come into a group, or be in one less. */
export const GROUPS_CHANGED = [
  ...RIGHTS_CHANGED,
  'groupApplyAgree',
  'groupRemoved',
  'groupDissolved',
] as const

type OpenType = (typeof OPEN_EVENT_TYPES)[number]
export type PushType = OpenType | (typeof ORDER_TYPES)[number] | (typeof PLAIN_TYPES)[number]

/** The platform's record of an order that changed. `role` is the receiver's. */
export interface OrderPush {
  orderCode?: string
  role?: 'store' | 'customer' | (string & {})
  operation?: string
  /** The receiver has switched off messages of this kind. */
  isSilent?: boolean
  /** Marks repeated deliveries of one push. */
  _patch?: string
}

type Plain = Exclude<PushType, 'msgTips' | 'loginOther'>

export type PushEvents = { [Type in Plain]: any } & { [Type in `${OpenType}Open`]: any } & {
  notificationOpen: string | Record<string, any>
  orderNotification: OrderPush
  orderNotificationOpen: OrderPush
  goodsManageNotificationOpen: any
}
