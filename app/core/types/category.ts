export const GOODS_CATEGORY = 0
export const SOURCE_CATEGORY = 1
export type CategoryKind = typeof GOODS_CATEGORY | typeof SOURCE_CATEGORY

/** Stands for the goods or sources without a category. */
export const NO_CATEGORY = 0

/** What a list is filtered by: a category's code, `NO_CATEGORY`, or null for all. */
export type CategoryCode = string | typeof NO_CATEGORY | null

/** One of an enterprise's own categories of goods or sources. */
export interface Category {
  code: string
  name: string
  count?: number
}

/** A category, or one of the two entries that stand for all and for none. */
export interface CategoryEntry {
  code: CategoryCode
  name: string
  count?: number
}

/** The selection of a form that has no category. */
export const UNSORTED: CategoryEntry = { code: NO_CATEGORY, name: '未分类' }
