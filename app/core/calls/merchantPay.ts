import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  params,
  post,
  REMOTE_URL,
} from '../call'
import type {
  BoughtServiceItem,
  CheckinTypeEntry,
  FeeQuery,
  MerchantFeeInfo,
  MerchantServiceItem,
  PayStepInfo,
  TypeFunction,
  TypeOption,
} from '../types/fees'

const ROOT = `${REMOTE_URL}/merchant/pay`
const nothing = (_: object | null) => ({})
const feeCall = (name: string) => get(`${ROOT}/${name}/fee`, params<FeeQuery>, gives<MerchantFeeInfo>)

/** Prices and open orders of the paid membership. The payments are in `payCalls`. */
export const merchantPayCalls = {
  merchantPayCheckInInfo: feeCall('checkin'),
  merchantRenewFeeInfo: feeCall('renew'),
  merchantUpgradeFeeInfo: feeCall('upgrade'),
  merchantServicesFeeInfo: feeCall('service'),
  merchantTypeBuyInfo: feeCall('type'),
  merchantPayCheckInList: get(`${ROOT}/checkin/list`, nothing, givesList<CheckinTypeEntry>),
  merchantRenewFeeList: get(`${ROOT}/renew/list`, nothing, givesList<TypeOption>),
  merchantUpgradeFeeList: get(`${ROOT}/upgrade/list`, nothing, givesList<TypeOption>),
  /** With a `merchantType` also the gifts that come with its fee. */
  merchantPayServiceList: get(
    `${ROOT}/service/list`,
    params<{ type: 'merchant'; merchantType?: string }>,
    givesList<MerchantServiceItem>,
  ),
  merchantHavePayServiceList: get(
    `${ROOT}/service/bought`,
    params<{ merchantCode?: string }>,
    givesList<BoughtServiceItem>,
  ),
  merchantPayStepInfo: get(`${ROOT}/step/info`, nothing, givesOrNull<PayStepInfo>),
  merchantPayCancel: post(`${ROOT}/cancel`, nothing, givesNothing),
  merchantPayOfflineCancel: post(`${ROOT}/offline/cancel`, nothing, givesNothing),
  biz_resident_function_page_filter: get(
    `${REMOTE_URL}/biz/resident/function/page`,
    params<{ index: number; limit: number; merchantType: string }>,
    givesPage<TypeFunction>,
  ),
}
