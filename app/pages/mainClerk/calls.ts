import {
  CLOUD_URL,
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  type Page,
  params,
  post,
  REMOTE_URL,
} from '../../core/call'
import type { Flag } from '../../core/types/basics'
import type { ClerkCard } from '../../core/types/card'
import type { OccasionInfo, OccasionListEntry, OccasionMember } from '../../core/types/occasion'

export interface Category {
  code?: string
  name: string
}

/** What narrows and orders the user's cards. */
export interface CardFilter {
  tagCode?: string
  orderBy: string
  role: string
  level: string
  styleType: string
}

/** A person's name and his enterprise's, from which suggestions are made. */
export interface SuggestionSource {
  name?: string
  merchantName?: string
}

/** `index` counts pages from 1. */
export interface SortedPage {
  orderBy: 'asc' | 'desc'
  orderValue: 'time' | 'name'
  index: number
  limit: number
}

export const exchangeState = { collected: 1, applied: 2, mutual: 3, expired: 4 } as const

/** A collected card. Its `status` is an `exchangeState`, not the state of the card. */
export type AddressBookEntry = Omit<ClerkCard, 'status'> & { status?: number }

export const exchangeAnswer = { waiting: 0, accepted: 1, refused: 2, expired: 3 } as const

/**
 * Somebody offers `clerk` for the user's card `clerkId`. `status` is an `exchangeAnswer`. Offers whose card has been
 * deleted since may come without it, and do not show.
 */
export interface ExchangeApplication {
  id: string
  clerk: ClerkCard
  clerkId: string
  merchantCode: string
  status: number
  time: number
}

export interface CollectedCard {
  id: string
  clerk?: ClerkCard
  merchant?: { bgUrls?: string[] }
}

/** `focus`: the user has collected the card. */
export type BrowsedCard = ClerkCard & { focus: boolean }

export interface PartnerSettings {
  /** 1: partners see each other's contacts. */
  allowSee: Flag
  /** 1: an application for a card needs no review. */
  allowAudit: Flag
}

export interface DailyPosterTemplate {
  code: string
  example?: string
  date: string
}

const CLERK = `${REMOTE_URL}/biz/user/merchant/clerk`
const BOOK = `${REMOTE_URL}/biz/clerkusermerchantrel`
const OCCASION = `${CLOUD_URL}/situation`

export const clerkListCalls = {
  /** Leaves out the card in the enterprise `mineMerchantCode`. */
  pageClerkMineListByFilter: get(
    `${CLERK}/mine/listByFilter`,
    params<CardFilter & { client: 'app'; mineMerchantCode?: string; skip: number; limit: number }>,
    givesOrNull<ClerkCard[]>,
  ),
  /** The user's card in an enterprise; an empty record when he has none there. */
  getMineClerk: get(
    `${CLERK}/mine/info`,
    (merchantCode: string) => ({ merchantCode }),
    gives<Partial<ClerkCard>>,
  ),
  getClerkTagCodeList: get(`${CLERK}/getClerkTagCodeList`, params<{ userId: string }>, givesList<Category>),
  getSearchString: get(
    `${CLERK}/getSearchString`,
    params<{ userId: string; keyWord: string }>,
    givesOrNull<SuggestionSource[]>,
  ),
  /** How many enterprise cards the user holds. */
  clerk_user_mine_count: get(`${CLERK}/mine/count`, () => ({}), gives<number>),
}

export const addressBookCalls = {
  getTagCodeByUserId: get(`${BOOK}/getTagCodeByUserId`, () => ({}), givesList<Category>),
  getClerkBook: get(
    `${BOOK}/getClerkBook`,
    params<SortedPage & { tagCode?: string }>,
    givesOrNull<Page<AddressBookEntry>>,
  ),
  /** Here pages count from 0. */
  getApplyList: get(`${BOOK}/getApplyList`, params<SortedPage>, givesOrNull<Page<ExchangeApplication>>),
  /** `apply_clerkId` and `userId` name the offered card and its owner, the others the card asked for. */
  handleExchangeClerk: post(
    `${BOOK}/handleExchangeClerk`,
    params<{ apply_clerkId: string; merchantCode: string; clerkId: string; userId: string; status: number }>,
    givesNothing,
  ),
  /** All collected cards at once. */
  clerk_favorite_list: get(`${BOOK}/all`, () => ({}), givesOrNull<CollectedCard[]>),
}

