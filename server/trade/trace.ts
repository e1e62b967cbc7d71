import type { ExpressTrace } from '../../app/core/calls/orders'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { HOUR } from '../../app/core/utils/dates'
import type { World } from '../core/world'
import type { Deal, Party } from './deals'
import { isParty } from './deals'
import { currentDeals } from './find'

interface Stop {
  /** Hours after the parcel was handed over. */
  after: number
  status: ExpressTrace['status']
  text: (from: string, to: string) => string
}

const stops: Stop[] = [
  { after: 0, status: 'sent', text: () => '商家已发货，等待快递员揽收' },
  { after: 2, status: 'travelling', text: from => `【${from}】快递员已揽收` },
  { after: 9, status: 'travelling', text: from => `快件离开【${from}转运中心】` },
  { after: 27, status: 'travelling', text: (_, to) => `快件到达【${to}转运中心】` },
  { after: 41, status: 'delivering', text: (_, to) => `【${to}】快递员正在派送，请保持电话畅通` },
  { after: 46, status: 'received', text: () => '快件已签收，感谢您的耐心等待' },
]

/** Only the shop has the parcel then: its buyer still has to collect the goods. */
const AT_SHOP = '快件已由自提门店签收'

const cityIn = (address = ''): string => /[^省]{2,5}?市/.exec(address)?.[0] ?? ''

const numberOf = ({ variables }: BatchOrder) =>
  variables.find(({ keyName }) => keyName === 'tracking_number')?.value

const traceOf = ({ order, sentTime }: Deal, num: string, now: number): ExpressTrace => {
  const from = cityIn(order.store.addr)
  const to = cityIn(order.address)
  const start = sentTime ?? order.modifiedTime
  const isReceived = order.isSigned === 1 || order.status === orderStatus.completed
  const passed = stops.filter(
    ({ after, status }) => start + after * HOUR <= now || (status === 'received' && isReceived),
  )
  const list = passed.map(({ after, status, text }) => ({
    time: Math.min(start + after * HOUR, now),
    description: status === 'received' && order.addressType === 'merchant' ? AT_SHOP : text(from, to),
  }))
  return { num, list: list.reverse(), status: passed.at(-1)?.status ?? 'sent' }
}

/** The way of a parcel, for the parties of its order. */
export const findTrace = (world: World, parties: Party[], num = ''): ExpressTrace | null => {
  const deal = currentDeals(world).find(
    one =>
      num &&
      numberOf(one.order) === num &&
      one.order.typeCode === 'logistics' &&
      parties.some(party => isParty(one, party)),
  )
  return deal ? traceOf(deal, num, world.now()) : null
}
