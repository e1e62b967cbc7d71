import { toast } from '../core/toast'
import { addPage, arrive, begin, fail, type Loaded, loadFirst, loadMore, NoPage, type Paging } from './paging'

/**
 * Fetches one page. Nothing, or a rejection, means that it could not be had; a `NoPage` also tells why. `isAsked` is false
 * when the list follows a change by itself: then the rows are those of the query that shows, whatever has been typed or
 * chosen since, and nothing is told.
 */
export type LoadPage<T> = (page: number, isFirst: boolean, isAsked: boolean) => Promise<Loaded<T> | null>

/** Runs the loads of one list and reports every change of its paging. */
export class Pager<T> {
  paging: Paging<T>
  /** Number of the latest `follow`. */
  private turn = 0
  /** The rows follow once the load is done for which the user waits. */
  private isBehind = false

  /** `changed` hears of every change, `loaded` of the end of all loads but `follow`: also of a late or needless one. */
  constructor(
    private load: LoadPage<T>,
    private changed: (paging: Paging<T>) => void,
    start: { first?: number; items?: readonly T[] } = {},
    private loaded?: () => void,
  ) {
    this.paging = begin(start.first, start.items)
  }

  /**
   * Loads the first page, for a pull at the top or another query. `clear` takes the present rows away at once. After a
   * change of rows take `reload` or `renew`, which keep the place.
   */
  refresh(clear = false): Promise<void> {
    return this.run(loadFirst(this.paging, clear))
  }

  /** Loads all rows again. The old ones stay until the new ones are there, so that the list keeps its place. */
  reload(): Promise<void> {
    const { ended, items } = this.paging
    return this.run({ ...loadFirst(this.paging), running: 'again', ended }, items.length)
  }

  /**
   * Loads all rows again although nobody has asked for it. The list shows nothing of this until they are there, and stays
   * as it is if it fails. What the user does meanwhile comes first, and the rows load once more.
   */
  async follow(): Promise<void> {
    const { paging } = this
    this.isBehind = Boolean(paging.running)
    if (this.isBehind) return
    const turn = ++this.turn
    const started = { ...loadFirst(paging), load: paging.load }
    const loaded = await this.loadRows(started, paging.items.length, false).catch(() => null)
    if (turn !== this.turn) return
    if (paging !== this.paging) return this.follow()
    const next = loaded && arrive(started, started.load, loaded)
    // Rows that are as they were keep their ticks and their open menu.
    if (next && JSON.stringify(next) !== JSON.stringify(paging)) this.take(next)
  }

  /** Loads all rows again after they have changed. If that fails none are left, because the old ones are not true. */
  async renew(): Promise<void> {
    await this.reload()
    const { failed, isFirst } = this.paging
    if (failed && isFirst) this.take({ ...this.paging, items: [], answered: false })
  }

  /** Loads the next page, or the failed one again. After a failed first page the list keeps its place. */
  async more(beyondEnd = false): Promise<void> {
    const next = loadMore(this.paging, beyondEnd)
    if (next !== this.paging) await this.run(next, next.isFirst ? next.items.length : 0)
    else if (!next.running) this.loaded?.()
  }

  /** Shows the list as loading until the next `reload`, and drops what is on its way. The list keeps its place. */
  clear(): void {
    this.take({ ...loadFirst(this.paging, true), running: 'again' })
  }

  setItems(items: readonly T[]): void {
    this.take({ ...this.paging, items })
  }

  /** Loads one page, and those that follow it until there are so many rows. */
  private async loadRows(
    { load, page, isFirst }: Paging<T>,
    count: number,
    isAsked = true,
  ): Promise<Loaded<T> | null> {
    const { turn } = this
    const isLatest = () => load === this.paging.load && turn === this.turn
    let loaded = await this.load(page, isFirst, isAsked)
    // Where pages count from 0, the second one has the number that the first has here.
    let least = isFirst ? page : page + 1
    for (let at = page; loaded && !loaded.last && loaded.rows.length < count && isLatest(); ) {
      const { rows, next = at + 1 }: Loaded<T> = loaded
      at = Math.max(next, least)
      least = at + 1
      const more: Loaded<T> | null = await this.load(at, false, isAsked)
      loaded = more && { last: more.last, next: more.next ?? at + 1, rows: addPage(rows, more.rows) }
      if (!more?.rows.length) break
    }
    return loaded
  }

  private async run(started: Paging<T>, count = 0) {
    if (started.isFirst) {
      this.turn++
      this.isBehind = false
    }
    this.take(started)
    const { load, page } = started
    let loaded: Loaded<T> | null = null
    try {
      loaded = await this.loadRows(started, count)
    } catch (error) {
      if (!(error instanceof NoPage)) console.warn(`page ${page} of a list: ${error}`)
      else toast(error.message)
    }
    this.take(loaded ? arrive(this.paging, load, loaded) : fail(this.paging, load))
    this.loaded?.()
    if (this.isBehind) this.follow()
  }

  private take(paging: Paging<T>) {
    if (paging === this.paging) return
    this.paging = paging
    this.changed(paging)
  }
}
