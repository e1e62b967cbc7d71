/** Filters and sums of the book of sales, in fen. */

import { SHARED_PARTNER } from '../../app/core/types/card'
import { DAY } from '../../app/core/utils/dates'
import type { SalesFigures } from '../../app/team/types'
import { OWNER, type StaffMember } from '../cards/staff'
import type { Sale } from './sales'

export const sumOf = (sales: Sale[], field: 'amount' | 'num'): number =>
  sales.reduce((sum, sale) => sum + sale[field], 0)

/** Leaves out refunded deposits. What is left of them, a penalty, counts in sums of money alone. */
export const withGoods = (sales: Sale[]): Sale[] => sales.filter(({ num }) => num)

export const orderCountOf = (sales: Sale[]): number =>
  new Set(withGoods(sales).map(sale => sale.orderCode)).size

export const earnedBy = (sales: Sale[], userId: string): number =>
  sales
    .flatMap(sale => sale.commissions)
    .filter(one => one.userId === userId)
    .reduce((sum, { amount }) => sum + amount, 0)

export const figuresOf = (sales: Sale[], earnerId: string): Required<SalesFigures> => ({
  orderCount: orderCountOf(sales),
  orderAmount: sumOf(sales, 'amount'),
  brokerage: earnedBy(sales, earnerId),
})

export const soldBy = (sales: Sale[], userId: string): Sale[] =>
  sales.filter(sale => sale.partnerId === userId)

/** The sales of those who stood under him when they sold: a partner's shared partners, or the owner's whole team. */
export const soldUnder = (sales: Sale[], { userId, role }: StaffMember): Sale[] =>
  role === OWNER
    ? soldByTeam(sales).filter(sale => sale.partnerId !== userId)
    : sales.filter(sale => sale.parentUserId === userId && sale.partnerRole === SHARED_PARTNER)

export const soldByTeam = (sales: Sale[]): Sale[] => sales.filter(sale => sale.partnerId)

/** The sales of each order, goods or buyer, in the order of their first sale. */
export const groupedBy = (sales: Sale[], field: 'orderCode' | 'eventCode' | 'buyerId'): Sale[][] => {
  const groups = new Map<string, Sale[]>()
  for (const sale of sales) groups.set(sale[field], [...(groups.get(sale[field]) ?? []), sale])
  return [...groups.values()]
}

/** Both days arrive as their midnight in epoch milliseconds; the last one counts whole. */
export const inDays = (
  { beginDate, endDate }: { beginDate?: string; endDate?: string },
  time: number,
): boolean =>
  !(Number(beginDate) && time < Number(beginDate)) && !(Number(endDate) && time >= Number(endDate) + DAY)
