import { staffOf } from '../cards/staff'
import { piece, type World } from '../core/world'
import { orderCountOf, sumOf } from '../team/figures'
import { salesAt } from '../team/salesAt'

/** What a chain sold before the book of sales begins, by its main store. `amount` is fen. */
export const earlierTrade = piece(
  () => new Map<string, { orders: number; amount: number; customers: number }>(),
)

/** The key figures of a main store together with its branches. */
export const chainFigures = (world: World, mainCode: string, branchCodes: string[]) => {
  const codes = [mainCode, ...branchCodes]
  const sales = codes.flatMap(code => salesAt(world, code))
  const { orders = 0, amount = 0, customers = 0 } = earlierTrade(world).get(mainCode) ?? {}
  return {
    partnerNumber: new Set(codes.flatMap(code => staffOf(world, code).map(one => one.userId))).size,
    volumeNumber: orders + orderCountOf(sales),
    countNumber: amount + sumOf(sales, 'amount'),
    clerkNumber: customers + new Set(sales.map(sale => sale.buyerId)).size,
  }
}
