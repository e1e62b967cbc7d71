/** The check-in types of enterprises, as the server names them, with their display names. */
const NAMES = {
  '365': '智能名片',
  '365store': '智能小店',
  official: '公共事务',
  merchant: '企业',
  channel: '品牌厂家',
  channelPro: '品牌厂家专业版',
  ultimate: '品牌旗舰店',
  mainStore: '智控旗舰店',
  branchStore: '智控分店',
} as const

export type MerchantType = keyof typeof NAMES

type Type = string | null | undefined

export const isCurrentMerchantType = (type: Type): type is MerchantType =>
  typeof type === 'string' && Object.hasOwn(NAMES, type)

export const getMerchantTypeName = (type: Type): string =>
  isCurrentMerchantType(type) ? NAMES[type] : '企业'
