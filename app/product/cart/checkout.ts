import type { CartLine } from '../../core/types/cart'
import type { Enterprise } from '../../core/types/enterprise'
import type { Freight } from '../../core/utils/freight'
import { returnAbleOf } from '../../core/utils/returnAble'
import { type CartGroup, cartTotal, type Ticked } from './cartGroups'
import { isBuyable, lineKey, type Section, sectionOf, sections, skuOfLine } from './cartLine'

/** A line at the checkout; its freight is known once there is an address. */
export interface CheckoutLine extends CartLine {
  logisticsResult?: Freight
}

/** One store's part of a checkout. Money in fen. */
export interface CartStoreOrder extends Record<Section, CheckoutLine[]> {
  storeCode: string
  /** The goods before and after the share discounts. */
  original: number
  discount: number
  final: number
  /** The places at which goods are handed over, each once. */
  serviceArr: string[]
  logisticsPrice?: number
}

/** What the cart hands to the checkout. */
export interface CartCheckoutData {
  /** Something is delivered; something needs a contact. */
  logistics: boolean
  bCustomerInfo: boolean
  num: number
  totalPrice: number
  totalDiscount: number
  productCodes: string[]
  merchantData: CartStoreOrder[]
}

export const linesOfStore = (store: CartStoreOrder): CheckoutLine[] =>
  (Object.keys(sections) as Section[]).flatMap(section => store[section])

/** The enterprise that sells a store's lines. */
export const merchantOf = (store: CartStoreOrder): Enterprise | undefined =>
  linesOfStore(store).find(({ event }) => event.merchant)?.event.merchant

const place = ({ event: { lng, lat } }: CartLine) => (lng && lat ? `${lng}${lat}` : '')

const storeOrder = ({ storeCode, lines }: CartGroup): CartStoreOrder => {
  const within = (section: Section) => lines.filter(line => sectionOf(line) === section)
  const { totalPrice, totalDiscount } = cartTotal(lines)
  return {
    storeCode,
    original: totalPrice + totalDiscount,
    discount: totalDiscount,
    final: totalPrice,
    virtual: within('virtual'),
    deposit: within('deposit'),
    logistics: within('logistics'),
    service: within('service'),
    fresh: within('fresh'),
    serviceArr: [...new Set([...within('service'), ...within('fresh')].map(place))],
  }
}

/** The ticked lines that can be bought, by store and section; null when there are none. */
export const checkoutOf = (groups: CartGroup[], ticked: Ticked): CartCheckoutData | null => {
  const chosen = groups.map(({ storeCode, lines }) => ({
    storeCode,
    lines: lines.filter(line => ticked.has(lineKey(line)) && isBuyable(line)),
  }))
  const merchantData = chosen.filter(({ lines }) => lines.length).map(storeOrder)
  const lines = chosen.flatMap(group => group.lines)
  if (!lines.length) return null
  return {
    logistics: merchantData.some(store => store.logistics.length),
    bCustomerInfo: merchantData.some(
      ({ virtual, deposit, fresh }) => virtual.length + deposit.length + fresh.length,
    ),
    num: lines.reduce((sum, { num }) => sum + num, 0),
    ...cartTotal(lines),
    productCodes: lines.map(({ event }) => event.product.code),
    merchantData,
  }
}

/** What a store keeps when its deposits are refunded, in fen. */
export const penaltyOf = ({ deposit }: CartStoreOrder): number =>
  deposit
    .filter(({ event }) => returnAbleOf(event) !== 0)
    .reduce((sum, line) => sum + (skuOfLine(line)?.damagePrice ?? 0) * line.num, 0)
