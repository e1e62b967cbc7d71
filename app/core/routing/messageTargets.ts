/** Where banners, message rows and opened pushes lead. The routes stand here; a payload only brings values. */
import type { RouteTarget } from '../types/navigation'
import { ORDER_TYPES } from '../types/pushes'
import { judgeIsEstate } from '../utils/productLabels'

type Payload = Record<string, any>
type Target = (payload: Payload) => RouteTarget | null
type Table = Record<string, Target>

const each = (kinds: string, target: Target): Table =>
  Object.fromEntries(kinds.split(/\s+/).map(kind => [kind, target]))

const agentGoods: Target = () => ['GroupGoodsManagement', { jumpTabName: 'PageAgentGoods' }]

const storeOrder: Target = ({ orderCode, permissionCode }) =>
  orderCode ? ['MerchantOrderDetail', { orderCode, permissionCode }] : null

const customerOrder: Target = ({ orderCode }) => (orderCode ? ['CustomerOrderDetail', { orderCode }] : null)

const goods: Target = ({ code, eventCode = code, typeCode }) =>
  eventCode ? [judgeIsEstate(typeCode), { eventCode, typeCode }] : null

const source: Target = ({ code, productCode = code }) =>
  productCode ? ['GroupGoodsDetail', { productCode }] : null

const cooperators: Target = ({ role }) => [
  'MerchantsChannelCooperator',
  { jumpTabIndex: role === 'store' ? 1 : 0 },
]

const agencyApplication: Target = payload => {
  if (payload.role === 'agent') return agentGoods(payload)
  if (payload.role !== 'store') return null
  return ['MerchantsChannelPendingNotice', { jumpTabName: 'MerchantsChannelApplicationAgency' }]
}

export const VISIT_KINDS = ['share', 'view', 'stay'].flatMap(act =>
  ['merchant', 'product', 'clerk'].map(thing => `${act}_${thing}`),
)

/** Selects the statistics of a visitor as a customer, or else those of the visited card. */
export const statisticsOf = ({ userId, customerId, merchantCode, clerkId }: Payload): object =>
  userId && customerId && merchantCode ? { userId, customerId, merchantCode } : { clerkId }

const BANNERS: Table = {
  order_merchant: storeOrder,
  order_customer: customerOrder,
  im_single: data => ['IMSingleChatPage', { data }],
  im_group: data => ['IMGroupChatPage', { data }],
  release_product: goods,
  newEvent: payload => (payload.typeCode ? goods(payload) : null),
  release_news: ({ merchantCode, newsId }) => ['MerchantNewsDetail', { code: merchantCode, newsId }],
  clerkApply: ({ merchantCode }) => [
    'MerchantsChannelPendingNotice',
    { jumpTabName: 'MerchantsChannelPendingNoticeClerkApplyList', merchantCode },
  ],
  live: ({ merchantUserId, merchantCode }) => [
    'LivePalyRoomView',
    { userId: merchantUserId, code: merchantCode },
  ],
  ...each(VISIT_KINDS.join(' '), payload => ['Statistics', statisticsOf(payload)]),
  notification_center: () => ['MessageService'],
  merchant_order_center: () => ['MerchantOrderManager'],
  customer_order_center: () => ['CustomerOrderManager'],
  type_income: () => ['WalletSettlementWaitingBill'],
  ...each('merchantCheckInApply merchantDocsAuditDisagree', () => ['MerchantInfoAuditEdit']),
  ...each('promoterTips promoterIncome promoterAgree partnerAgree partnerCancel', () => ['MinePromoter']),
  promoterDisagree: () => ['MinePromoterApply'],
  ...each('newProduct closeProduct', source),
  updateProductInfo: agentGoods,
  newProductAgent: agencyApplication,
  ...each('productAgentAccepted productAgentAcceptedAll', payload =>
    ['store', 'agent'].includes(payload.role) ? cooperators(payload) : null,
  ),
}

/** Targets of message rows and opened pushes: those of the banners, further kinds, and two that need less in their payload. */
const MESSAGES: Table = {
  ...BANNERS,
  ...each(ORDER_TYPES.join(' '), payload => (payload.role === 'store' ? storeOrder : customerOrder)(payload)),
  ...each('newEvent updateEventPrice', goods),
  productAgentAccepted: cooperators,
  disableProduct: source,
  // The source can be applied for now.
  selfToAgentProduct: payload => source(payload) ?? agentGoods(payload),
  ...each('updateProductPrice merchantConfigValue', agentGoods),
  ...each('type_recharge type_pay type_refund type_withdraw', () => ['MineWallet']),
  ...each('videoAgree videoDisAgree', () => ['ShortVideoPage']),
  ...each(
    `merchantCheckIn merchantPay merchantCheckInAgree merchantPayRenew merchantPayUpgrade
    merchantChangeAuditAgree`,
    () => ['MineMerchantManage'],
  ),
  // The reasons stand beside the refused items.
  ...each('merchantDisagree merchantChangeAuditDisagree', () => ['MerchantInfoAuditEdit']),
  ...each('certificationCheckPass certificationCheckRefuse', () => ['MineAuthc']),
  protocolSignReload: () => ['ProtocolSign', { showTitleBar: true }],
  partnerDisagree: () => ['MineAgent'],
  clerkApplyAgree: ({ clerkId, merchantCode }) =>
    clerkId ? ['WorkCard', { id: clerkId, merchantCode }] : null,
}

const lookUp =
  (table: Table) =>
  (kind: string | undefined, payload?: Payload | null): RouteTarget | null =>
    kind && Object.hasOwn(table, kind) ? table[kind](payload ?? {}) : null

export const bannerTarget = lookUp(BANNERS)
export const messageTarget = lookUp(MESSAGES)
