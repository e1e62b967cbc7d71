import { allowed } from './permissionPrompt'
import { openView } from './routing/open'
import { openFor } from './routing/openFor'
import { toast } from './toast'
import type { StepInfo } from './types/user'
import { DAY } from './utils/dates'

/** Keys of the check-in types, and their codes. */
export const checkinTypes = {
  merchant: 'merchant',
  channel: 'channel',
  channelPro: 'channelPro',
  personal365: '365',
  personal365store: '365store',
  official: 'official',
  ultimate: 'ultimate',
  mainStore: 'mainStore',
  branchStore: 'branchStore',
} as const

/** How a check-in fee is paid. */
export const stepOnlineOnce = 'stepOnlineOnce'
export const stepOnlineMore = 'stepOnlineMore'
export const stepDeposit = 'stepDeposit'
export const stepOfflineOnce = 'stepOfflineOnce'

export const auditStatusNot = 0
export const auditStatusFail = -1
export const auditStatusPass = 1
export const auditStatusProgress = 2

const AUDITED = [
  'natureAudit',
  'headimgAudit',
  'albumBgAudit',
  'nameAudit',
  'shortNameAudit',
  'tagCodeAudit',
  'addrAudit',
  'inchargeAudit',
  'inchargePhoneAudit',
  'docsAudit',
]

const TYPE_WORDS: Record<string, string> = {
  channel: '品牌',
  channelPro: '品牌专业版',
  official: '',
  ultimate: '品牌旗舰店',
  mainStore: '智控旗舰店',
  branchStore: '智控分店',
}

export const getCheckinTypeStr = (type?: string | null): { merchantName: string } => ({
  merchantName: TYPE_WORDS[type ?? ''] ?? '企业',
})

export const getItemsAuditStatusArr = (record?: Record<string, any> | null): number[] =>
  record ? AUDITED.map(item => record[item]) : []

/** A pay step is open for seven days. */
export const getPayStepEndTime = (start?: number | null): number => (start ? start + 7 * DAY : Date.now())

export const getCheckinType = (record?: { merchantType?: string } | null): string =>
  record?.merchantType || checkinTypes.merchant

export const isMerchantNature = (record?: { merchantType?: string; nature?: number } | null): 0 | 1 =>
  record?.merchantType === 'merchant' && record.nature === 0 ? 0 : 1

export const isUnfinished = (step?: StepInfo | null): step is StepInfo => Boolean(step) && step?.status !== 1

export const isOffline = (step: StepInfo): boolean =>
  step.stepType === stepDeposit || step.stepType === stepOfflineOnce

export const isOnline = (step: StepInfo): boolean =>
  step.stepType === stepOnlineMore || step.stepType === stepOnlineOnce

/** Leads back to a payment that was left half done. */
export const stepTypeJumpPage = (step?: StepInfo | null): void => {
  if (!isUnfinished(step)) return
  if (isOffline(step)) {
    toast('您有未支付的线下支付订单')
    openView('CorporateAccountInformation')
  } else if (step.stepType === stepOnlineMore) {
    toast('您有未完成的线上支付订单')
    openView('PaymentStepInfo')
  }
}

export const openIdCardCamera = async (
  bIsFront: boolean,
  onPress: (picture: string) => void,
): Promise<void> => {
  const path = (await allowed(['camera'])) && (await openFor('CheckInIdCardCamera', { bIsFront }))
  if (path) onPress(path)
}
