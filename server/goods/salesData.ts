import type { SourceSalesData } from '../../app/core/calls/sources'
import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { type OrderStatus, orderStatus } from '../../app/core/types/order'
import { DAY, HOUR } from '../../app/core/utils/dates'
import { isRefunded } from '../../app/core/utils/orderLines'
import { agenciesOfSource } from '../agency/store'
import type { World } from '../core/world'
import type { Deal } from '../trade/deals'
import { currentDeals } from '../trade/find'
import type { StoredSource } from './store'

const PAID: OrderStatus[] = [orderStatus.paid, orderStatus.completed, orderStatus.afterSale]

/** What an order has of the source, without what was refunded. */
const linesWith = ({ order, bought }: Deal, productCode: string) =>
  bought.filter((line, place) => line.event.productCode === productCode && !isRefunded(order.items[place]))

/** The orders with the source in them that were paid and not refunded, whoever sold it. */
export const paidOrdersOf = (world: World, productCode: string): Deal[] =>
  currentDeals(world).filter(
    deal => PAID.includes(deal.order.status) && linesWith(deal, productCode).length > 0,
  )

/** Started days count whole. */
const meanDays = (spans: number[]) =>
  spans.length ? Math.max(1, Math.ceil(spans.reduce((sum, span) => sum + span) / spans.length / DAY)) : 0

export const salesData = (world: World, { code, delayHours }: StoredSource): SourceSalesData => {
  const since = world.now() - 30 * DAY
  const deals = paidOrdersOf(world, code)
  const sent = deals.filter(deal => deal.sentTime)
  const received = sent.filter(({ order }) => order.status === orderStatus.completed)
  return {
    orderNum: deals
      .filter(({ order }) => order.createdTime >= since)
      .flatMap(deal => linesWith(deal, code))
      .reduce((sum, line) => sum + line.num, 0),
    agentNum: agenciesOfSource(world, code, AGENCY_ACCEPTED).filter(one => one.appliedTime >= since).length,
    // Until something has been sent, what the maker promises stands in.
    trackingTime:
      meanDays(sent.map(({ order, sentTime }) => sentTime! - order.createdTime)) ||
      meanDays([delayHours * HOUR]),
    receiveTime: meanDays(received.map(({ order, sentTime }) => order.modifiedTime - sentTime!)),
  }
}
