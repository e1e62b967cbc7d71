import type { Enterprise } from '../../app/core/types/enterprise'
import type { BoughtServiceItem } from '../../app/core/types/fees'
import { DAY } from '../../app/core/utils/dates'
import { between } from '../core/random'
import { piece, type World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { addLiveTime } from '../live/rooms'
import { GIFTS, LIVE_TIME, PACKAGES, YEAR } from './offers'

export const VIP_SYSTEM = 'merchant.vip.system'

const IN_FORCE = 1
const PAST_DUE = 3

/** Sets the end of the paid period. The enterprise is past due from then on, unless it has renewed. */
export const runUntil = (world: World, enterprise: Enterprise, end: number): void => {
  enterprise.checkInET = end
  world.after(end - world.now(), () => {
    if (enterprise.status === IN_FORCE && enterprise.checkInET === end) enterprise.status = PAST_DUE
  })
}

enterprises.alsoSeed((all, world) => {
  for (const one of all.values()) {
    if (one.status <= 0) continue
    const end = world.now() + (one.status === PAST_DUE ? -12 : between(200, 340, one.code)) * DAY
    one.checkInST = end - YEAR
    if (one.status === PAST_DUE) one.checkInET = end
    else runUntil(world, one, end)
  }
  all.get('M1009')!.phone += ',028-86001234'
})

const bought = piece(world => {
  const dated = { timeCheck: 1, timeST: world.now() - 65 * DAY, timeET: world.now() + 300 * DAY }
  const counted = { timeCheck: 0, timeUnit: '小时', timeSum: 100, timeUsed: 36, timeRest: 64 }
  const vip = { serviceCode: VIP_SYSTEM, serviceName: '会员系统', ...dated }
  return new Map<string, BoughtServiceItem[]>([
    ['M1001', [{ ...vip }]],
    ['M1003', [{ serviceCode: 'merchant.live.time', serviceName: '直播时长', ...counted }, { ...vip }]],
  ])
})

export const boughtServices = (world: World, merchantCode = ''): BoughtServiceItem[] =>
  bought(world).get(merchantCode) ?? []

/** Codes of the bought services that have not run out. */
export const servicesInForce = (world: World, merchantCode: string): string[] =>
  boughtServices(world, merchantCode)
    .filter(one => (one.timeCheck ? one.timeET! > world.now() : one.timeRest !== 0))
    .map(one => one.serviceCode)

/** The code under which a purchased type stands among the bought services. */
export const typeServiceCode = (type: string) => `merchant.type.${type}`

/** Adds a package's hours, or a year, to what the enterprise has of a service. */
export const addService = (world: World, merchantCode: string, serviceCode: string, name = ''): void => {
  const offer = [...PACKAGES, ...GIFTS].find(one => one.code === serviceCode)
  const all = boughtServices(world, merchantCode)
  const item = all.find(one => one.serviceCode === serviceCode) ?? {
    serviceCode,
    serviceName: offer?.name ?? name,
  }
  bought(world).set(merchantCode, all.includes(item) ? all : [...all, item])
  const now = world.now()
  if (offer === LIVE_TIME) addLiveTime(world, merchantCode, LIVE_TIME.hours! * 60)
  if (offer?.hours) {
    const timeSum = (item.timeSum ?? 0) + offer.hours
    const timeUsed = item.timeUsed ?? 0
    Object.assign(item, { timeCheck: 0, timeUnit: '小时', timeSum, timeUsed, timeRest: timeSum - timeUsed })
  } else {
    Object.assign(item, {
      timeCheck: 1,
      timeST: item.timeST ?? now,
      timeET: Math.max(now, item.timeET ?? 0) + YEAR,
    })
  }
}
