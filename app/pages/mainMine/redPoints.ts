import { isMerchantCheckIn, MERCHANT_STATUS_PASTDUE } from '../../core/merchantTypes'
import { d } from '../../core/state'

/** Events after which red points or order counts differ. */
export const COUNTER_EVENTS = [
  'msgCenter_unread_promotionWalletBillCount',
  'msgCenter_orderBusinessAllCount',
  'msgCenter_eventMgrAllCount',
  'msgCenter_productMgrAllCount',
  'msgCenter_merchantInfoChange',
  'msgCenter_orderUserCountChange',
] as const

export type RedPoints = Record<string, number | boolean | undefined>

/** What waits behind the entries of the workbench, by their labels. */
export const redPoints = (): RedPoints => {
  const tips = d.personalMsgTipsData
  return {
    '红点-我的收益': tips.orderRevenueBillCount,
    '红点-推广收益': tips.promotionRevenueBillCount,
    '红点-订单管理': d.msgCenter_orderBusinessAllCount,
    '红点-商品管理': d.msgCenter_eventMgrAllCount,
    '红点-货源管理': d.msgCenter_productMgrAllCount,
    '红点-企业续费': Number(tips.merchantTypeStatus) === MERCHANT_STATUS_PASTDUE,
    '红点-企业信息': Number(tips.dataStatus) === 0 && isMerchantCheckIn(),
  }
}
