import { get, gives, givesList, givesOrNull, type Page, type Params, params, REMOTE_URL } from '../core/call'
import type {
  AgentDetail,
  BranchEntry,
  CustomerChart,
  CustomerDetail,
  CustomerEntry,
  GoodsEntry,
  MemberEntry,
  OrderChart,
  PartnerDetail,
  SourceLevel,
  Usage,
  VisitRecord,
} from './types'

export type ListQuery = {
  merchantCode: string
  index: number
  limit: number
  orderBy: 'desc'
  orderValue: 'amount' | 'time' | 'userCount'
}
type OfMember = { merchantCode: string; userId?: string; merchantUserId?: string }
type OfCustomer = { merchantCode: string; customerId: string; userId?: string }

const MERCHANT = `${REMOTE_URL}/radar/merchant`

const list = <More, Row>(path: string) => get(path, params<ListQuery & More>, givesOrNull<Page<Row>>)

export const customerRadarCalls = {
  getOrderChartLine: get(
    `${MERCHANT}/getOrderChartLine`,
    params<{ merchantCode: string; type: 'merchant' }>,
    gives<OrderChart>,
  ),
  getMerchantCustomerList: list<object, CustomerEntry>(`${MERCHANT}/merchantCustomerList`),
  getClerkCustomerList: list<{ userId?: string }, CustomerEntry>(
    `${REMOTE_URL}/radar/clerk/clerkCustomerList`,
  ),
  getClerkList: list<{ role: 'all' | '0'; parentUserId?: string }, MemberEntry>(
    `${REMOTE_URL}/radar/clerk/clerkList`,
  ),
  getAgentList: list<object, MemberEntry>(`${MERCHANT}/agentList`),
  getClerkManagerDetail: get(`${MERCHANT}/clerkManagerDetail`, params<OfMember>, gives<PartnerDetail>),
  getClerkShareDetail: get(`${MERCHANT}/clerkShareDetail`, params<OfMember>, gives<PartnerDetail>),
  /** `getDataOverView` and `getEventListForAgent` take the agent's own store code. */
  getDataOverView: get(`${MERCHANT}/data/overView`, params<OfMember>, gives<AgentDetail>),
  getEventListForAgent: list<{ merchant_type: 'store'; code_type: 'event' }, GoodsEntry>(
    `${MERCHANT}/eventList`,
  ),
  /** The times are epoch milliseconds. */
  getBranchesList: list<{ startTime?: number; endTime?: number; searchValue?: string }, BranchEntry>(
    `${MERCHANT}/branchesList`,
  ),
  getMyCustomerDetail: get(
    `${REMOTE_URL}/collect/getMyCustomerDetail`,
    params<OfCustomer & { userType: 'merchant' | 'clerk' }>,
    givesOrNull<{ user?: CustomerDetail }>,
  ),
  getCustomerChartLine: get(`${MERCHANT}/getCustomerChartLine`, params<OfCustomer>, gives<CustomerChart>),
  getCustomerOtp: get(`${MERCHANT}/customerOtp`, params<OfCustomer>, gives<Usage>),
  getCustomerOtpList: list<OfCustomer & { userType: '1' | '2' }, VisitRecord>(
    `${MERCHANT}/customerOtpList_ByViewShare`,
  ),
  getCustomerSources: get(
    `${REMOTE_URL}/collect/getCustomerSources`,
    (merchantCode: string, batch: string[]) => ({ merchantCode, batch: JSON.stringify(batch) }),
    givesList<SourceLevel>,
  ),
  getICListPage: get(`${MERCHANT}/getICListPage`, params<Params>, givesOrNull<Page<unknown>>),
}
