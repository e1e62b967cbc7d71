/** The enterprise that the platform recommends at present, and the queries for what it sells. */

import type { Chip } from '../../component/tabs/TagChips'
import { catalogueCalls } from '../../core/calls/catalogue'
import { service } from '../../core/service'
import { type HandOver, kindQuery, listOf } from '../../home/feeds/goodsQuery'

const { getRemendCode } = service({ getRemendCode: catalogueCalls.getVariableconfig })

const PLAYS = listOf('original', 'universalRebate', 'inreward')!

/** The code of the recommended enterprise; "" when there is none, or no answer. */
export const fetchRecommendedCode = async (): Promise<string> => {
  const { success, data } = await getRemendCode({ variable: 'recommend.merchant.code' })
  return (success && data) || ''
}

export const storeCategoryQuery = (storeCode: string, countEvent: 0 | 1) => ({
  storeCode,
  countEvent,
  excludeEmpty: 1,
  statuses: '[1]',
  typeCodes: PLAYS,
})

interface Choice {
  categoryCode?: Chip['code']
  kind?: HandOver
  keyword: string
}

export const storeGoodsQuery = (
  storeCode: string,
  pageIndex: number,
  { categoryCode, kind, keyword }: Choice,
) => ({
  pageIndex,
  pageLimit: 20,
  merchantCode: storeCode,
  storeCode,
  typeCodes: PLAYS,
  categoryCode,
  keyword,
  ...kindQuery(kind),
  excludedProductTypeCodes: listOf('estate')!,
})
