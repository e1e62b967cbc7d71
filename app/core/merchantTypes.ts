import { getMerchantTypeName, isCurrentMerchantType, type MerchantType } from './merchantTypeNames'
import { d } from './state'
import type { User } from './types/user'

export { getMerchantTypeName, isCurrentMerchantType, type MerchantType }

/** The types whose functions a type includes. */
const INCLUDES: Record<MerchantType, MerchantType[]> = {
  '365': ['365'],
  '365store': ['365store'],
  merchant: ['365store', 'merchant'],
  channel: ['365store', 'merchant', 'channel'],
  channelPro: ['365store', 'merchant', 'channel', 'channelPro'],
  ultimate: ['365store', 'merchant', 'channel', 'ultimate'],
  mainStore: ['365store', 'merchant', 'channel', 'ultimate', 'mainStore'],
  branchStore: ['branchStore'],
  official: ['official'],
}

export const MERCHANT_STATUS_NOT = -1
export const MERCHANT_STATUS_LOGOUT = 0
export const MERCHANT_STATUS_PSAA = 1
export const MERCHANT_STATUS_AUDIT = 2
export const MERCHANT_STATUS_PASTDUE = 3
export const MERCHANT_STATUS_FAIL = 4

/** Shown when a business function is refused because of the enterprise's state. */
export const STATUS_TEXT: Record<number, string> = {
  [MERCHANT_STATUS_NOT]: '企业入驻待支付，暂时不能使用该功能',
  [MERCHANT_STATUS_LOGOUT]: '企业已注销，不能使用该功能',
  [MERCHANT_STATUS_AUDIT]: '企业审核中，暂时不能使用该功能',
  [MERCHANT_STATUS_PASTDUE]: '您的企业入驻时间已到期，暂时不能使用该功能',
  [MERCHANT_STATUS_FAIL]: '企业审核未通过，暂时不能使用该功能',
}

/** Notices about the audit of the enterprise's data, and the button that leads to the data. */
export const CHECKING_TEXT = [
  '您的企业资料尚未完善，完善并通过审核后即可使用该功能',
  '您的入驻类型正在审核，请先完善企业资料',
  '您的入驻类型正在审核，审核通过后即可使用该功能',
  '您的入驻类型审核未通过，请修改企业资料后重新提交',
]
export const CHECKING_BUTTOM_TEXT = ['去完善', '去完善', '查看资料', '去修改']

type Type = string | null | undefined

export const merchantHavePermission = (type: Type, required: MerchantType): boolean =>
  isCurrentMerchantType(type) && INCLUDES[type].includes(required)

const CHECKED_IN = [
  MERCHANT_STATUS_PSAA,
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_FAIL,
]

export const isMerchantCheckIn = (): boolean =>
  isCurrentMerchantType(d.user?.merchantType) && CHECKED_IN.includes(Number(d.user?.merchantTypeStatus))

export const isSale365 = (): boolean => d.user?.assetMark === 'data_analysis'
export const is365StoreSale365 = (): boolean => d.user?.merchantType === '365store' && !isSale365()

const isBranchOr = (type: Type, required: MerchantType) =>
  type === 'branchStore' || merchantHavePermission(type, required)

export const hasGroupApplyPermission = (): boolean => isBranchOr(d.user?.merchantType, 'merchant')
export const hasIMPermission = (type: Type): boolean => isBranchOr(type, 'merchant')
export const hasLivePermission = hasIMPermission
export const hasProductSourceAgentPermission = hasIMPermission
export const hasRaderPermission = (type: Type): boolean => isBranchOr(type, 'ultimate')

const isOneOf = (type: Type, ...types: MerchantType[]) => types.includes(type as MerchantType)

export const hasiNavStaticeAuth = (type: Type): boolean =>
  isOneOf(type, '365', 'ultimate', 'mainStore', 'branchStore')
export const hasNavMainStoreMap = (type: Type): boolean => isOneOf(type, 'mainStore', 'branchStore')
export const NO_UPGRADE = '当前角色不能升级'
export const merchantCanUpgrade = (): boolean => Boolean(d.user?.myMerchant?.upgradeAble)
export const hasPersisionBuy365 = (): boolean => Boolean(d.user?.myBuy365)
export const hasPersisionMemberRecharge = (type: Type): boolean => type !== '365store'
export const hasPersisionShortVideo = (type: Type): boolean => type !== '365'
export const isMerchantStatusAble = (status: unknown): boolean => status === MERCHANT_STATUS_PSAA

/** Names as invitations show them. */
export const name = (user?: Pick<User, 'nickname'> | null): string => (user ? user.nickname : '--')

export const merchantName = (
  record?: { name?: string; userNickname?: string; userName?: string; userPhone?: string } | null,
): string => record?.name || record?.userNickname || record?.userName || record?.userPhone || '--'

/** The user's enterprise is a brand in force. Only such a one decides agency applications. */
export const isChannelStatus = (): boolean =>
  merchantHavePermission(d.user?.merchantType, 'channel') &&
  d.user?.merchantTypeStatus === MERCHANT_STATUS_PSAA

/** The user's enterprise is in force or past due. */
export const isCheckedIn = (): boolean =>
  [MERCHANT_STATUS_PSAA, MERCHANT_STATUS_PASTDUE].includes(Number(d.user?.merchantTypeStatus))
