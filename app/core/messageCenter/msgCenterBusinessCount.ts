import { messageCalls } from '../calls/messages'
import { emit } from '../events'
import { isMerchantCheckIn, MERCHANT_STATUS_PASTDUE } from '../merchantTypes'
import { service } from '../service'
import { d, save } from '../state'
import type { MessageCounters } from '../types/counters'
import { AGENT_EVENTS, SELF_EVENTS, SOURCES, STORE_ORDERS, USER_ORDERS } from './counters'
import { isBusiness, keepAll, keepCount, keepTotal, sum, withCounter } from './kept'

type Counters = Partial<MessageCounters>

const { productAgentSetRead, setSettlementMessageRead } = service({
  productAgentSetRead: messageCalls.productAgentSetRead,
  setSettlementMessageRead: messageCalls.setSettlementMessageRead,
})

const BILLS = {
  order: 'orderRevenueBillCount',
  merchant: 'promotionRevenueBillCount',
} as const

const dispatchGoods = (record: Counters) => {
  keepAll(record, SELF_EVENTS, 'msgCenter_onSelfEventCountChange')
  keepAll(record, AGENT_EVENTS, 'msgCenter_agentEventCountChange')
  keepTotal('msgCenter_eventMgrAllCount', sum(record, [...SELF_EVENTS, ...AGENT_EVENTS]))
}

const dispatchSources = (record: Counters) => {
  keepAll(record, SOURCES, 'msgCenter_productCountChange')
  const total = sum(record, SOURCES)
  if ((d.msgCenter_productMgrAllCount ?? 0) === total) return
  d.msgCenter_productMgrAllCount = total
  save('msgCenter_productMgrAllCount', total, () => emit('msgCenter_productMgrAllCount', total))
}

const dispatchStoreOrders = (record: Counters) => {
  keepAll(record, STORE_ORDERS, 'msgCenter_merchantOrderCountChange')
  keepTotal('msgCenter_orderBusinessAllCount', sum(record, STORE_ORDERS))
}

const dispatchUserOrders = (record: Counters) => {
  keepAll(record, USER_ORDERS, 'msgCenter_orderUserCountChange')
  keepTotal('msgCenter_orderUserAllCount', sum(record, USER_ORDERS))
}

const dispatchBills = (record: Counters) => {
  keepCount(record, 'orderRevenueBillCount', 'msgCenter_unread_walletBillCount')
  keepCount(record, 'promotionRevenueBillCount', 'msgCenter_unread_promotionWalletBillCount')
}

const totalOf = (record: Counters) => {
  const own = sum(record, [...USER_ORDERS, 'orderRevenueBillCount', 'promotionRevenueBillCount'])
  if (!isBusiness()) return own
  const expired = record.merchantTypeStatus === MERCHANT_STATUS_PASTDUE ? 1 : 0
  const unaudited = !record.dataStatus && isMerchantCheckIn() ? 1 : 0
  return (
    own + expired + unaudited + sum(record, [...SELF_EVENTS, ...AGENT_EVENTS, ...SOURCES, ...STORE_ORDERS])
  )
}

/** Updates the counters of the mine tab: goods, sources, orders, bills and the state of the enterprise. */
const dispatchMainMineTabMsgCount = (record: Counters): void => {
  if (isBusiness()) {
    dispatchGoods(record)
    dispatchSources(record)
    dispatchStoreOrders(record)
  }
  dispatchUserOrders(record)
  dispatchBills(record)
  if (isBusiness()) {
    keepCount(record, 'jobAdCount', 'msgCenter_jobAdCount')
    keepAll(record, ['merchantTypeStatus', 'dataStatus'], 'msgCenter_merchantInfoChange')
  }
  keepTotal('msgCenter_unread_bMainMineTab', totalOf(record))
}

export const msgCenterBusinessCount = {
  setMainMineTabMsgData: dispatchMainMineTabMsgCount,
  dispatchMainMineTabMsgCount,
  getProdcutPublishedCount: () => d.personalMsgTipsData.publishedProductCount ?? 0,
  getOrderRevenueBillCount: (record?: Counters) => record?.orderRevenueBillCount ?? 0,
  getPromotionRevenueBillCount: (record?: Counters) => record?.promotionRevenueBillCount ?? 0,
  getJobAdCount: (record?: Counters) => record?.jobAdCount ?? 0,
  productAgentSetRead: (params: Record<string, string | number>, done?: () => void) =>
    productAgentSetRead(params, () => done?.()),
  setSettlementRead: (mode: keyof typeof BILLS) =>
    setSettlementMessageRead({ mode, updateAudited: 1 }, () =>
      dispatchMainMineTabMsgCount(withCounter(BILLS[mode], () => 0)),
    ),
}
