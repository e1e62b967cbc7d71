import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { productDetailApi } from '../productDetailApi'
import { choose, present, selectionIn } from '../productState'
import { keptSelection } from '../skuSelection'

/** Loads the share discounts of the user for what is chosen. */
export const loadShares = async (event: GoodsEvent): Promise<void> => {
  const key = selectionIn(present(), event)?.selectPropertiesStr
  if (!d.user || !event.onshelfCode || key === undefined) return
  await productDetailApi.couPonList(event.onshelfCode, key, configureStore().dispatch)
}

/** Loads the specifications of goods. The first value of each takes the place of `former`; any other choice stays. */
export const loadChoice = (event: GoodsEvent, then?: () => void, former?: SkuSelection): Promise<void> => {
  const { dispatch } = configureStore()
  return productDetailApi.productSpecList({ productCode: event.productCode }, dispatch, specs => {
    const chosen = selectionIn(present(), event)
    choose(event, keptSelection(event, specs, chosen === former ? undefined : chosen))
    loadShares(event)
    then?.()
  })
}
