import { Model } from '../core/hooks/Model'
import type { CYListProps } from './CYListProps'
import { Pager } from './Pager'
import { begin, byLength, type Paging } from './paging'

interface State<T> {
  /** The position of the tag whose rows show. */
  tag: number
  paging: Paging<T>
  /** The user has pulled the list, and its first page is on its way. */
  refreshing: boolean
}

/** The pages of a `CYList`: one `Pager` for each of its tags, of which one shows. */
export class TagPages<T> extends Model<State<T>> {
  private pagers = new Map<number, Pager<T>>()
  /** Those that load again when their tag is shown again. */
  private outdated = new Set<Pager<T>>()
  loadedAt?: Date

  constructor(public props: CYListProps<T>) {
    super({ tag: 0, paging: begin<T>(), refreshing: false })
    this.state = { ...this.state, paging: this.pager.paging }
  }

  get pager(): Pager<T> {
    return this.pagerOf(this.state.tag)
  }

  get items(): readonly T[] {
    return this.pager.paging.items
  }

  /** Shows what the tag has loaded before, or its first page. */
  switchTags = (index: number): void => {
    const pager = this.pagerOf(index)
    this.set({ tag: index, paging: pager.paging, refreshing: false })
    if (!pager.paging.load) pager.refresh()
    else if (this.outdated.delete(pager)) pager.reload()
  }

  /** The function belongs to the first tag. While another one shows, the first loads when it is shown again. */
  requestChanged(): void {
    if (this.state.tag === 0) this.pager.refresh(true)
    else this.pagers.delete(0)
  }

  refresh = async (): Promise<void> => {
    this.set({ refreshing: true })
    await this.pager.refresh()
    this.set({ refreshing: false })
    this.props.onRefreshCallBackFunction?.()
  }

  /** After a failure that has left no rows. What else the screen shows may have failed with them. */
  retry = async (): Promise<void> => {
    await this.pager.refresh(true)
    this.props.onRefreshCallBackFunction?.()
  }

  /** Loads all rows again, and keeps the place. Other tags load when they are shown again. */
  reload(): Promise<void> {
    this.outdateOthers()
    return this.pager.reload()
  }

  /** The same when nobody has asked for it. */
  follow(): Promise<void> {
    this.outdateOthers()
    return this.pager.follow()
  }

  private outdateOthers() {
    this.outdated = new Set(this.pagers.values())
    this.outdated.delete(this.pager)
  }

  more = () => this.pager.more(this.props.hiddenNoMore)

  /** Fetches ahead while pages come full; after a short one only the user's pull asks for the next. */
  fetchAhead = (): void => {
    const full = this.props.loadPage ? 1 : this.limitOf(this.state.tag)
    if (this.items.length >= full) this.pager.more()
  }

  private limitOf(tag: number) {
    return this.props.children?.[tag]?.pageLimit ?? this.props.pageLimit ?? 20
  }

  private pagerOf(tag: number): Pager<T> {
    const known = this.pagers.get(tag)
    if (known) return known
    const { iniPageIndex, initData } = this.props
    const pager: Pager<T> = new Pager(
      async (page, isFirst, isAsked) => {
        const { requestNetworkData, children, loadPage } = this.props
        if (loadPage) return loadPage(page, isFirst, isAsked)
        const request = (tag === 0 && requestNetworkData) || children?.[tag]?.requestNetworkData
        const limit = this.limitOf(tag)
        const rows = await request?.(page, limit, isAsked)
        if (!rows) return null
        this.loadedAt = new Date()
        return byLength(rows, isFirst, limit)
      },
      paging => {
        if (pager === this.pager) this.set({ paging })
      },
      { first: iniPageIndex, items: tag === 0 ? initData : undefined },
      () => this.props.callbackRequestNetworkVoid?.(),
    )
    this.pagers.set(tag, pager)
    return pager
  }
}
