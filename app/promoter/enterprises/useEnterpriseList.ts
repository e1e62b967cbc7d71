import { useRef, useState } from 'react'
import { useAnswer } from '../../core/hooks/useAnswer'
import { UNKNOWN } from '../../core/utils/money'
import { loadedRows } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { promoterApi } from '../promoterApi'
import type { PromotedMerchant } from '../types'
import { type Filters, listQuery } from './listQuery'

export const LIMIT = 20

/** The enterprises that came through one person, with their filters. An empty id means the signed-in user. */
export function useEnterpriseList(personId: string) {
  const tags = useAnswer(() => promoterApi.biz_promoter_relation_user_tag_list(personId), [personId])
  const cities = useAnswer(() => promoterApi.biz_promoter_relation_user_city_list(personId), [personId])
  const count = useAnswer(() => promoterApi.biz_promoter_relation_user_merchant_count(personId), [personId])
  const [filters, setFilters] = useState<Filters>({})
  const [isPanelOpen, showPanel] = useState(false)

  /** The query of the rows that show. They keep to it, even if the user has changed the filters since. */
  const query = useRef(listQuery({}))
  const { pager, paging } = usePager<PromotedMerchant>(async (page, isFirst, isAsked) => {
    if (isFirst && isAsked) query.current = listQuery(filters)
    const skip = (page - 1) * LIMIT
    return loadedRows(
      await promoterApi.biz_promoter_relation_user_merchant_list({
        userId: personId,
        skip,
        limit: LIMIT,
        ...query.current,
      }),
      LIMIT,
    )
  })

  const reload = () => {
    for (const answer of [tags, cities, count]) answer.refresh()
    return pager.refresh()
  }

  /** An open panel shows the cities and categories, so those that could not be loaded are asked for again. */
  const setPanelOpen = (isOpen: boolean) => {
    showPanel(isOpen)
    for (const options of [tags, cities]) if (isOpen && options.status === 'error') options.refresh()
  }

  return {
    pager,
    paging,
    reload,
    count: count.data === undefined ? UNKNOWN : (count.data ?? 0),
    cities: cities.data ?? [],
    tags: tags.data ?? [],
    filters,
    setFilters,
    isPanelOpen,
    setPanelOpen,
  }
}

export type EnterpriseList = ReturnType<typeof useEnterpriseList>
