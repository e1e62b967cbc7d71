import { load, save } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { measuredGoods } from './loaders'

const KEY = 'productHomeList'

type Shown = ReturnType<typeof measuredGoods>

/** The first page of goods as it was last answered: shown until the next answer, and when there is none. */
let kept: Shown = []

export const keptGoods = (): Shown => kept

export const keepGoods = (list: readonly GoodsEvent[], shown: Shown): void => {
  kept = shown
  save(KEY, list)
}

/** Reads them from the store. It begins with the code of the home, before its first drawing. */
export const goodsRead: Promise<unknown> = load(KEY).then(list => {
  if (Array.isArray(list) && !kept.length) kept = measuredGoods(list)
})
