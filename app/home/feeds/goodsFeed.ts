import { d, save } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { homeEventApi } from '../homeEventApi'
import { type HandOver, homeGoodsQuery } from './goodsQuery'
import { dataOf, measuredGoods } from './loaders'

const KEY = 'productHomeList'

export type ShownGoods = ReturnType<typeof measuredGoods>

/** The goods of the home. Their first page is kept, for the next start and for when it cannot be had. */
export class GoodsFeed {
  /** The first page as it was last seen. */
  first: ShownGoods = measuredGoods(d[KEY] ?? [])
  private asked?: ReturnType<typeof homeEventApi.eventFastPageAsync>

  /** Asks for the first page before the list is there to do it. */
  begin(): void {
    this.asked = homeEventApi.eventFastPageAsync(homeGoodsQuery(1))
  }

  async page(pageIndex: number, kind?: HandOver): Promise<ShownGoods | null> {
    const answer = this.asked ?? homeEventApi.eventFastPageAsync(homeGoodsQuery(pageIndex, kind))
    this.asked = undefined
    const page = dataOf(await answer)
    if (!page?.list) {
      // Only the first page falls back on what is kept: further on the same goods would stand there twice.
      return pageIndex === 1 && !kind && this.first.length ? this.first : null
    }
    const goods = measuredGoods(page.list)
    if ((page.index ?? pageIndex) <= 1 && !kind) this.keep(page.list, goods)
    return goods
  }

  private keep(list: GoodsEvent[], shown: ShownGoods) {
    this.first = shown
    save(KEY, list)
  }
}
