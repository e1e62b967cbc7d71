import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import type { RadarData } from '../../app/pages/mainMine/calls'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { visits } from '../radar/visits'
import { isParty, storeOf } from '../trade/deals'
import { currentDeals } from '../trade/find'

const DAY = 86_400_000
const NOT_PAID: number[] = [orderStatus.cancelled, orderStatus.unpaid]

export const startOfDay = (world: World): number => new Date(world.now()).setHours(0, 0, 0, 0)

/** The paid orders of an enterprise, or of those whom one partner has led there. */
export const salesOf = (world: World, merchantCode: string, partner?: Person): BatchOrder[] =>
  currentDeals(world)
    .filter(deal => isParty(deal, storeOf(merchantCode)))
    .map(({ order }) => order)
    .filter(({ status, refUserCode }) => {
      const isPaid = !NOT_PAID.includes(status)
      return isPaid && (!partner || refUserCode === partner.user.code)
    })

/** How many buyers have ordered for the first time since then. */
export const newCustomers = (sales: BatchOrder[], since = 0): number => {
  const first = new Map<string, number>()
  for (const { user, createdTime } of sales) {
    first.set(user.id, Math.min(createdTime, first.get(user.id) ?? createdTime))
  }
  return [...first.values()].filter(time => time >= since).length
}

export const amountOf = (sales: BatchOrder[]): number =>
  sales
    .filter(({ status }) => status !== orderStatus.refunded)
    .reduce((sum, { totalPrice }) => sum + totalPrice, 0)

const viewsOf = (world: World, merchantCode: string, partner?: Person) => {
  const seen = visits(world).filter(
    ({ record }) =>
      record.merchantCode === merchantCode && (!partner || record.higherLevelCode === partner.user.code),
  )
  return seen.length + (partner ? 0 : (enterprises(world).get(merchantCode)?.hot ?? 0))
}

export const customerFigures = (world: World, merchantCode: string, partner?: Person): RadarData => {
  const sales = salesOf(world, merchantCode, partner)
  const today = startOfDay(world)
  return {
    sum_customerCount: newCustomers(sales),
    customerCount_7: newCustomers(sales, world.now() - 7 * DAY),
    customerNum_today: newCustomers(sales, today),
    todayIncome: amountOf(sales.filter(({ createdTime }) => createdTime >= today)),
    views: viewsOf(world, merchantCode, partner),
  }
}
