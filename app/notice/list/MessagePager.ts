import type { Answer, Page } from '../../core/call'
import { toast } from '../../core/toast'
import type { MessageCenterRecord } from '../../core/types/messages'
import { DAY } from '../../core/utils/dates'
import { Pager } from '../../large_list/Pager'
import { isLastPage, type Loaded, type Paging } from '../../large_list/paging'
import type { MessageQuery } from '../calls'

export interface MessageFilter {
  type?: string
  role?: string
  /** The beginnings of the first and the last day. */
  startTime?: number | null
  endTime?: number | null
}

/** The parameters of a filter for the query of a page. Empty fields are left out. */
export const filterQuery = ({ type, role, startTime, endTime }: MessageFilter): Partial<MessageQuery> => ({
  ...(type && { types: JSON.stringify([type]) }),
  ...(role && { roles: JSON.stringify([role]) }),
  ...(startTime && { startDT: startTime }),
  ...(endTime && { endDT: endTime + DAY - 1 }),
})

type FetchPage = (page: {
  pageIndex: number
  pageLimit: number
}) => Promise<Answer<Page<MessageCenterRecord> | null>>

/**
 * Pages of messages, each message listed once. Deletions move later messages forward on the platform, so the
 * next load begins with the pages into which they have moved.
 */
export class MessagePager {
  readonly pager: Pager<MessageCenterRecord>
  private pageLimit = 20
  /** The number of messages that were deleted since the last page was loaded. */
  private shift = 0

  constructor(
    private fetchPage: FetchPage,
    changed: (paging: Paging<MessageCenterRecord>) => void,
  ) {
    this.pager = new Pager((page, isFirst) => this.load(page, isFirst), changed, { first: 0 })
  }

  remove(ids: string[]): void {
    this.shift += ids.length
    const { items, ended } = this.pager.paging
    const rest = items.filter(({ id }) => !ids.includes(id))
    this.pager.setItems(rest)
    if (!rest.length && !ended) this.pager.refresh()
  }

  markRead(id: string): void {
    this.pager.setItems(this.pager.paging.items.map(one => (one.id === id ? { ...one, isRead: 1 } : one)))
  }

  /** Lists what has arrived since the first page was loaded. The other rows stay. */
  async takeNew(): Promise<void> {
    const { paging } = this.pager
    if (paging.running === 'first') return this.pager.refresh()
    const answer = await this.fetchPage({ pageIndex: 0, pageLimit: this.pageLimit })
    const { items, load } = this.pager.paging
    if (!answer.success || !answer.data || load !== paging.load) return
    const list = answer.data.list ?? []
    const known = new Set(items.map(({ id }) => id))
    const count = list.findIndex(({ id }) => known.has(id))
    if (count > 0) this.pager.setItems([...list.slice(0, count), ...items])
    // More than a page has arrived, or the list was empty.
    if (count < 0 && list.length) await this.pager.refresh()
  }

  private async load(wanted: number, isFirst: boolean): Promise<Loaded<MessageCenterRecord> | null> {
    const { shift } = this
    const { load } = this.pager.paging
    const fetched = new Map<string, MessageCenterRecord>()
    let last = false
    let page = isFirst ? 0 : Math.max(0, wanted - Math.ceil(shift / this.pageLimit))
    for (; page <= wanted && !last; page++) {
      const answer = await this.fetchPage({ pageIndex: page, pageLimit: this.pageLimit })
      if (load !== this.pager.paging.load) return null
      if (!answer.success) {
        toast(answer.message)
        return null
      }
      if (!answer.data) return { rows: [], last: true, isSilent: true }
      for (const record of answer.data.list ?? []) fetched.set(record.id, record)
      this.pageLimit = answer.data.limit || this.pageLimit
      // Most platforms number the first page 1, and take 0 for it too.
      if (page === 0 && answer.data.index !== 0) page = 1
      last = isLastPage({ ...answer.data, index: page })
    }
    // Messages deleted during the load may have moved others to a page that was loaded already.
    if (this.shift !== shift) return this.load(wanted, isFirst)
    this.shift = 0
    return { rows: [...fetched.values()], last, next: page }
  }
}
