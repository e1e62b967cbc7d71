import type { ClerkRole } from '../../app/core/types/card'
import type { CartLine } from '../../app/core/types/cart'
import type { GoodsEvent } from '../../app/core/types/goods'
import type { BatchOrder } from '../../app/core/types/order'
import { sum } from '../../app/core/utils/numbers'
import { skuOfLine } from '../../app/product/cart/cartLine'
import { skuDataMap, skuOf } from '../../app/product/skuMap'
import { OWNER, staffOf } from '../cards/staff'
import { piece, type World } from '../core/world'
import { inviterWithCode, type Person } from '../people/people'
import { lastLeaderOf, lastSharerOf, lastSourceSharerOf } from '../radar/sharers'
import { supplyPrice } from '../trade/pricing'
import { spread } from '../trade/spread'
import { totalOf } from '../wallet/ledger'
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
 * Whose link led the buyer of an order to the goods of a line. An order of card goods names a partner when it was made
 * through her link; else the partner counts who led the buyer there last, before the owner or a stranger whom it names.
 * What everybody earns on goes to whoever shared it with the buyer last.
 */
export const referrerOf = (
  world: World,
  { user, createdTime }: Pick<BatchOrder, 'createdTime'> & { user: { id: string } },
  { event, vars }: Pick<CartLine, 'event' | 'vars'>,
): string | undefined => {
  const code = vars.find(({ keyName }) => keyName === 'ref_user_code')?.value
  const named = code ? inviterWithCode(world, code)?.id : undefined
  const purchase = { buyerId: user.id, eventCode: event.code, before: createdTime }
  if (event.typeCode === 'universalRebate') return named ?? lastSharerOf(world, purchase)
  if (event.typeCode !== 'inreward') return named
  const partners = staffOf(world, event.storeCode).flatMap(({ userId, role }) =>
    role === OWNER ? [] : userId,
  )
  return named && partners.includes(named) ? named : (lastLeaderOf(world, purchase, partners) ?? named)
}

/** What a brand pays for some pieces to whoever has shared their source with the buyer, at most the given amount. */
const sourceRewards = (
  world: World,
  { product }: GoodsEvent,
  { num, limit, ...purchase }: { num: number; limit: number; buyerId: string; before: number },
): Commission[] => {
  const amount = Math.min((product.bonus ?? 0) * num, limit)
  const userId = amount > 0 && lastSourceSharerOf(world, { productCode: product.code, ...purchase })
  return userId ? [{ userId, batchNum: 'customer_order_bonus', amount }] : []
}

/**
 * What partners and sharers would earn on a piece of a line if it were ordered now, in fen. What the seller earns as
 * one of them is not counted.
 */
export const commissionOn = (
  world: World,
  { user }: Person,
  line: Pick<CartLine, 'event' | 'skuProperties' | 'vars'>,
): number => {
  const { storeCode, typeCode: play, product } = line.event
  const limit = Number.POSITIVE_INFINITY
  const staff = staffOf(world, storeCode)
  const commissions = commissionsOf({
    play,
    sku: skuOf(skuDataMap(line.event), line.skuProperties),
    num: 1,
    buyerId: user.id,
    referrerId: referrerOf(world, { user, createdTime: world.now() }, line),
    boundTo: boundPartnerOf(world, storeCode, user.id),
    staff,
    limit,
  })
  // For the goods of an agent the supplier pays it.
  if (product.storeCode === storeCode)
    commissions.push(
      ...sourceRewards(world, line.event, { num: 1, limit, buyerId: user.id, before: world.now() }),
    )
  const isOwner = (id: string) => staff.some(({ userId, role }) => userId === id && role === OWNER)
  return sum(commissions.map(({ userId, amount }) => (isOwner(userId) ? 0 : amount)))
}

/**
 * Writes the lines of an order that was just paid into the book. `bought` holds them as they left the cart, with the
 * prices and commissions that count; `gifts` is what recharge gifts have paid of each, at the seller's cost.
 */
export const recordSales = (
  world: World,
  order: BatchOrder,
  bought: CartLine[],
  time: number,
  gifts: number[] = [],
): Sale[] => {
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
      limit: totalPrice - supply - (gifts[place] ?? 0),
    }
    const partner = partnerOf(terms)
    // Whoever bought from the owner himself stays free for a partner.
    if (partner && partner.role !== OWNER)
      linkCustomer(world, { merchantCode, customerId: user.id, partnerId: partner.userId, createdTime: time })
    const commissions = commissionsOf(terms)
    const isAgency = event.product.storeCode !== merchantCode
    const rewards = sourceRewards(world, event, {
      num,
      limit: isAgency ? supply : terms.limit - totalOf(commissions),
      buyerId: user.id,
      before: order.createdTime,
    })
    return {
      orderCode: order.code,
      lineCode: code,
      merchantCode,
      eventCode: event.code,
      buyerId: user.id,
      num,
      amount: totalPrice + freight[place],
      supply: isAgency ? supply - totalOf(rewards) : supply,
      time,
      referrerId: terms.referrerId,
      partnerId: partner?.userId ?? null,
      partnerRole: partner?.role ?? null,
      parentUserId: partner?.parentUserId ?? null,
      commissions: [...commissions, ...rewards],
      isRefunded: false,
    }
  })
  sales(world).push(...recorded)
  return recorded
}

/**
 * Takes a refunded line out of the sales. What its buyer does not get back, freight or a penalty, counts with what is
 * left of the order, or alone.
 */
export const refundSale = (world: World, sale: Sale, refunded: number): void => {
  const kept = sale.amount - refunded
  const rest = sales(world).find(
    one => one.orderCode === sale.orderCode && one.lineCode !== sale.lineCode && !one.isRefunded,
  )
  if (rest) rest.amount += kept
  if (rest || !kept) sale.isRefunded = true
  else Object.assign(sale, { amount: kept, supply: 0, num: 0, commissions: [] })
}
