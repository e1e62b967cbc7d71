import type { ClerkRole } from '../../app/core/types/card'
import type { CartLine } from '../../app/core/types/cart'
import type { BatchOrder } from '../../app/core/types/order'
import { skuOfLine } from '../../app/product/cart/cartLine'
import { OWNER, staffOf } from '../cards/staff'
import { piece, type World } from '../core/world'
import { inviterWithCode } from '../people/people'
import { lastSharerOf } from '../radar/sharers'
import { supplyPrice } from '../trade/pricing'
import { spread } from '../trade/spread'
import { type Commission, commissionsOf, partnerOf } from './commissions'
import { boundPartnerOf, linkCustomer } from './customerLinks'

/** A line of a paid order, at the enterprise that sold it. Everything is fixed at the payment; money in fen. */
export interface Sale {
  orderCode: string
  lineCode: string
  merchantCode: string
  eventCode: string
  buyerId: string
  num: number
  /** The line's total and its share of the freight. */
  amount: number
  /** What the supplier gets for the goods of an agency sale. */
  supply: number
  time: number
  /** Whose link led the buyer to the goods. */
  referrerId?: string
  partnerId: string | null
  partnerRole: ClerkRole | null
  /** Who stood above the partner. */
  parentUserId: string | null
  commissions: Commission[]
  isRefunded: boolean
}

/** The book of sales. Figures are read through `salesAt`. */
export const sales = piece((): Sale[] => [])

/**
 * Whose link led the buyer of an order to the goods of a line. Only card goods name a partner in the order; what
 * everybody earns on goes to whoever shared it with the buyer last.
 */
export const referrerOf = (
  world: World,
  { user, createdTime }: BatchOrder,
  { event, vars }: CartLine,
): string | undefined => {
  const code = vars.find(({ keyName }) => keyName === 'ref_user_code')?.value
  if (code) return inviterWithCode(world, code)?.id
  return event.typeCode === 'universalRebate'
    ? lastSharerOf(world, { buyerId: user.id, eventCode: event.code, before: createdTime })
    : undefined
}

/**
 * Writes the lines of an order that was just paid into the book. `bought` holds them as they left the cart, with the
 * prices and commissions that count.
 */
export const recordSales = (world: World, order: BatchOrder, bought: CartLine[], time: number): Sale[] => {
  const { onshelfStoreCode: merchantCode, user, items } = order
  const freight = spread(
    order.carriage,
    items.map(({ totalPrice }) => totalPrice),
  )
  const staff = staffOf(world, merchantCode)
  const boundTo = boundPartnerOf(world, merchantCode, user.id)
  const recorded = items.map(({ code, num, totalPrice }, place): Sale => {
    const line = bought[place]
    const { event } = line
    const supply = Math.min(totalPrice, supplyPrice(event, line.skuProperties) * num)
    const terms = {
      play: event.typeCode,
      sku: skuOfLine(line),
      num,
      buyerId: user.id,
      referrerId: referrerOf(world, order, line),
      boundTo,
      staff,
      limit: totalPrice - supply,
    }
    const partner = partnerOf(terms)
    // Whoever bought from the owner himself stays free for a partner.
    if (partner && partner.role !== OWNER)
      linkCustomer(world, { merchantCode, customerId: user.id, partnerId: partner.userId, createdTime: time })
    return {
      orderCode: order.code,
      lineCode: code,
      merchantCode,
      eventCode: event.code,
      buyerId: user.id,
      num,
      amount: totalPrice + freight[place],
      supply,
      time,
      referrerId: terms.referrerId,
      partnerId: partner?.userId ?? null,
      partnerRole: partner?.role ?? null,
      parentUserId: partner?.parentUserId ?? null,
      commissions: commissionsOf(terms),
      isRefunded: false,
    }
  })
  sales(world).push(...recorded)
  return recorded
}
