import { arrive, begin, fail, type Loaded, loadFirst, loadMore, type Paging } from './paging'

/** Fetches one page. Nothing, or a rejection, means that it could not be had. */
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

  /** Loads the first page. `clear` takes the present rows away at once. */
  refresh(clear = false): Promise<void> {
    return this.run(loadFirst(this.paging, clear))
  }

  /** Loads the next page, or the failed one again. */
  async more(beyondEnd = false): Promise<void> {
    const next = loadMore(this.paging, beyondEnd)
    if (next !== this.paging) await this.run(next)
    else if (!next.running) this.loaded?.()
  }

  /** Shows the list as loading until the next `refresh`, and drops what is on its way. */
  clear(): void {
    this.take(loadFirst(this.paging, true))
  }

  setItems(items: readonly T[]): void {
    this.take({ ...this.paging, items })
  }

  private async run(started: Paging<T>) {
    this.take(started)
    const { load, page, isFirst } = started
    let loaded: Loaded<T> | null = null
    try {
      loaded = await this.load(page, isFirst)
    } catch (error) {
      console.warn(`page ${page} of a list: ${error}`)
    }
    this.take(loaded ? arrive(this.paging, load, loaded) : fail(this.paging, load))
    this.loaded?.()
  }

  private take(paging: Paging<T>) {
    if (paging === this.paging) return
    this.paging = paging
    this.changed(paging)
  }
}
