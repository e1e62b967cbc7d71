import type { RadarData } from '../../app/pages/mainMine/calls'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { visits } from '../radar/visits'
import { groupedBy, soldBy, sumOf } from '../team/figures'
import type { Sale } from '../team/sales'
import { salesAt } from '../team/salesAt'

const DAY = 86_400_000

export const startOfDay = (world: World): number => new Date(world.now()).setHours(0, 0, 0, 0)

/** The sales of an enterprise, or those that were credited to one partner. */
export const salesOf = (world: World, merchantCode: string, partner?: Person): Sale[] => {
  const sales = salesAt(world, merchantCode)
  return partner ? soldBy(sales, partner.id) : sales
}

/** How many buyers have ordered for the first time since then. */
export const newCustomers = (sales: Sale[], since = 0): number =>
  groupedBy(sales, 'buyerId').filter(bought => bought.every(({ time }) => time >= since)).length

export const amountOf = (sales: Sale[]): number => sumOf(sales, 'amount')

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
    todayIncome: amountOf(sales.filter(({ time }) => time >= today)),
    views: viewsOf(world, merchantCode, partner),
  }
}
