import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { productDetailApi } from '../productDetailApi'
import { choose, present, selectionIn } from '../productState'
import { keptSelection } from '../skuSelection'

/** Loads the share discounts of the user for what is chosen. */
export const loadShares = async (event: GoodsEvent): Promise<void> => {
  const key = selectionIn(present(), event)?.selectPropertiesStr
  if (!d.user || !event.onshelfCode || key === undefined) return
  await productDetailApi.couPonList(event.onshelfCode, key, configureStore().dispatch)
}

/** Loads the specifications of goods and chooses the first value of each, unless the present choice is to stay. */
export const loadChoice = (event: GoodsEvent, then?: () => void, stays = false): Promise<void> => {
  const { dispatch } = configureStore()
  return productDetailApi.productSpecList({ productCode: event.productCode }, dispatch, specs => {
    choose(event, keptSelection(event, specs, stays ? selectionIn(present(), event) : undefined))
    loadShares(event)
    then?.()
  })
}
