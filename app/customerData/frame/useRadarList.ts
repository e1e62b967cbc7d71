import type { Answer, Page } from '../../core/call'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { Loaded } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { NETWORK_TROUBLE, rowsOf } from '../rules'

/** A page with this many rows may have another behind it. */
const FULL_PAGE = 20

type GetList<T> = (page: number) => Promise<Answer<Page<T> | null>> | null

/**
 * The pages of a list of the radar. An empty or a failed page is told, and ends a list that has rows until it is loaded
 * again. `getList` answers null where there is nothing to ask for.
 */
export const useRadarList = <T>(getList: GetList<T>, options?: { autoLoad: boolean }) => {
  const { latest } = useScreen()
  const list = usePager<T>(async (page, isFirst, isAsked): Promise<Loaded<T> | null> => {
    const request = getList(page)
    if (!request) return { rows: [], last: true }
    const answer = await latest(request)
    if (!answer) return null
    if (!answer.success) {
      if (!isAsked) return null
      toast(NETWORK_TROUBLE)
      const { items } = list.pager.paging
      return items.length ? { rows: isFirst ? items : [], last: true } : null
    }
    const rows = rowsOf(answer)
    if (!rows.length && isAsked) toast('暂无数据')
    return { rows, last: rows.length < FULL_PAGE }
  }, options)
  return list
}
