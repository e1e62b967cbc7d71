import {
  get,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  ORDER_URL,
  type Page,
  type Params,
  params,
  post,
} from '../../core/call'
import type { Days, Period } from '../calls'
import type {
  ClientGoods,
  CompanyClient,
  CreditedPurchase,
  EnterpriseTag,
  FoundCustomer,
  LinkedGoods,
  LinkedPartner,
  PartnerClient,
  Purchase,
  RankedStore,
  RelatedEnterprise,
  Relation,
  ShareTarget,
} from './types'

type Paged = { pageIndex: number; pageLimit: number }
type Searched = { searchKey: string | null }
type OfPartner = { userCode: string; storeCode: string }
type OfCustomer = { storeCode: string; customerCode: string }

export type PeriodPage = Paged & Period
/** `targetUserCode` is the JSON text of a list of customers' codes. */
export type ShareRelationUpdate = { targetUserCode: string; shareUserCode: string; storeCode: string }

const PERSONAL = `${ORDER_URL}/teamManage/personal`
const COMPANY = `${ORDER_URL}/teamManage/company`
const TEAM_USER = `${ORDER_URL}/team/user`

const openQuery = (path: string) => get(path, params<Params>, givesPage<unknown>)

export const personalTeamCalls = {
  getRelatedCompany: get(
    `${PERSONAL}/relatedCompany`,
    params<Paged & Searched & { userCode: string; tagCode?: string }>,
    givesPage<RelatedEnterprise>,
  ),
  getRelatedCompanyTag: get(
    `${PERSONAL}/relatedCompanyTag`,
    params<{ userCode: string }>,
    givesList<EnterpriseTag>,
  ),
  getRelatedCompanyCustomer: get(
    `${PERSONAL}/relatedCompanyCustomer`,
    params<OfPartner & Searched & Paged>,
    givesPage<PartnerClient>,
  ),
  /** Without days it covers the last thirty. */
  getRelatedCustomerProduct: get(
    `${PERSONAL}/relatedCustomerProduct`,
    params<OfPartner & OfCustomer & Days & Paged>,
    givesPage<ClientGoods>,
  ),
  getCompanyList: openQuery(`${ORDER_URL}/rebate/listStoreRankByShareUser`),
  getCustomerByCompany: openQuery(`${ORDER_URL}/rebate/searchCustomer`),
  getClientList: openQuery(`${ORDER_URL}/rebate/listCustomerRankByShareUser`),
  getBussinessCLientList: openQuery(`${ORDER_URL}/order/team/count/getPageListByUserId`),
}

export const companyCustomerCalls = {
  /** Without days it covers the last seven. */
  getCustomers: get(
    `${COMPANY}/customers`,
    params<Searched & Days & Paged & { storeCode: string }>,
    givesPage<CompanyClient>,
  ),
  getPartnerByCustomer: get(
    `${COMPANY}/partnerByCustomer`,
    params<OfCustomer & Paged>,
    givesOrNull<Page<LinkedPartner>>,
  ),
  getProductByCustomer: get(
    `${COMPANY}/productByCustomer`,
    params<OfCustomer & Paged>,
    givesOrNull<Page<LinkedGoods>>,
  ),
  getProductByCustomerMore: get(
    `${COMPANY}/productShareList`,
    params<OfCustomer & Paged & { eventCode: string }>,
    givesOrNull<Page<LinkedPartner>>,
  ),
}

export const teamUserCalls = {
  rebate_list_customer_buy_store: get(
    `${TEAM_USER}/purchases`,
    params<PeriodPage & { storeCode: string; userCode: string }>,
    givesPage<Purchase>,
  ),
  rebate_list_relevance_by_store: get(
    `${TEAM_USER}/relations`,
    params<PeriodPage & { storeCode: string; userCode: string }>,
    givesPage<Relation>,
  ),
  user_upadte_share: post(`${TEAM_USER}/bind`, params<ShareRelationUpdate>, givesNothing),
  rebate_search_customer: get(
    `${TEAM_USER}/search`,
    params<Paged & Searched & { storeCode: string }>,
    givesOrNull<Page<FoundCustomer>>,
  ),
  /** Whom the user's shares have led to a store. `page` counts from 0. */
  user_share_list_by_user: get(
    `${TEAM_USER}/shareTargets`,
    params<Searched & { page: number; storeCode: string }>,
    givesOrNull<Page<ShareTarget>>,
  ),
  rebate_list_store_rank_by_share_user: get(
    `${TEAM_USER}/stores`,
    params<PeriodPage & { shareUserId: string }>,
    givesPage<RankedStore>,
  ),
  rebate_list_customer_buy_user: get(
    `${TEAM_USER}/credited`,
    params<PeriodPage & { userCode: string }>,
    givesPage<CreditedPurchase>,
  ),
}
