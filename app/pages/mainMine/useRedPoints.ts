import { useData } from '../../core/hooks/useData'
import { isMerchantCheckIn, MERCHANT_STATUS_PASTDUE } from '../../core/merchantTypes'

export type RedPoints = Record<string, number | boolean | undefined>

/** What waits behind the entries of the workbench, by their labels. */
export const useRedPoints = (): RedPoints => {
  const tips = useData('personalMsgTipsData')
  return {
    '红点-我的收益': tips.orderRevenueBillCount,
    '红点-推广收益': tips.promotionRevenueBillCount,
    '红点-订单管理': useData('msgCenter_orderBusinessAllCount'),
    '红点-商品管理': useData('msgCenter_eventMgrAllCount'),
    '红点-货源管理': useData('msgCenter_productMgrAllCount'),
    '红点-企业续费': Number(tips.merchantTypeStatus) === MERCHANT_STATUS_PASTDUE,
    '红点-企业信息': Number(tips.dataStatus) === 0 && isMerchantCheckIn(),
  }
}
