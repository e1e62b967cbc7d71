import { APP_SHORT_NAME, ROOT_TAG } from '../../core/appConstants'
import type { GoodsQuery } from '../../core/calls/goods'
import type { PlayType } from '../../core/types/goods'
import { jsonParse } from '../../core/utils/json'
import { getEventTypeCodeName } from '../../core/utils/productLabels'
import { type HandOver, kindQuery, listOf, place } from '../../home/feeds/goodsQuery'

export interface DragonListParams {
  /** A play type, "recommend" for what the platform recommends, or beside `search` a list of play types. */
  typeCode?: PlayType | 'recommend' | PlayType[]
  /** The industry that is chosen first. */
  tagCode?: string
  typeName?: string
  search?: string
  /** JSON text: title and kind of the recommendation. */
  recommendData?: string
}

export interface DragonFilter {
  tagCode?: string | number | null
  kind?: HandOver
  keyword: string
}

export const PAGE = 30

export const isRecommendation = ({ typeCode }: DragonListParams): boolean => typeCode === 'recommend'

const recommendation = ({ recommendData }: DragonListParams): { title?: string; recommend?: string } =>
  jsonParse(recommendData) ?? {}

export const titleOf = (params: DragonListParams): string | undefined => {
  const { typeCode, typeName, search } = params
  if (typeName || search) return typeName
  if (isRecommendation(params)) return recommendation(params).title ?? `${APP_SHORT_NAME}推荐`
  return typeof typeCode === 'string' ? getEventTypeCodeName(typeCode) : undefined
}

export const dragonQuery = (
  pageIndex: number,
  params: DragonListParams,
  { tagCode, kind, keyword }: DragonFilter,
): GoodsQuery & { recommendType?: string } => ({
  pageIndex,
  pageLimit: PAGE,
  ...kindQuery(kind),
  sortType: 'weight',
  sortOrder: 'desc',
  tagCodes: listOf(String(tagCode ?? ROOT_TAG)),
  keyword,
  ...place(),
  ...(isRecommendation(params)
    ? { recommendType: recommendation(params).recommend ?? 'default' }
    : { typeCodes: listOf(...[params.typeCode].flat()) }),
})
