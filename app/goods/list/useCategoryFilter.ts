import { useState } from 'react'
import type { Category, CategoryCode } from '../../core/types/category'

/** The category that filters a list, as a query of `useQueryPages`: choosing it again starts the list over too. */
export const useCategoryFilter = (first: CategoryCode = null) => {
  const [filter, setFilter] = useState({ categoryCode: first })
  const choose = (categoryCode: CategoryCode) => setFilter({ categoryCode })

  /** A chosen category that is gone gives way to all. */
  const keepWithin = (categories: Category[]) =>
    setFilter(now =>
      !now.categoryCode || categories.some(({ code }) => code === now.categoryCode)
        ? now
        : { categoryCode: null },
    )
  return { filter, choose, keepWithin }
}
