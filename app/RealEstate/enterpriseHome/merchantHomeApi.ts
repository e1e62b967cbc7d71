import { failed } from '../../core/answer'
import type { Answer } from '../../core/call'
import { cardPageCalls } from '../../core/calls/cardHolder'
import { enterpriseFactCalls } from '../../core/calls/enterpriseFacts'
import { goodsCalls } from '../../core/calls/goods'
import { libraryCalls } from '../../core/calls/library'
import type { HomeRecord } from '../../core/calls/merchantHome'
import { merchantHomeCalls } from '../../core/calls/merchantHome'
import { merchantPayCalls } from '../../core/calls/merchantPay'
import { merchantCalls } from '../../core/calls/merchants'
import { newsTypeCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { storage } from '../../core/storage'

export const merchantHomeApi = service({
  ...merchantHomeCalls,
  getMerchantInfo: merchantHomeCalls.merchantInfoEvent,
  getMerchantStatus: merchantCalls.merchantStatus,
  merchantNewsPageAsync: merchantCalls.bizUserMerchantNewPage,
  merchantFavoriteCount: enterpriseFactCalls.merchantFavoriteCount,
  merchantHavePayServiceList: merchantPayCalls.merchantHavePayServiceList,
  eventFastHomePageAsync: goodsCalls.eventFastHomePage,
  eventFastPage: goodsCalls.eventFastPage,
  eventType_eventTypeListget: goodsCalls.eventType_eventTypeListget,
  productPage: goodsCalls.productPage,
  bizUserMerchantNewPublishedTypeList: newsTypeCalls.bizUserMerchantNewPublishedTypeList,
  getCountByParentUser: cardPageCalls.countByParentUserIdAndCode,
  getFolderAppDir: libraryCalls.getFolderAppDir,
})

/** Loads the home record, and keeps its enterprise on the phone. A record without an enterprise is a failure. */
export const loadHome = async (merchantCode: string): Promise<Answer<HomeRecord>> => {
  const answer = await merchantHomeApi.getMerchantInfo({ merchantCode, userId: d.user?.id })
  if (!answer.success) return answer
  if (!answer.data.merchant) return failed(answer.status, answer.resultCode, '')
  storage.setItem(`merchant${merchantCode}`, JSON.stringify(answer.data.merchant))
  return answer
}

/** Null when the platform does not say. */
export const hasVipSystem = async (merchantCode: string): Promise<boolean | null> => {
  const { success, data } = await merchantHomeApi.merchantHavePayServiceList({ merchantCode })
  return success ? Boolean(data?.some(({ serviceCode }) => serviceCode === 'merchant.vip.system')) : null
}
