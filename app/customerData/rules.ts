import type { Answer, Page } from '../core/call'
import { integer, type Numeric } from '../core/utils/numbers'
import { truncatedString } from '../core/utils/texts'
import type { ListQuery } from './calls'
import type { CustomerParams, Entry, MemberEntry, RadarRole, ThingType } from './types'

export const NETWORK_TROUBLE = '网络异常，请稍后重试'

export const roleClass = (role?: RadarRole | number): 'owner' | 'business' | 'shared' | 'other' => {
  const text = String(role)
  if (text === '2' || text === 'merchant_owner') return 'owner'
  if (text === '1' || text === 'clerk_manager') return 'business'
  return text === '0' || text === 'clerk_normal' ? 'shared' : 'other'
}

/** Whether somebody looks as a partner of the enterprise: an income is then his commission. */
export const isPartner = (role?: RadarRole): boolean => ['business', 'shared'].includes(roleClass(role))

export const roleLabel = (role?: RadarRole): string =>
  ({ owner: '商家', business: '事业合伙人', shared: '共享合伙人', other: '' })[roleClass(role)]

const THINGS: Record<ThingType, string> = {
  live: '直播',
  clerk: '名片',
  merchant: '商铺',
  news: '动态',
  order: '商品',
  datum: '资料',
}

export const visitLabel = (type?: ThingType): string => (type && THINGS[type]) ?? ''
export const shareLabel = (type?: ThingType): string => visitLabel(type) && `${visitLabel(type)}分享`

export const clientLabel = (client?: string): string => {
  if (!client) return ''
  return client === 'h5' ? 'h5查看' : client === 'wxapp' ? '小程序查看' : 'app查看'
}

/** Yuan without trailing zeros. */
export const plainYuan = (fen: Numeric): number => integer(fen) / 100

export const shortPhone = (phone?: string): string => phone?.slice(0, 11) ?? ''

export const isMember = (entry: Entry): entry is MemberEntry => {
  const { type, role } = entry as MemberEntry
  return type === 'agent' || (role !== undefined && role !== null)
}

export const memberName = ({ type, merchantName, name }: Partial<MemberEntry>): string =>
  (type === 'agent' ? merchantName : name) ?? ''

/** The address that a detail brought, whole; until then the beginning of the entry's. */
export const memberAddress = (entry: Partial<MemberEntry>, detail?: Partial<MemberEntry>): string => {
  const addressOf = ({ type, address, addr }: Partial<MemberEntry>) =>
    (type === 'agent' ? address : addr) ?? ''
  return detail?.addr ? addressOf(detail) : truncatedString(addressOf(entry), 15)
}

export interface Series {
  labels: string[]
  series: { name?: string; values: number[] }[]
}

/** Day records as a chart draws them. `date` names the field whose text begins with "YYYY-MM-DD". */
export const seriesOf = <Day>(
  days: Day[] | undefined,
  date: keyof Day,
  ...bars: [name: string, value: (day: Day) => number][]
): Series => ({
  labels: (days ?? []).map(day => String(day[date]).slice(5, 10)),
  series: bars.map(([name, value]) => ({ name, values: (days ?? []).map(value) })),
})

export const listQuery = (
  merchantCode: string | undefined,
  limit: number,
  orderValue: ListQuery['orderValue'] = 'amount',
  index = 1,
): ListQuery => ({
  merchantCode: merchantCode ?? '',
  index,
  limit,
  orderBy: 'desc',
  orderValue,
})

export const AGENT_GOODS = { merchant_type: 'store', code_type: 'event' } as const

export const recordsQuery = (
  { customerInfo, identifierModel }: Partial<CustomerParams>,
  limit: number,
  index = 1,
) => ({
  ...listQuery(customerInfo?.merchantCode, limit, 'time', index),
  customerId: customerInfo?.customerId ?? '',
  userId: identifierModel?.userId ?? customerInfo?.userId,
  userType: roleClass(identifierModel?.role) === 'owner' ? ('2' as const) : ('1' as const),
})

/** The rows of a list's answer; none after a failure. */
export const rowsOf = <T>(answer: Answer<Page<T> | null>): T[] => (answer.success && answer.data?.list) || []
