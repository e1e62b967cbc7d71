import { CLOUD_URL, get, givesNothing, givesOrNull, type Page, params, post, REMOTE_URL } from '../core/call'
import type {
  AgentPartnerStatus,
  CityOption,
  FoundPartner,
  PromotedMerchant,
  PromoterSummary,
  PromotionBill,
  TagOption,
  TeamMember,
} from './types'

const RELATION = `${REMOTE_URL}/biz/promoter/relation`

type Text = string | null

const ofUser = (userId: string) => ({ userId })
const ofLower = (userId: string, lowerId: string) => ({ userId, lowerId })

export const applicationCalls = {
  /** `fromId` is who invited on the owner's behalf, or empty. */
  biz_promoter_relation_add: post(
    `${RELATION}/add`,
    params<{ ownerCode: string; fromId: string; name?: string }>,
    givesNothing,
  ),
  biz_user_agent_partner_mine_status: get(
    `${REMOTE_URL}/biz/user/agent/partner/mine/status`,
    () => ({}),
    givesOrNull<AgentPartnerStatus>,
  ),
  biz_user_agent_partner_apply: post(
    `${REMOTE_URL}/biz/user/agent/partner/apply`,
    params<{ name: string; idCard: string; idCardFront: string; idCardBack: string }>,
    givesOrNull<AgentPartnerStatus>,
  ),
}

/** These name a person by id: the asker, whom an empty id means too, or somebody up to two levels below him. */
export const relationCalls = {
  /** Days are written YYYYMMDD. */
  biz_promoter_relation_user_merchant_list: get(
    `${RELATION}/user/merchant/list`,
    params<{
      userId: string
      skip: number
      limit: number
      startDay: Text
      endDay: Text
      cityId: Text
      tagCode: Text
    }>,
    givesOrNull<PromotedMerchant[]>,
  ),
  /** The asker's enterprises whose period has ended. */
  biz_promoter_relation_user_overdue_list: get(
    `${RELATION}/user/merchant/overdue`,
    (skip: number, limit: number) => ({ skip, limit }),
    givesOrNull<PromotedMerchant[]>,
  ),
  biz_promoter_relation_user_merchant_count: get(
    `${RELATION}/user/merchant/count`,
    ofUser,
    givesOrNull<number>,
  ),
  biz_promoter_relation_user_city_list: get(`${RELATION}/user/city/list`, ofUser, givesOrNull<CityOption[]>),
  biz_promoter_relation_user_tag_list: get(`${RELATION}/user/tag/list`, ofUser, givesOrNull<TagOption[]>),
  /** What the person's team has brought in. */
  biz_promoter_relation_user_info: get(`${RELATION}/user/info`, ofUser, givesOrNull<PromoterSummary>),
  /** What one person has brought the asker. */
  biz_promoter_relation_user_lower_info: get(
    `${RELATION}/user/lower/info`,
    ofLower,
    givesOrNull<PromoterSummary>,
  ),
  biz_promoter_relation_user_lower_team_count: get(
    `${RELATION}/user/lower/team/count`,
    ofLower,
    givesOrNull<number>,
  ),
  /** The people directly under a person; with `levels` 2 those under them too, with `partner` 1 agents only. */
  biz_promoter_relation_user_team_page: get(
    `${RELATION}/user/team/page`,
    params<{ userId?: Text; levels?: 2; partner?: 1; pageIndex: number; pageLimit: number }>,
    givesOrNull<Page<TeamMember>>,
  ),
  /** With `filter`, a phone number or a promoter code, it looks a partner up. */
  cloud_kpi_user_relation_info: get(
    `${CLOUD_URL}/kpi/user/relation/info`,
    params<{ userId?: string; filter?: string }>,
    givesOrNull<{ relationAble: boolean } & Partial<FoundPartner>>,
  ),
}

export const promotionBillCalls = {
  /** The first page is asked for as 0 and answered as 1. Days are written YYYYMMDD. */
  promoter_pay_count_detail_mine: get(
    `${REMOTE_URL}/promoter/pay/count/detail/mine`,
    (index: number, limit: number, startDay: Text, endDay: Text) => ({ index, limit, startDay, endDay }),
    givesOrNull<Page<PromotionBill>>,
  ),
}
