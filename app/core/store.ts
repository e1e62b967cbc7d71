import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { type ThunkAction, type ThunkDispatch, thunk } from 'redux-thunk'
import type { AgreementRecord } from './types/agreement'
import type { ClerkRole } from './types/card'
import type { GoodsCoupon, MemberSaving } from './types/coupon'
import type { AuditedEnterprise } from './types/enterprise'
import type { ProductFreight } from './types/freight'
import type { GoodsEvent } from './types/goods'
import type { ImSession } from './types/im'
import type { ProductSpecGroup, SkuSelection } from './types/sku'
import type { User } from './types/user'

/** The `data` of the actions that replace a whole slice, by action type. */
interface SliceData {
  user_info: User | null
  user_switch_mode: string | null
  merchant_info: AuditedEnterprise | null
  /** Fen or counts, under the names of their fields in `d`. */
  user_settlement_sum: Record<string, number>
  cart_count: number | null
  im_session_list: ImSession[]
  agreement_list: AgreementRecord[] | null
}

/** The `data` of the actions that replace the entry under one `code`, by action type. */
export interface EntryData {
  product_dt_success: GoodsEvent | null
  product_dt_staff: ClerkRole | -1
  product_dt_specList: ProductSpecGroup[]
  product_dt_couponList: GoodsCoupon[]
  product_dt_logistics_temple: ProductFreight | null
  product_dt_couponCount: MemberSaving | null
  product_dt_use_balance: boolean
}

interface ListState {
  data: { name: string }[] | null
  message: string
}

export const ACTION_SUCCESS = 'action_success'

/** Empties what the product pages hold: coupons and balances belong to the user who leaves. */
export const forgetProductsAction = { type: 'product_dt_forget' } as const

export type SliceAction<T extends keyof SliceData = keyof SliceData> = {
  [K in T]: { type: K; data: SliceData[K] }
}[T]

export type EntryAction<T extends keyof EntryData = keyof EntryData> = {
  [K in T]: { type: K; code: string; data: EntryData[K]; message?: string }
}[T]

export type StoreAction =
  | SliceAction
  | EntryAction
  | ({ type: typeof ACTION_SUCCESS } & ListState)
  | ({ type: 'product_dt_spec_change'; code: string } & SkuSelection)
  | { type: 'product_dt_logistics'; code: string; provinceCode: string }
  | typeof forgetProductsAction

type ByCode<T> = Record<string, T | undefined>

/** Holds the `data` of one action type. */
const slice =
  <T extends keyof SliceData>(type: T, initial: SliceData[T]) =>
  (state = initial, action: StoreAction): SliceData[T] =>
    action.type === type ? (action as SliceAction<T>).data : state

/** Holds one entry per product code; subscribers always get a new record. */
const byCode =
  <T extends keyof EntryData>(type: T) =>
  (state: ByCode<EntryData[T]> = {}, action: StoreAction): ByCode<EntryData[T]> => {
    if (action.type === forgetProductsAction.type) return {}
    if (action.type !== type) return state
    const { code, data } = action as EntryAction<T>
    return { ...state, [code]: structuredClone(data) }
  }

const list =
  (initial: ListState) =>
  (state = initial, action: StoreAction): ListState =>
    action.type === ACTION_SUCCESS ? { message: action.message, data: action.data } : state

const selections = (state: ByCode<SkuSelection> = {}, action: StoreAction): ByCode<SkuSelection> => {
  if (action.type === forgetProductsAction.type) return {}
  if (action.type !== 'product_dt_spec_change') return state
  const { type, code, ...selection } = action
  return { ...state, [code]: structuredClone(selection) }
}

/** The province that each open checkout sends to. */
const logistics = (state: ByCode<{ provinceCode: string }> = {}, action: StoreAction) =>
  action.type === 'product_dt_logistics'
    ? { ...state, [action.code]: { provinceCode: action.provinceCode } }
    : state

const slices = combineReducers({
  listReducer: list({ data: [{ name: '汀岚' }], message: '' }),
  GoodManageListReducer: list({ data: null, message: '' }),
  ProductDetailDataReducer: byCode('product_dt_success'),
  StaffReducer: byCode('product_dt_staff'),
  SpecListReducer: byCode('product_dt_specList'),
  CouPonListReducer: byCode('product_dt_couponList'),
  ChangeSkuMapReducer: selections,
  LogisticsReducer: logistics,
  LogisticsReducerTemple: byCode('product_dt_logistics_temple'),
  CouponCountReducer: byCode('product_dt_couponCount'),
  UseBalanceReducer: byCode('product_dt_use_balance'),
  MerchantInfoReducer: slice('merchant_info', null),
  SwitchModeReducer: slice('user_switch_mode', null),
  UserInfoReducer: slice('user_info', null),
  SettlementSumReducer: slice('user_settlement_sum', {}),
  CartCountReducer: slice('cart_count', null),
  ImSessionReducer: slice('im_session_list', []),
  ImSessionCache: slice('im_session_list', []),
  AgreementListReducer: slice('agreement_list', null),
})

export type State = ReturnType<typeof slices>
export type Thunk = ThunkAction<void, State, unknown, StoreAction>

const store = legacy_createStore(
  slices,
  undefined,
  applyMiddleware<ThunkDispatch<State, unknown, StoreAction>>(thunk),
)

/** The single store of the client. */
export const configureStore = () => store
export type Dispatch = typeof store.dispatch

const creator =
  <T extends keyof SliceData>(type: T) =>
  (data: SliceData[T]): Thunk =>
  dispatch => {
    dispatch({ type, data } as SliceAction)
  }

export const userInfoAction = creator('user_info')
export const switchModeAction = creator('user_switch_mode')
export const merchantInfoAction = creator('merchant_info')
export const settlementSumAction = creator('user_settlement_sum')
export const cartCountAction = creator('cart_count')
export const AGREEMENT_LIST = 'agreement_list'
export const agreementListAction = creator(AGREEMENT_LIST)
export const imSession = creator('im_session_list')
