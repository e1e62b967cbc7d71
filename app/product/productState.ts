import { configureStore, type State } from '../core/store'
import type { ClerkRole } from '../core/types/card'
import type { GoodsCoupon } from '../core/types/coupon'
import type { GoodsEvent } from '../core/types/goods'
import type { ProductSpecGroup, SkuSelection } from '../core/types/sku'
import { productDetailActions } from './productDetailActions'

/** Reads what product pages keep in the store. Components read through `useSelector`. */
export const goodsIn = (state: State, eventCode = ''): GoodsEvent | undefined =>
  state.ProductDetailDataReducer[eventCode] ?? undefined

export const specsIn = (state: State, event?: GoodsEvent | null): ProductSpecGroup[] | undefined =>
  state.SpecListReducer[event?.productCode ?? '']

export const selectionIn = (state: State, event?: GoodsEvent | null): SkuSelection | undefined =>
  state.ChangeSkuMapReducer[event?.productCode ?? '']

export const sharesIn = (state: State, event?: GoodsEvent | null): GoodsCoupon[] | undefined =>
  state.CouPonListReducer[event?.onshelfCode ?? '']

/** -1 for whoever is no staff of the selling enterprise. */
export const roleIn = (state: State, event?: GoodsEvent | null): ClerkRole | -1 =>
  state.StaffReducer[(event?.merchant?.code ?? '') + state.UserInfoReducer?.id] ?? -1

export const present = (): State => configureStore().getState()

/** Replaces what the buyer has chosen of the product. */
export const choose = (event: GoodsEvent, selection: SkuSelection): void => {
  configureStore().dispatch(productDetailActions.changeSku({ ...selection, code: event.productCode }))
}
