/** "2" the owner, "1" a business partner, "0" a shared partner; or their long forms. */
export type RadarRole = string

/** The enterprise that is looked at, and the member who looks. */
export interface IdentifierModel {
  merchantCode?: string
  userId?: string
  role?: RadarRole
}

/** 2 is the enterprise's own view, 1 a partner's. */
export type PageFrom = 1 | 2

/** All money of the radar's records is in fen. */
export interface CustomerEntry {
  customerId: string
  merchantCode: string
  /** The partner to whom the customer belongs. */
  userId?: string
  customer?: string
  customerHeadimg?: string
  phone?: string
  addr?: string
  amount?: number
  merchant_income?: number
  clerk_income?: number
  /** How many customers came through him. */
  userCount?: number
  orderCount?: number
  shares?: number
}

/** A partner, or with the type "agent" a store that sells the enterprise's goods. */
export interface MemberEntry {
  userId: string
  merchantCode: string
  role?: RadarRole
  type?: 'agent'
  /** An agent's own store code. */
  slaveMerchant?: string
  name?: string
  merchantName?: string
  headImg?: string
  phone?: string
  addr?: string
  address?: string
  customerNum?: number
  orderCount?: number
  amount?: number
  orderShares?: number
  liveShares?: number
  agentProductCount?: number
  storeIncome?: number
}

export type Entry = CustomerEntry | MemberEntry

export type BranchEntry = Pick<
  MemberEntry,
  'merchantName' | 'headImg' | 'phone' | 'address' | 'amount' | 'orderCount'
> & {
  userCount?: number
}

export interface GoodsEntry {
  title?: string
  headImg?: string
  orderCount?: number
  amount?: number
  shares?: number
}

export type ThingType = 'live' | 'clerk' | 'merchant' | 'news' | 'order' | 'datum'

export interface VisitRecord {
  type?: ThingType
  text?: string
  time?: number
  views?: number
}

/** One person of the chain of shares that led to a customer. */
export interface SourceLevel {
  customer: string
  role?: RadarRole
  client?: string
  type?: ThingType
}

type Counts = { dayTime: string; count: number }[]
type Incomes = { dayTime: string; income: number }[]

export interface OrderChart {
  order?: { date: string; down_count: number; pay_count: number }[]
  firstAndRepeatStatus?: number
  attract?: { date: string; firstBuy_count: number; repeatBuy_count: number }[]
}

export interface CustomerChart {
  customerPayList?: { dayTime: string; amount: number }[]
  /** `data` holds the date. */
  shareList?: { data: string; share: number }[]
}

export type Usage = Partial<Record<'order_views' | 'live_views' | 'order_shares' | 'clerk_shares', number>>

export interface CustomerDetail
  extends Pick<CustomerEntry, 'customer' | 'customerHeadimg' | 'phone' | 'addr'> {
  /** Names the chain of his sources; empty when he came by himself. */
  batch?: string[]
  /** His latest visit. */
  loginTime?: number
  /** What he looked at first. */
  type?: ThingType
}

export type MemberPlace = Pick<MemberEntry, 'headImg' | 'addr' | 'address' | 'type'>

export interface PartnerDetail extends MemberPlace {
  loginTime?: number
  sum_income?: number
  /** The shared partners of a business partner. */
  sum_shareNum?: number
  today_shareNum?: number
  /** `data` holds the date. */
  addShare_list_7?: { data: string; num: number }[]
  sum_customerCount?: number
  today_customerCount?: number
  customer_count_list_7?: Counts
  productAndMerchant_shareNum?: number
  live_shareNum?: number
  incomeList?: Incomes
}

export interface AgentDetail extends MemberPlace {
  count_list_7?: Counts
  incomeList_7?: Incomes
}

/** The parameters of the screens about one customer. */
export interface CustomerParams {
  customerInfo: CustomerEntry
  identifierModel?: IdentifierModel
  pageFrom?: PageFrom
}
