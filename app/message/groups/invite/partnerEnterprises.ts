import { type ClerkCard, SHARED_PARTNER } from '../../../core/types/card'
import type { LoadPage } from '../../../large_list/Pager'

const PAGE = 20

/**
 * Whether an enterprise is listed. On the first page these are other people's enterprises in which the user is
 * more than a shared partner, on later pages those in which he has a team.
 */
const isOffered = (card: ClerkCard, offset: number, userId?: string) =>
  card.status === 1 &&
  Number(card.merchantStatus) === 1 &&
  (offset === 0
    ? Boolean(userId) && card.role !== SHARED_PARTNER && card.merchantUserId !== userId
    : (card.memberCount ?? 0) > 0)

/**
 * Loads pages of the user's cards whose enterprises can have a partner group. When a page contains none, the next
 * one is loaded at once.
 */
export const partnerEnterprises =
  (
    fetch: (offset: number, limit: number) => Promise<ClerkCard[] | null>,
    userId?: string,
  ): LoadPage<ClerkCard> =>
  async page => {
    for (let pages = 1; ; pages++) {
      const offset = (page + pages - 2) * PAGE
      const cards = await fetch(offset, PAGE)
      if (!cards) return null
      const rows = cards.filter(card => isOffered(card, offset, userId))
      const last = cards.length !== PAGE
      if (rows.length || last) return { rows, last, next: page + pages }
    }
  }
