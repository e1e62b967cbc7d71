import { afterSaleStatus, orderStatus } from '../core/types/order'
import { asksRefund } from '../core/utils/orderLines'
import type { OrderFacts } from './orderFacts'
import { IsAgentStockUp } from './orderParties'

/** The look of a button: filled, outlined in the main colour, outlined in grey, or its text alone. */
export type ActionLook = 'blue' | 'blue_border' | 'gray' | 'plain'

interface Rule {
  text: string | ((facts: OrderFacts) => string)
  look: ActionLook | ((facts: OrderFacts) => ActionLook)
  when: (facts: OrderFacts) => boolean
}

const inDetail = ({ place }: OrderFacts) => place === 'detail'
const isOver = ({ status }: OrderFacts) => status === orderStatus.completed || status === orderStatus.refunded
const isAlive = ({ status }: OrderFacts) => status !== orderStatus.cancelled

const answersClaim = ({ status, claim, toShop, isSupplier, isSupplierOnly }: OrderFacts) => {
  // The questions before an answer name the money.
  if (!claim || !asksRefund(claim) || (status !== orderStatus.paid && status !== orderStatus.afterSale))
    return false
  return claim.status === afterSaleStatus.applied && (toShop ? !isSupplierOnly : isSupplier)
}

/** Every button of an order: what it says, how it looks, and when it stands there. */
export const rules = {
  pay: { text: '立即支付', look: 'blue', when: ({ status }) => status === orderStatus.unpaid },
  cancel: { text: '取消订单', look: 'gray', when: ({ status }) => status === orderStatus.unpaid },
  showCode: {
    text: '出示券码',
    look: 'blue_border',
    when: ({ isPaid, kind, isCollected, order }) =>
      isPaid && (kind === 'service' || (isCollected && !IsAgentStockUp(order))),
  },
  receive: {
    text: '确认收货',
    look: 'blue_border',
    when: ({ isPaid, isDelivered, isSent }) => isPaid && isDelivered && isSent,
  },
  contactSeller: {
    text: '联系卖家',
    look: 'gray',
    when: facts => isAlive(facts) && (inDetail(facts) || facts.status !== orderStatus.unpaid),
  },

  writeOff: {
    text: '扫码核销',
    look: 'blue_border',
    when: ({ isPaid, kind, order, isCollected, isSupplier, isSeller, isSent }) => {
      if (!isPaid || order.addressType !== 'merchant') return false
      if (kind === 'service') return isSupplier
      return isCollected && isSeller && (isSupplier || (isSent && order.isSigned !== 0))
    },
  },
  sign: {
    text: '签收',
    look: 'blue_border',
    when: ({ isPaid, isCollected, isAgentOnly, isSent, order }) =>
      isPaid && isCollected && isAgentOnly && isSent && order.isSigned === 0,
  },
  ship: {
    text: ({ isSent }) => (isSent ? '修改物流单' : '发货'),
    look: 'blue',
    when: ({ isPaid, kind, isCollected, isSupplier, isSeller, isSent, place, order }) =>
      isPaid &&
      kind === 'logistics' &&
      isSupplier &&
      (isSeller ? !isCollected : order.isSigned !== 1) &&
      (!isSent || place === 'delegated'),
  },
  enterSerialCode: {
    text: '输入串码',
    look: 'blue_border',
    when: ({ isPaid, kind, isSupplier }) => isPaid && kind === 'virtual' && isSupplier,
  },
  finish: {
    text: '确认收货',
    look: facts => (inDetail(facts) ? 'blue_border' : 'blue'),
    when: facts =>
      facts.isPaid &&
      facts.isDelivered &&
      facts.toShop &&
      !facts.isSupplierOnly &&
      (facts.isSent || !inDetail(facts)),
  },

  agree: { text: '同意', look: 'blue_border', when: answersClaim },
  refuse: { text: '拒绝', look: 'gray', when: answersClaim },
  sendBack: {
    text: facts => (inDetail(facts) && facts.hasProof ? '修改物流单号' : '上传寄回凭证'),
    look: facts => (facts.role === 'merchant' && !inDetail(facts) ? 'blue' : 'blue_border'),
    when: ({ status, role, place, isPaid, sendsBack }) =>
      sendsBack &&
      (status === orderStatus.afterSale || (isPaid && role === 'merchant' && place === 'detail')),
  },
  takeBack: {
    text: '确认收到退货',
    look: 'blue_border',
    when: ({ status, claim, isReturn, isSupplier, hasProof }) =>
      (status === orderStatus.paid || status === orderStatus.afterSale) &&
      isReturn &&
      isSupplier &&
      hasProof &&
      claim!.status >= afterSaleStatus.accepted &&
      claim!.status <= afterSaleStatus.returning,
  },

  contactBuyer: {
    text: '联系买家',
    look: 'gray',
    when: facts => isAlive(facts) && (!facts.isSupplierOnly || facts.place === 'delegated'),
  },
  contactSupplier: { text: '联系厂家', look: 'gray', when: facts => isAlive(facts) && facts.isAgentOnly },
  contactAgent: { text: '联系代理', look: 'gray', when: facts => isAlive(facts) && facts.isSupplierOnly },
  hide: { text: facts => (inDetail(facts) ? '删除订单' : '删除'), look: 'gray', when: isOver },
} satisfies Record<string, Rule>
