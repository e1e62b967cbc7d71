import {
  CLOUD_URL,
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  params,
  post,
  REMOTE_URL,
} from '../call'
import type { Flag } from '../types/basics'
import type { ClerkCard } from '../types/card'
import type { NewsRecord } from '../types/news'
import type { Occasion } from '../types/occasion'

export const CARD_FIELDS = [
  'styleId',
  'styleType',
  'name',
  'company',
  'phone',
  'addr',
  'email',
  'wx',
  'qq',
  'position',
  'headimg',
  'signature',
  'voiceUrl',
  'videoUrl',
  'videoDesc',
  'clerkskinUrl',
  'bgskinUrl',
  'layoutConfig',
  'albumUrl',
  'pendantUrl',
  'bgmUrl',
  'boxUrl',
  'imgUrl',
  'blessing',
] as const

/** What the owner writes on his card in an enterprise. What is not sent stays as it is. */
export type CardFields = Partial<Pick<ClerkCard, (typeof CARD_FIELDS)[number]>> & { merchantCode: string }

/** One group of the catalogue of styles; `jsonUrl` holds JSON texts with lists of addresses. */
export interface CardStyleRecord {
  styleValue: string
  jsonUrl?: string[]
}

export interface CardVisitor {
  userId: string
  nickname: string
  headimg: string
  time: number
}

/** `his…` names the card that is asked for, the others the card that is offered. */
export interface CardExchange {
  hisMerchantCode: string
  hisClerkId: string
  hisUserId: string
  clerkId: string
  merchantCode: string
  userId: string
}

/** The other side held the offered card already, which completes the exchange. */
export const EXCHANGE_REPEAT = 'biz.clerkusermerchantrel.exchangeClerk.repeat'

export const CARD_NEWS_PER_PAGE = 10

export const cardEditCalls = {
  clerk_mine_info: post(`${CLOUD_URL}/mine/save`, params<CardFields>, givesNothing),
  clerk_apply_merchant_del: post(
    `${CLOUD_URL}/mine/delete`,
    (id: string, merchantCode: string) => ({ id, merchantCode }),
    givesNothing,
  ),
  clerk_temporary_delete: post(
    `${CLOUD_URL}/temporary/delete`,
    params<{ id: string; userId: string; merchantCode: string }>,
    givesNothing,
  ),
  getstyleall: get(`${CLOUD_URL}/style/all`, () => ({}), givesOrNull<CardStyleRecord[]>),
  /** Keeps a text that goes with a shared card, and answers its id. `clerkId` may be a card, a user or missing. */
  clerk_share_mine_add: post(
    `${CLOUD_URL}/shareItem/add`,
    params<{ clerkId?: string; content: string; title: string }>,
    givesOrNull<string>,
  ),
  userShareGet: get(`${CLOUD_URL}/shareItem/get`, (id: string) => ({ id }), givesOrNull<{ content: string }>),
}

export const cardHolderCalls = {
  clerk_check_follow: get(`${CLOUD_URL}/holder/check`, (clerkId: string) => ({ clerkId }), gives<Flag>),
  clerk_situation_add_clerk: post(
    `${CLOUD_URL}/holder/add`,
    params<{ userId?: string; clerkId: string; merchantCode: string }>,
    givesNothing,
  ),
  /** `clerkIds` is the JSON text of a list. */
  clerk_situation_delete_ids: post(`${CLOUD_URL}/holder/delete`, params<{ clerkIds: string }>, givesNothing),
  /** Answers all hits at once: collected cards, or with "situation" the user's occasions. */
  clerk_clerksituation_getClerkSituationSearch: get(
    `${CLOUD_URL}/holder/search`,
    (search: string, kind: 'clerk' | 'situation') => ({ search, kind }),
    givesOrNull<(ClerkCard | Occasion)[]>,
  ),
  clerk_browsingel_add: post(
    `${CLOUD_URL}/browsing/add`,
    (merchantCode: string, clerkId: string) => ({ merchantCode, clerkId }),
    givesNothing,
    'reads',
  ),
  /** Notes a visit. In spite of its name it collects nothing. */
  setClerkCollect: post(`${CLOUD_URL}/visit`, params<{ targetId: string }>, givesNothing, 'reads'),
  clerk_update_hot: post(`${CLOUD_URL}/hot`, (id: string) => ({ id }), givesNothing, 'reads'),
  /** The latest visitors first. */
  clerk_brow_records: get(`${CLOUD_URL}/visitors`, (id: string) => ({ id }), givesList<CardVisitor>),
  ListExchangeClerks: get(`${CLOUD_URL}/exchange/own`, params<{ index: number }>, givesList<ClerkCard>),
  exchangeClerkApply: post(`${CLOUD_URL}/exchange/apply`, params<CardExchange>, givesOrNull<boolean>),
}

export const cardPageCalls = {
  /** The posts that an enterprise shows on its cards, the pinned one first. */
  bizUserMerchantNewListAsync: get(
    `${CLOUD_URL}/news/list`,
    params<{ merchantCode: string; skip: number; type?: string | null }>,
    givesList<NewsRecord>,
  ),
  putTopInNews: post(`${CLOUD_URL}/news/top`, params<{ id: string }>, givesNothing),
  countByParentUserIdAndCode: get(
    `${REMOTE_URL}/biz/user/merchant/clerk/mine/countByParentUserIdAndCode`,
    params<{ merchantCode: string; userId: string }>,
    gives<number>,
  ),
}
