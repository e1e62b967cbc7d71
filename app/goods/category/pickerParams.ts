import type { StoreGoodsQuery } from '../../core/calls/goods'
import type { SourceCategoryQuery } from '../../core/calls/sources'
import type { CategoryEntry } from '../../core/types/category'

export interface CategoryPickerParams {
  merchantCode?: string
  /** Asks for goods categories; with `awaitStatuses`, for the industries among an agent's applications. */
  eventTypeParams?: StoreGoodsQuery & {
    countEvent?: number
    excludeEmpty?: number
    agentCode?: string
    awaitStatuses?: string
  }
  /** Asks for source categories, when there are no `eventTypeParams`. */
  productTypeParams?: SourceCategoryQuery
  /** Several categories can be chosen, starting from `categorySelectsList`. */
  bSelects?: boolean
  categorySelectsList?: CategoryEntry[]
  bShowAllCategory?: boolean
  bShowNoneCategory?: boolean
}
