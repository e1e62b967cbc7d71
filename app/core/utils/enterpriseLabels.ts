import {
  getMerchantTypeName,
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_FAIL,
  MERCHANT_STATUS_NOT,
  MERCHANT_STATUS_PASTDUE,
} from '../merchantTypes'
import { d } from '../state'
import type { Tag } from '../types/basics'

/** The longest company name that a check-in accepts. */
export const maxMerchantNameLength = 50
export const UltimateStringName = getMerchantTypeName('ultimate')

const BLOCKED: Record<number, string> = {
  [MERCHANT_STATUS_NOT]: '企业待支付',
  [MERCHANT_STATUS_AUDIT]: '企业审核中',
  [MERCHANT_STATUS_PASTDUE]: '企业已过期',
  [MERCHANT_STATUS_FAIL]: '企业审核未通过',
}

interface Enterprise {
  headimg?: string
  bgUrls?: string[]
  merchantType?: string
  merchantTypeStatus?: number
  status?: number | null
  hidden?: number
}

/** Why an enterprise may not share or recruit; "" when it may. */
export const getMerchantStatusString = (record?: Enterprise | null): string =>
  BLOCKED[Number(record?.merchantTypeStatus ?? record?.status)] ?? ''

export const getMerchantStatus = (record?: Enterprise | null) =>
  record && {
    checkInType: record.merchantType,
    isChannel: record.merchantType === 'channel' || record.merchantType === 'channelPro',
    status: record.status,
  }

export const getMerchantInfoHeadimg = (record?: Enterprise | null): string =>
  record?.headimg || record?.bgUrls?.[0] || ''

/** A home page can be entered while its enterprise exists and is on the shelf. */
export const checkIsShowEnter = (record?: Enterprise | null): boolean =>
  Boolean(record) && record?.hidden !== 1 && Number(record?.status) > 0

/** Personal shops carry their type in front of the name; lists show the name alone. */
export const filter365Name = (name?: string | null): string => (name ?? '').replace(/^365(store)?[-_:：]/, '')

/** The industries of public affairs; none until the industry tree is there. */
export const officialTags = (): Tag[] =>
  d.tagMerchantList?.subs?.find(tag => tag.code === 'official')?.subs ?? []

export const IsOfficeMerchant = (tagCode?: string | null): boolean =>
  officialTags().some(tag => tag.code === tagCode)