export const browsingRecordCalls = {
  getClerkCommunityList: get(
    `${REMOTE_URL}/biz/clerkbrowsingrel/getClerkCommunityList`,
    params<SortedPage>,
    givesList<BrowsedCard>,
  ),
}

export const partnerCalls = {
  /** The members of the user's own enterprise. */
  clerk_list: get(
    `${CLERK}/list`,
    (skip: number, limit: number, filter: string) => ({ skip, limit, filter }),
    givesOrNull<ClerkCard[]>,
  ),
  getPartnerSettings: get(
    `${CLERK}/settings`,
    (merchantCode: string) => ({ merchantCode }),
    gives<PartnerSettings>,
  ),
  /** Changes those of the settings that are sent, in the user's own enterprise. */
  setPartnerSettings: post(`${CLERK}/settings/set`, params<Partial<PartnerSettings>>, givesNothing),
}

/** The user takes part in the occasion already. */
export const JOIN_REPEAT = 'biz.clerkusersituationrel.add.repeat'
export const LONGEST_OCCASION_NAME = 50

export interface MemberQuery {
  userId: string
  groupId: string
  skip: number
  limit: number
  lng: number | null
  lat: number | null
  orderBy: 'distance'
  filter: string | null
  tagCode: string | null
}

export const occasionCalls = {
  getJoinOccasionList: get(
    `${OCCASION}/joined`,
    (userId: string) => ({ userId }),
    givesOrNull<OccasionListEntry[]>,
  ),
  getOccasionInfo: get(`${OCCASION}/info`, (groupId: string) => ({ groupId }), gives<OccasionInfo>),
  clerk_situation_page_list: get(`${OCCASION}/members`, params<MemberQuery>, givesOrNull<OccasionMember[]>),
  /** Answers the id of the new occasion. */
  clerk_situation_add: post(
    `${OCCASION}/add`,
    params<{ userId?: string; groupName: string; clerkId: string; headimg: string }>,
    gives<string>,
  ),
  clerk_situation_eidt: post(`${OCCASION}/edit`, params<{ id: string; groupName: string }>, givesNothing),
  clerk_situation_delete: post(`${OCCASION}/delete`, (id: string) => ({ id }), givesNothing),
  clerk_situation_quit: post(`${OCCASION}/quit`, (relationId: string) => ({ relationId }), givesNothing),
  addClerkToOccasion: post(
    `${OCCASION}/join`,
    params<{ userId?: string; groupId: string; merchantCode: string; clerkId: string }>,
    givesNothing,
  ),
  /** Collects all of the cards, or none. */
  clerk_situation_add_foreach: post(
    `${OCCASION}/collect`,
    (cards: { merchantCode: string; clerkId: string }[]) => ({ list: JSON.stringify(cards) }),
    givesNothing,
  ),
  addTemporaryClerk: post(
    `${CLOUD_URL}/temporary/add`,
    params<{ userId?: string; headimg: string; name: string }>,
    givesNothing,
  ),
}

export const dailyPosterCalls = {
  getDailyListTemplate: get(
    `${REMOTE_URL}/poster/daily/listTemplate`,
    () => ({}),
    givesOrNull<DailyPosterTemplate[]>,
  ),
  /** `workId` is the card on the poster; `page`, `appId` and `key` say what its code opens. */
  getDailyDetailImage: get(
    `${REMOTE_URL}/poster/daily/get`,
    params<{
      userId?: string
      code: string
      merchantCode: string
      workId: string
      page: string
      appId: string
      key: string
    }>,
    gives<{ url: string }>,
  ),
}
