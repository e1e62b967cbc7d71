import { type EventName, emit } from '../core/events'
import { opener } from '../core/routing/open'
import { d } from '../core/state'
import type { OrderPush } from '../core/types/pushes'
import { judgeIsEstate } from '../core/utils/productLabels'

/** A push may be opened while another screen is still opening, so the guard against double taps must not drop it. */
const open = opener('navigateAuto')

/** Where an opened push leads. The routes stand here; a push only brings their values. */
type Opening = (data: any) => void

const agentGoods: Opening = () => open('GroupGoodsManagement', { jumpTabName: 'PageAgentGoods' })
const source: Opening = data =>
  data?.productCode && open('GroupGoodsDetail', { productCode: data.productCode })
const promoter: Opening = () => open('MinePromoter')
const cards: Opening = () => emit('mainTabJumpTo')
const shortVideo: Opening = () => open('ShortVideoManager')

const agency: Opening = data => {
  if (data?.role === 'agent') agentGoods(data)
  if (data?.role === 'store') {
    open('MerchantsChannelPendingNotice', { jumpTabName: 'MerchantsChannelApplicationAgency' })
  }
}

const cardApplication: Opening = data =>
  open('MerchantsChannelPendingNotice', {
    jumpTabName: 'MerchantsChannelPendingNoticeClerkApplyList',
    merchantCode: data?.merchantCode,
  })

const goods: Opening = data =>
  data?.eventCode &&
  open(judgeIsEstate(data.typeCode), { eventCode: data.eventCode, typeCode: data.typeCode })

const wallet: Opening = () => open('MineWallet')

/** Opens the order on the side of whoever looks. */
export const openOrder = (push?: OrderPush | null): void => {
  if (!d.user || !push?.orderCode) return
  const name = push.role === 'store' ? 'MerchantOrderDetail' : 'CustomerOrderDetail'
  open(name, { orderCode: push.orderCode })
}

export const PUSH_OPENINGS: Partial<Record<EventName, Opening>> = {
  orderNotificationOpen: openOrder,
  type_rechargeOpen: wallet,
  type_payOpen: wallet,
  type_refundOpen: wallet,
  type_withdrawOpen: wallet,
  type_incomeOpen: () => open('WalletSettlementWaitingBill'),
  newProductAgentOpen: agency,
  productAgentAcceptedOpen: data =>
    open('MerchantsChannelCooperator', { jumpTabIndex: data?.role === 'store' ? 1 : 0 }),
  newProductOpen: source,
  closeProductOpen: source,
  updateProductInfoOpen: agentGoods,
  selfToAgentProductOpen: agentGoods,
  newEventOpen: goods,
  updateEventPriceOpen: goods,
  promoterIncomeOpen: promoter,
  promoterAgreeOpen: promoter,
  promoterTipsOpen: promoter,
  clerkApplyOpen: cardApplication,
  clerkApplyAgreeOpen: cards,
  clerkApplyDisagreeOpen: cards,
  goodsManageNotificationOpen: agentGoods,
  videoAgreeOpen: shortVideo,
  videoDisAgreeOpen: shortVideo,
}
