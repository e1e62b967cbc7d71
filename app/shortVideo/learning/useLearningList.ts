import { useRef } from 'react'
import type { LearningItem } from '../../core/types/learning'
import { type Loaded, NoPage } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { learningApi } from './learningItems'

export const PAGE_SIZE = 10

interface Query {
  pid?: number
  tag?: string
  cateId?: number
}

/** Loads pages of learning items. `load` starts over; with `clear` the old items disappear at once. */
export const useLearningList = () => {
  const query = useRef<Query>({})
  const { pager, paging } = usePager<LearningItem>(
    async (index): Promise<Loaded<LearningItem> | null> => {
      const answer = await learningApi.biz_learn_public_filter_tag({
        index,
        limit: PAGE_SIZE,
        ...query.current,
      })
      if (!answer.success) throw new NoPage(answer.message)
      const rows = answer.data?.list
      // An answer without a list ends the paging and keeps the present items.
      if (!rows) return { rows: index === 1 ? [...pager.paging.items] : [], last: true }
      return { rows, last: rows.length !== PAGE_SIZE }
    },
    { autoLoad: false },
  )
  const load = (next: Query, clear = false): Promise<void> => {
    query.current = next
    return pager.refresh(clear)
  }
  return { pager, paging, load }
}

export type LearningList = ReturnType<typeof useLearningList>
