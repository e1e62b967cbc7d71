import { toast } from '../core/toast'
import { addPage, arrive, begin, fail, type Loaded, loadFirst, loadMore, NoPage, type Paging } from './paging'

/** Fetches one page. Nothing, or a rejection, means that it could not be had; a `NoPage` also tells why. */
export type LoadPage<T> = (page: number, isFirst: boolean) => Promise<Loaded<T> | null>

/** Runs the loads of one list and reports every change of its paging. */
export class Pager<T> {
  paging: Paging<T>

  /** `changed` hears of every change, `loaded` of the end of every load: also of a late, failed or needless one. */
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

  /**
   * Loads all rows again. The old ones stay until the new ones are there, so that the list keeps its place. A quiet load
   * is one for which the user has not asked: when it fails the list stays as it was.
   */
  reload(isQuiet = false): Promise<void> {
    const { ended, items } = this.paging
    return this.run({ ...loadFirst(this.paging), running: 'again', ended }, items.length, isQuiet)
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

  /** Shows the list as loading until the next `refresh`, and drops what is on its way. */
  clear(): void {
    this.take(loadFirst(this.paging, true))
  }

  setItems(items: readonly T[]): void {
    this.take({ ...this.paging, items })
  }

  /** Loads one page, and those that follow it until there are so many rows. */
  private async loadRows({ load, page, isFirst }: Paging<T>, count: number): Promise<Loaded<T> | null> {
    let loaded = await this.load(page, isFirst)
    // Where pages count from 0, the second one has the number that the first has here.
    let least = isFirst ? page : page + 1
    for (let at = page; loaded && !loaded.last && loaded.rows.length < count && load === this.paging.load; ) {
      const { rows, next = at + 1 }: Loaded<T> = loaded
      at = Math.max(next, least)
      least = at + 1
      const more: Loaded<T> | null = await this.load(at, false)
      loaded = more && { last: more.last, next: more.next ?? at + 1, rows: addPage(rows, more.rows) }
      if (!more?.rows.length) break
    }
    return loaded
  }

  private async run(started: Paging<T>, count = 0, isQuiet = false) {
    // If it drops a load for which the user waits, he has to hear of its failure.
    const before = isQuiet && !this.paging.running ? this.paging : undefined
    this.take(started)
    const { load, page } = started
    let loaded: Loaded<T> | null = null
    try {
      loaded = await this.loadRows(started, count)
    } catch (error) {
      if (!(error instanceof NoPage)) console.warn(`page ${page} of a list: ${error}`)
      else if (!before) toast(error.message)
    }
    this.take(loaded ? arrive(this.paging, load, loaded) : fail(this.paging, load, before))
    this.loaded?.()
  }

  private take(paging: Paging<T>) {
    if (paging === this.paging) return
    this.paging = paging
    this.changed(paging)
  }
}
