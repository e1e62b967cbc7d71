import { useState } from 'react'
import { whyFailed } from '../../../core/answer'
import { sourceCalls } from '../../../core/calls/sources'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { Category } from '../../../core/types/category'
import type { Enterprise } from '../../../core/types/enterprise'
import { NoPage } from '../../../large_list/paging'
import { actingCode } from '../../acting'
import { useQueryPages } from '../../list/PagedRows'
import { useCategoryFilter } from '../../list/useCategoryFilter'
import { categoryQuery } from '../sources/sourceCategories'

const { productStorePage, eventType_productTypeListget } = service(sourceCalls)

export interface WarehouseParams {
  merchantData?: Partial<Enterprise> | null
  permissionCode?: string | null
}

interface Setup {
  /** JSON texts of the query. */
  sourceTypes: string
  statuses: string
  firstIndex: 0 | 1
  hasCategories: boolean
  failureText?: string
}

/** The sources of a warehouse and their categories, of which one can be chosen. */
export const useWarehouse = (params: WarehouseParams, setup: Setup) => {
  const { sourceTypes, statuses, firstIndex, hasCategories, failureText } = setup
  const { latest } = useScreen()
  const [storeCode] = useState(() => actingCode(params))
  const [typeList, setTypeList] = useState<Category[]>([])
  const { filter, choose, keepWithin } = useCategoryFilter()
  const categories = categoryQuery(storeCode, statuses, 0)
  const pages = useQueryPages(
    filter,
    async (chosen, pageIndex) => {
      if (!storeCode) return null
      const page = { pageIndex, pageLimit: 10, storeCode, sourceTypes, statuses, ...chosen }
      const answer = await productStorePage(page)
      if (!answer.success) throw new NoPage(failureText)
      return answer
    },
    firstIndex,
  )

  const loadCategories = async () => {
    if (!hasCategories || !storeCode) return
    const answer = await latest(eventType_productTypeListget(categories))
    if (!answer) return
    if (!answer.success) return toast(`获取分类失败，${whyFailed(answer.message)}`)
    const found = answer.data.typeList ?? []
    setTypeList(found)
    keepWithin(found)
  }
  useMount(loadCategories)

  const reload = () => {
    loadCategories()
    pages.pager.renew()
  }
  useListen('merchantUpgrade', reload)
  useListen('ProductSourceNew', () => {
    loadCategories()
    // The new source stands first: the list begins anew there.
    pages.pager.refresh(true)
  })

  return {
    storeCode,
    pages,
    typeList,
    categoryCode: filter.categoryCode,
    choose,
    categories,
    loadCategories,
    reload,
  }
}
