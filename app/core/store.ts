import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { type ThunkAction, type ThunkDispatch, thunk } from 'redux-thunk'
import type { User } from './types/user'

/** An action of the store: its type and whatever its slice reads. */
export interface StoreAction {
  type: string
  code?: string
  data?: any
  message?: string
  [field: string]: any
}

export const ACTION_SUCCESS = 'action_success'

/** Holds the `data` of one action type. */
const slice =
  <T>(type: string, initial: T) =>
  (state: T = initial, action: StoreAction): T =>
    action.type === type ? action.data : state

/** Empties what the product pages hold: coupons and balances belong to the user who leaves. */
export const forgetProductsAction = { type: 'product_dt_forget' }

/** Holds one entry per product code; subscribers always get a new record. */
const byCode =
  (type: string, value: (action: StoreAction) => unknown = action => action.data) =>
  (state: Record<string, any> = {}, action: StoreAction) => {
    if (action.type === forgetProductsAction.type) return {}
    return action.type === type ? { ...state, [action.code!]: structuredClone(value(action)) } : state
  }

const list =
  (initial: { data: any; message: string }) =>
  (state = initial, action: StoreAction) =>
    action.type === ACTION_SUCCESS ? { message: action.message ?? '', data: action.data } : state

const selection = (action: StoreAction) => ({
  otherSelectMap: action.otherSelectMap,
  selectMap: action.selectMap,
  discountPrice: action.discountPrice,
  buyNum: action.buyNum,
  selectStockNum: action.selectStockNum,
  selectPropertiesStr: action.selectPropertiesStr,
  rebateeventBonus: action.rebateeventBonus,
  minBonus: action.minBonus,
  maxBonus: action.maxBonus,
  minManagerBonus: action.minManagerBonus,
  maxManagerBonus: action.maxManagerBonus,
})

const logistics = (state = { provinceCode: '' }, action: StoreAction) =>
  action.type === 'product_dt_logistics' ? { ...state, provinceCode: action.provinceCode } : state

const slices = combineReducers({
  listReducer: list({ data: [{ name: '汀岚' }], message: '' }),
  GoodManageListReducer: list({ data: null, message: '' }),
  ProductDetailDataReducer: byCode('product_dt_success'),
  StaffReducer: byCode('product_dt_staff'),
  SpecListReducer: byCode('product_dt_specList'),
  CouPonListReducer: byCode('product_dt_couponList'),
  ChangeSkuMapReducer: byCode('product_dt_spec_change', selection),
  LogisticsReducer: logistics,
  LogisticsReducerTemple: byCode('product_dt_logistics_temple'),
  CouponCountReducer: byCode('product_dt_couponCount'),
  UseBalanceReducer: byCode('product_dt_use_balance'),
  MerchantInfoReducer: slice<any>('merchant_info', null),
  SwitchModeReducer: slice<string | null>('user_switch_mode', null),
  UserInfoReducer: slice<User | null>('user_info', null),
  SettlementSumReducer: slice<Record<string, number>>('user_settlement_sum', {}),
  CartCountReducer: slice<number | null>('cart_count', null),
  ImSessionReducer: slice<any[]>('im_session_list', []),
  ImSessionCache: slice<any[]>('im_session_list', []),
  AgreementListReducer: slice<any>('agreement_list', null),
})

export type State = ReturnType<typeof slices>
export type Thunk = ThunkAction<void, State, unknown, StoreAction>

type Enhanced = { dispatch: ThunkDispatch<State, unknown, StoreAction> }

const store = legacy_createStore<State, StoreAction, Enhanced>(slices, applyMiddleware(thunk))

/** The single store of the client. */
export const configureStore = () => store
export type Dispatch = typeof store.dispatch

const creator =
  <T>(type: string) =>
  (data: T): Thunk =>
  dispatch => {
    dispatch({ type, data })
  }

export const userInfoAction = creator<User | null>('user_info')
export const switchModeAction = creator<string>('user_switch_mode')
export const merchantInfoAction = creator<any>('merchant_info')
export const settlementSumAction = creator<Record<string, number>>('user_settlement_sum')
export const cartCountAction = creator<number>('cart_count')
export const imSession = creator<any[]>('im_session_list')
