import type { GoodsEvent } from '../../core/types/goods'
import { choose, present, selectionIn, specsIn } from '../productState'
import { otherSkuSelect, type SpecTap, selectSpec } from '../skuSelection'

/** Takes the tapped value of a specification. Answers whether that changed the choice. */
export const tapSpec = (event: GoodsEvent, tap: SpecTap): boolean => {
  const selection = selectionIn(present(), event)
  if (!selection) return false
  const next = selectSpec(event, specsIn(present(), event) ?? [], selection, tap)
  if (next !== selection) choose(event, next)
  return next !== selection
}

/** Takes the tapped value of an attached specification, which forms no SKU. */
export const tapAttached = (event: GoodsEvent, tap: SpecTap): void => {
  const selection = selectionIn(present(), event)
  if (!selection) return
  choose(event, { ...selection, otherSelectMap: otherSkuSelect(event, selection.otherSelectMap, tap) })
}
