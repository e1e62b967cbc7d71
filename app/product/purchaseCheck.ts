import type { GoodsEvent } from '../core/types/goods'
import type { SkuSelection } from '../core/types/sku'
import { EXPIRED, OFF_SHELF, ON_SHELF, TAKEN_DOWN } from '../core/types/source'
import { totalStock } from './skuMap'

const MESSAGES = {
  OutOfStock: '该商品已下架，暂不支持购买',
  pastDue: '该商品已过期，暂不支持购买',
  Invalid: '该商品已失效，暂不支持购买',
  MerchantHidden: '该商品已失效，暂不支持购买',
  lackStock: '库存数量不足',
  typeInvalid: '该商品类型只支持预览，暂不支持购买',
}

/** Why an offer cannot be bought; "" when it can. */
export type PurchaseCheck = keyof typeof MESSAGES | ''

const KINDS = ['virtual', 'deposit', 'logistics', 'service', 'estate', 'fresh']

const isSellable = (typeCode?: string): boolean => KINDS.includes(typeCode ?? '')

const check = (event: GoodsEvent, num: number, stock: number): PurchaseCheck => {
  const { merchant, product } = event
  const status = Number(event.status)
  if (status === OFF_SHELF || status === TAKEN_DOWN) return 'OutOfStock'
  if (status === EXPIRED) return 'pastDue'
  if (status !== ON_SHELF || (product && Number(product.status) !== ON_SHELF)) return 'Invalid'
  if (Number(merchant?.hidden) === 1) return 'MerchantHidden'
  if (num > stock || !stock) return 'lackStock'
  return product?.typeCode && !isSellable(product.typeCode) ? 'typeInvalid' : ''
}

type Event = GoodsEvent | null | undefined
type Chosen = Pick<SkuSelection, 'buyNum' | 'selectStockNum'> | null | undefined

/** Checks a purchase against the stock of the chosen SKU. */
export const submitCheck = (event: Event, selection: Chosen): PurchaseCheck =>
  event && selection ? check(event, selection.buyNum, selection.selectStockNum) : ''

/** Checks a purchase against the stock of all SKUs, while none is chosen for good. */
export const submitCheckDetail = (event: Event, selection: Chosen): PurchaseCheck =>
  event && selection ? check(event, selection.buyNum, totalStock(event)) : ''

export const statusMessage = (code: string): string => MESSAGES[code as keyof typeof MESSAGES] ?? ''

/** Whether the buyer gives an address to which the goods are sent: shipped goods are, unless the offer says otherwise. */
export const bUserInputAddress = (event: Event): boolean =>
  event?.product?.typeCode === 'logistics' && (event.addressType ?? 'user') === 'user'

/** Why the number of pieces cannot become `num`; "" when it can. */
export const numberRefusal = (event: GoodsEvent, old: number, num: number, stock: number): string => {
  if (event.product?.typeCodeEnum === 'VIRTUAL' && num > old) return '虚拟类型商品单次只能购买一个商品'
  if (num < 1) return '购买数量不能小于1！'
  // Who has more than there is, after a change to a scarce SKU, can still take less.
  return num > old && num > stock ? '库存不足' : ''
}
