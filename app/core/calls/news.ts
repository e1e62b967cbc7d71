import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  ORDER_URL,
  params,
  post,
  REMOTE_URL,
} from '../call'
import type { Flag } from '../types/basics'
import type { NewsRecord, NewsTypeRecord, Participation } from '../types/news'

export interface EnterpriseNewsQuery {
  merchantCode: string
  /** Null for all types. */
  type?: string | null
  skip: number
  limit: number
  /** 1 lists published posts only; 0 all, for those who manage them. */
  hidden: Flag
  setMerchant?: boolean
  cache?: boolean
  useCache?: string
  includePlatform?: boolean
  findType?: string
  /** A search text. */
  filter?: string
}

export interface PostBody {
  type: string
  typeName: string
  description: string
  clerk: Flag
  /** Sent by main stores only. */
  syncToBranch?: boolean
  /** JSON text of a list of `NewsBlock`. */
  json: string
  /** Code of an enterprise managed by delegation. */
  merchantCode?: string
  /** JSON text of a list of goods codes. */
  eventList?: string
}

const NEWS = `${REMOTE_URL}/merchant/news`
const change = (path: string) =>
  post(`${NEWS}/${path}`, params<{ id: string; merchantCode?: string }>, givesNothing)
const likeOf = (relationId: string, type: string) => ({ relationId, type })

export const newsCalls = {
  bizUserMerchantNewList: get(`${NEWS}/list`, params<EnterpriseNewsQuery>, givesList<NewsRecord>),
  bizUserMerchantNewInfo: get(
    `${NEWS}/info`,
    params<{ newsId: string; useCache?: string }>,
    gives<NewsRecord>,
  ),
  bizUserMerchantNewAdd: post(`${NEWS}/add`, params<PostBody>, givesOrNull<NewsRecord>),
  /** Replaces the post: what is not sent is gone. */
  bizUserMerchantNewEdit: post(
    `${NEWS}/edit`,
    params<PostBody & { id: string; level: number }>,
    givesOrNull<NewsRecord>,
  ),
  bizUserMerchantNewDelParams: change('del'),
  /** Shows a post on the enterprise's business cards. */
  bizUserMerchantNewClerk: change('clerk'),
  bizUserMerchantNewClerkCancel: change('clerkCancel'),
  /** `link` is there once the picture has been made into a panorama. */
  convert_image_info: get(
    `${REMOTE_URL}/panorama/info`,
    (url: string) => ({ url }),
    gives<{ link?: string }>,
  ),
  MerchantLike: post(`${REMOTE_URL}/like/add`, likeOf, givesNothing),
  MerchantLikeCheck: get(`${REMOTE_URL}/like/check`, likeOf, gives<{ like: boolean; count: number }>),
  /** 1 or more when the user has collected the enterprise. */
  storeFavoritesCount: get(
    `${REMOTE_URL}/userCollect/storeCount`,
    (storeCode: string) => ({ storeCode }),
    gives<number>,
  ),
}

/** `permissionCode` names an enterprise managed by delegation; without it the user's own is meant. */
export const newsTypeCalls = {
  bizUserMerchantNewTypeList: get(
    `${NEWS}/type/list`,
    params<{ merchantCode?: string; tagCode?: string | null }>,
    givesList<NewsTypeRecord>,
  ),
  /** The types under which an enterprise has posts. */
  bizUserMerchantNewPublishedTypeList: get(
    `${NEWS}/type/published`,
    params<{ merchantCode: string; hidden: Flag }>,
    givesList<NewsTypeRecord>,
  ),
  bizUserMerchantNewTypeDefAdd: post(
    `${NEWS}/type/add`,
    (typeName: string, sort: number, permissionCode: string | undefined) => ({
      typeName,
      sort,
      permissionCode,
    }),
    givesNothing,
  ),
  /** Renames; the type keeps its place whatever `sort` says. */
  bizUserMerchantNewTypeDefEdit: post(
    `${NEWS}/type/edit`,
    (id: string, typeName: string, sort: number, permissionCode: string | undefined) => ({
      id,
      typeName,
      sort,
      permissionCode,
    }),
    givesNothing,
  ),
  bizUserMerchantNewTypeDefDel: post(
    `${NEWS}/type/del`,
    (id: string, permissionCode: string | undefined) => ({ id, permissionCode }),
    givesNothing,
  ),
  bizUserMerchantNewTypeDefSave: post(
    `${NEWS}/type/order`,
    (types: NewsTypeRecord[], permissionCode: string | undefined) => ({
      types: JSON.stringify(types),
      permissionCode,
    }),
    givesNothing,
  ),
}

export const PARTICIPANTS_PER_PAGE = 20

export const participantCalls = {
  /** Pages count from 0. */
  eventAttend_page: get(
    `${ORDER_URL}/eventAttend/page`,
    (eventCode: string, pageIndex: number) => ({ eventCode, pageIndex }),
    givesPage<Participation>,
  ),
}

export const complaintCalls = {
  complaintAdd: post(
    `${REMOTE_URL}/complaint/add`,
    /** `pictures` is the JSON text of a list. */
    params<{ code: string; complaintType: string; reason: string; content: string; pictures: string }>,
    givesNothing,
  ),
}
