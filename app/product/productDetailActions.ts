import type { EntryAction, EntryData, Thunk } from '../core/store'
import type { SkuSelection } from '../core/types/sku'

interface Entry<Data> {
  data: Data
  /** The key under which the slice keeps the entry. */
  code?: string
  message?: string
}

const entry =
  <T extends keyof EntryData>(type: T) =>
  ({ data, code = '', message }: Entry<EntryData[T]>): Thunk =>
  dispatch => {
    dispatch({ type, data, code, message } as EntryAction)
  }

const detail = ({ data, message }: Entry<EntryData['product_dt_success']>) =>
  entry('product_dt_success')({ data, message, code: data?.code ?? '' })

/** What product pages share through the store. */
export const productDetailActions = {
  actionDetailSuccess: detail,
  actionDetailError: detail,
  staffSuccess: entry('product_dt_staff'),
  specListSuccess: entry('product_dt_specList'),
  couponListSuccess: entry('product_dt_couponList'),
  logisticsTemple: entry('product_dt_logistics_temple'),
  couponCount: entry('product_dt_couponCount'),
  useBalance: entry('product_dt_use_balance'),

  /** `code` is the code of the product. */
  changeSku:
    (selection: SkuSelection & { code: string }): Thunk =>
    dispatch => {
      dispatch({ type: 'product_dt_spec_change', ...selection })
    },

  /** `code` is the key of the checkout: two open ones may have different addresses. */
  logisticsChange:
    (destination: { code: string; provinceCode: string }): Thunk =>
    dispatch => {
      dispatch({ type: 'product_dt_logistics', ...destination })
    },
}
