import type { ClerkCard } from '../../../core/types/card'
import type { LoadPage } from '../../../large_list/Pager'
import { type Loaded, NoPage } from '../../../large_list/paging'
import { api, NO_DATA } from '../api'

/** So many cards fill a screen. */
const FILLED = 5

/**
 * Pages of the user's usable cards. The platform counts the unusable ones too, so one load asks for further
 * pages until the list is filled or an answer is short.
 */
export const ownCardPages =
  (pageSize: number, isUsable: (card: ClerkCard) => boolean): LoadPage<ClerkCard> =>
  async (first): Promise<Loaded<ClerkCard> | null> => {
    const rows: ClerkCard[] = []
    for (let pages = 1; ; pages++) {
      const answer = await api.clerk_mine_list((first + pages - 2) * pageSize, pageSize, '')
      if (!answer.success) throw new NoPage(NO_DATA)
      rows.push(...answer.data.filter(isUsable))
      const last = answer.data.length !== pageSize
      if (last || rows.length >= FILLED) return { rows, last, next: first + pages }
    }
  }
