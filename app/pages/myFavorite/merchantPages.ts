import type { Answer } from '../../core/call'
import { d } from '../../core/state'
import type { MerchantListRecord, Scope } from '../../core/types/directory'
import type { LoadPage } from '../../large_list/Pager'

export interface PageRequest {
  scope: Scope
  skip: number
}

/** When a list goes on in a wider scope: whenever one runs out, or only while it has found nothing. */
export type Widening = 'always' | 'whenEmpty' | 'never'

const WIDER: Record<Scope, Scope | null> = { local: 'province', province: 'county', county: null }

/** The new rows of a page, and the request that follows it; none at the end of the list. */
export const afterPage = <T extends { id: unknown }>(
  { scope, skip }: PageRequest,
  page: T[],
  shownIds: ReadonlySet<unknown>,
  limit: number,
  widening: Widening,
): { rows: T[]; next: PageRequest | null } => {
  const rows = page.filter(({ id }) => !shownIds.has(id))
  if (page.length >= limit) return { rows, next: { scope, skip: skip + limit } }
  const widens = widening === 'always' || (widening === 'whenEmpty' && !shownIds.size && !rows.length)
  const wider = WIDER[scope]
  return { rows, next: widens && wider ? { scope: wider, skip: 0 } : null }
}

interface Options {
  limit: number
  scope?: Scope
  widening?: Widening
  /** Runs when the list goes on in a wider scope, where a refresh starts too. */
  onWiden?: (scope: Scope) => void
}

/** When a listing began, and where the phone was then: the same for all its pages. */
interface Start {
  firstTime: number
  lng: number | null
  lat: number | null
}

type Fetch = (
  request: PageRequest & Start & { limit: number },
) => Promise<Answer<MerchantListRecord[] | null>>

/** The pages of one query of enterprises, for a `Pager`. It reads on until there is something new to show. */
export const merchantPages = (
  fetch: Fetch,
  { limit, scope = 'county', widening = 'never', onWiden }: Options,
): LoadPage<MerchantListRecord> => {
  let scopeInUse = scope
  const begin = () => ({
    next: { scope: scopeInUse, skip: 0 } as PageRequest | null,
    shownIds: new Set<unknown>(),
    start: { firstTime: Date.now(), lng: d.lng, lat: d.lat },
  })
  let current = begin()
  return async (_, isFirst) => {
    if (isFirst) current = begin()
    // A refresh replaces `current`, so a late answer changes only the listing that asked for it.
    const listing = current
    const rows: MerchantListRecord[] = []
    const enough = isFirst ? limit : 1
    while (listing.next && rows.length < enough) {
      const answer = await fetch({ ...listing.next, ...listing.start, limit })
      if (!answer.success) return rows.length ? { rows, last: false } : null
      const step = afterPage(listing.next, answer.data ?? [], listing.shownIds, limit, widening)
      for (const { id } of step.rows) listing.shownIds.add(id)
      rows.push(...step.rows)
      listing.next = step.next
      if (listing === current && step.next && step.next.scope !== scopeInUse) {
        scopeInUse = step.next.scope
        onWiden?.(scopeInUse)
      }
    }
    return { rows, last: !listing.next }
  }
}
