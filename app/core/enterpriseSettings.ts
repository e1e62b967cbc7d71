import { branchCalls } from './calls/branches'
import { enterpriseCalls } from './calls/enterprise'
import { service } from './service'
import { isCurrent, sessionNumber } from './session'
import { d, save } from './state'
import { toast } from './toast'
import { IsOfficeMerchant, officialTags } from './utils/enterpriseLabels'

const { bizMerchantConfigValueGet, merchantInfoAuditEvent } = service({
  bizMerchantConfigValueGet: branchCalls.configValue,
  merchantInfoAuditEvent: enterpriseCalls.merchantInfoAuditEvent,
})

/** Notes whether the user's enterprise belongs to public affairs. */
export const getIsPublicMerchant = (): void => {
  const tagCode = d.user?.merchantTagCode
  if (tagCode && officialTags().length) save('isPublicTagCode', IsOfficeMerchant(tagCode))
}

/** Loads how long the videos of the enterprise may be, in seconds. */
export const loadVideoConfig = async (merchantCode = ''): Promise<void> => {
  const session = sessionNumber()
  const answer = await bizMerchantConfigValueGet({
    merchantCode,
    type: 'merchant',
    code: 'merchant.video.time',
  })
  if (!isCurrent(session)) return
  d.videoUploadTime = d.isPublicTagCode ? 5 : 1
  if (answer.success && answer.data?.value) await save('videoTime', Number(answer.data.value))
}

/** Functions that an enterprise buys, by the code of their product. */
const FEATURES = {
  original: 'merchant.order.show.original',
  product: 'merchant.order.show.product',
  live: 'merchant.home.live',
  rank: 'merchant.home.rank',
  advert: 'merchant.home.advert',
  news: 'merchant.home.news',
  staffing: 'merchant.staffing',
  rebate: 'merchant.order.show.rebate',
} as const

/** Tells the user when the enterprise has not bought a function. Answers whether it may be used. */
export const promptForPublicTraffic = async (feature: keyof typeof FEATURES): Promise<boolean> => {
  const answer = await merchantInfoAuditEvent()
  if (!answer.success) return false
  const code = FEATURES[feature]
  const { checkProducts, products } = answer.data ?? {}
  const isBought = products?.some((product: { code: string }) => product.code === code)
  const tip = checkProducts?.find((product: { code: string }) => product.code === code)?.checkTips
  const isRefused = Boolean(tip) && !isBought
  if (isRefused) toast(tip, 5000)
  return !isRefused
}
