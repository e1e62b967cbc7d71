import { rowsIn } from '../../../core/call'
import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { pagedCache } from '../../../core/pagedCache'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { Pager } from '../../../large_list/Pager'
import { begin, type Paging } from '../../../large_list/paging'
import { api, ofThisUser, PAGE_SIZE } from '../api'
import { type AddressBookEntry, type Category, exchangeState, type SortedPage } from '../calls'

export type SortKey = SortedPage['orderValue']

interface State {
  paging: Paging<AddressBookEntry>
  categories: Category[]
  /** Without one it is the first category. */
  tagCode?: string
  sortKey: SortKey
  /** Each key remembers its direction. */
  directions: Record<SortKey, SortedPage['orderBy']>
}

const CATEGORIES = '通讯录类别'

/** The cards that the user has collected, by category and order. */
export class AddressBook extends Model<State> {
  readonly pager = new Pager<AddressBookEntry>(
    page => this.loadPage(page),
    paging => this.set({ paging }),
  )

  constructor(private screen: Screen) {
    super({
      paging: begin(),
      categories: [],
      sortKey: 'time',
      directions: { name: 'desc', time: 'desc' },
    })
  }

  /** The cached categories show until the platform has answered. */
  start = (): void => {
    pagedCache.get({ key: CATEGORIES }).then(
      cached => this.state.categories.length || this.set({ categories: cached }),
      () => null,
    )
    this.reload()
  }

  reload = async (): Promise<void> => {
    if (d.user) await Promise.all([this.pager.reload(), this.loadCategories()])
  }

  pull = async (): Promise<void> => {
    if (d.user) await Promise.all([this.pager.refresh(), this.loadCategories()])
  }

  forget = (): void => {
    this.set({ categories: [], tagCode: undefined })
    this.pager.setItems([])
  }

  choose(tagCode?: string): void {
    const isOther = tagCode !== (this.state.tagCode ?? this.state.categories[0]?.code)
    // A second tap on a slow line would drop the answer that is under way.
    const { running, isFirst } = this.pager.paging
    if (!isOther && running && isFirst) return
    this.set({ tagCode })
    this.pager.refresh(isOther)
  }

  /** Orders by the key. The direction turns with each tap. */
  sortBy = (key: SortKey): void => {
    const { directions } = this.state
    const flipped = directions[key] === 'desc' ? 'asc' : 'desc'
    this.set({ sortKey: key, directions: { ...directions, [key]: flipped } })
    this.pager.refresh()
  }

  /** An offer of the user may have been answered. Only the states change, so that the list keeps its place. */
  updateExchanges = async (): Promise<void> => {
    const { items } = this.pager.paging
    if (!items.some(entry => entry.status === exchangeState.applied)) return
    const answer = await this.screen.latest(this.ask(1, items.length), 'exchanges')
    if (!answer?.success || !answer.data) return
    const states = new Map(rowsIn(answer.data).map(entry => [entry.clerkId, entry.status]))
    this.pager.setItems(
      this.pager.paging.items.map(entry => ({ ...entry, status: states.get(entry.clerkId) ?? entry.status })),
    )
  }

  private async loadCategories() {
    const answer = await this.screen.latest(ofThisUser(api.getTagCodeByUserId()))
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    const { tagCode } = this.state
    this.set({ categories: answer.data })
    pagedCache.set(CATEGORIES, answer.data)?.catch(() => null)
    // The last card of the chosen category may have gone.
    if (tagCode && !answer.data.some(one => one.code === tagCode)) this.choose()
  }

  private ask(index: number, limit: number) {
    const { tagCode, sortKey: orderValue, directions } = this.state
    return ofThisUser(
      api.getClerkBook({ orderBy: directions[orderValue], orderValue, tagCode, index, limit }),
    )
  }

  private async loadPage(index: number) {
    const answer = await this.ask(index, PAGE_SIZE)
    if (!answer) return null
    if (!answer.success || !answer.data) {
      toast(answer.success ? '数据请求错误' : answer.message)
      return null
    }
    const rows = rowsIn(answer.data)
    return { rows, last: rows.length < PAGE_SIZE }
  }
}
