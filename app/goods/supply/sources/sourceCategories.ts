import type { SourceCategoryQuery } from '../../../core/calls/sources'

const KINDS = '["logistics","service","deposit","virtual"]'

/**
 * Asks for the categories that hold sources in these states. `agency` 1 looks at those offered to agents
 * only.
 */
export const categoryQuery = (storeCode: string, statuses: string, agency: 0 | 1): SourceCategoryQuery => ({
  storeCode,
  countProduct: 0,
  excludeEmpty: 1,
  statuses,
  typeCodes: KINDS,
  agency,
})

/** The parameters with which the category picker shows the same categories. */
export const categoryPicker = (query: SourceCategoryQuery) => ({
  merchantCode: query.storeCode,
  productTypeParams: { ...query, countProduct: 1 },
  bShowAllCategory: true,
  bShowNoneCategory: true,
})
