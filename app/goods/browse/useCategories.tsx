import { useState } from 'react'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import type { Answer } from '../../core/call'
import { useScreen } from '../../core/hooks/useScreen'
import type { Category, CategoryCode } from '../../core/types/category'
import { useCategoryFilter } from '../list/useCategoryFilter'

/** An enterprise's own categories, and the chosen one. They load when `load` is called. */
export const useCategories = (
  request: () => Promise<Answer<{ typeList?: Category[] }>>,
  first: CategoryCode = null,
) => {
  const { latest } = useScreen()
  const [typeList, setTypeList] = useState<Category[]>([])
  const { filter, choose, keepWithin } = useCategoryFilter(first)

  const load = async () => {
    const answer = await latest(request())
    if (!answer?.success) return
    const { typeList = [] } = answer.data
    setTypeList(typeList)
    keepWithin(typeList)
  }
  return { typeList, filter, choose, load }
}

interface Props {
  categories: ReturnType<typeof useCategories>
  nameOfAll: string
  onShowAll: () => void
}

/** The chips over a list. There are none while the enterprise has no category. */
export function CategoryChips({ categories, nameOfAll, onShowAll }: Props) {
  const { typeList, filter, choose } = categories
  if (!typeList.length) return null
  return (
    <CategoryChipBar
      solid
      data={[{ code: null, name: nameOfAll }, ...typeList]}
      categoryCode={filter.categoryCode}
      changeEventType={choose}
      onShowAll={onShowAll}
    />
  )
}
