import type { Enterprise } from '../../app/core/types/enterprise'
import type { BoughtServiceItem } from '../../app/core/types/fees'
import { DAY, format } from '../../app/core/utils/dates'
import { between } from '../core/random'
import { piece, type World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { addLiveTime, roomOfEnterprise } from '../live/rooms'
import { tellOwner } from './news'
import { GIFTS, LIVE_TIME, PACKAGES, YEAR } from './offers'

export const VIP_SYSTEM = 'merchant.vip.system'

const IN_FORCE = 1
export const PAST_DUE = 3

/** How long before its end an enterprise is asked to renew. */
const NOTICE = 7 * DAY
const PLEASE_RENEW = '为了不影响您继续使用请及时续费'

/**
 * Sets the end of the paid period. The enterprise is past due from then on, unless it has renewed. Its owner is
 * told before and at the end.
 */
export const runUntil = (world: World, enterprise: Enterprise, end: number): void => {
  enterprise.checkInET = end
  const at = (time: number, work: () => void) =>
    world.after(time - world.now(), () => {
      if (enterprise.status > 0 && enterprise.checkInET === end) work()
    })
  const remind = (text: string) =>
    tellOwner(world, enterprise.userId, 'merchantTips', `您的企业入驻时间${text}，${PLEASE_RENEW}`)

  at(end - NOTICE, () => remind(`将于${format(end, 'YYYY年MM月DD日')}到期`))
  at(end, () => {
    if (enterprise.status === IN_FORCE) enterprise.status = PAST_DUE
    remind('已到期')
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
  const counted = { timeCheck: 0, timeUnit: '小时', timeSum: 100 }
  const vip = { serviceCode: VIP_SYSTEM, serviceName: '会员系统', ...dated }
  return new Map<string, BoughtServiceItem[]>([
    ['M1001', [{ ...vip }]],
    ['M1003', [{ serviceCode: LIVE_TIME.code, serviceName: LIVE_TIME.name, ...counted }, { ...vip }]],
  ])
})

/** What is left of the bought hours. The room's free minutes are used first. */
const liveHours = (world: World, merchantCode: string, { timeSum }: BoughtServiceItem) => {
  const { timePack, liveDuration } = roomOfEnterprise(world, merchantCode)
  const minutes = timeSum! * 60
  const used = timePack < 0 ? 0 : Math.min(minutes, Math.max(0, liveDuration - (timePack - minutes)))
  const tenths = Math.floor(used / 6)
  return { timeUsed: tenths / 10, timeRest: (timeSum! * 10 - tenths) / 10 }
}

export const boughtServices = (world: World, merchantCode = ''): BoughtServiceItem[] =>
  (bought(world).get(merchantCode) ?? []).map(one =>
    one.serviceCode === LIVE_TIME.code ? { ...one, ...liveHours(world, merchantCode, one) } : one,
  )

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
  const all = bought(world).get(merchantCode) ?? []
  const item = all.find(one => one.serviceCode === serviceCode) ?? {
    serviceCode,
    serviceName: offer?.name ?? name,
  }
  bought(world).set(merchantCode, all.includes(item) ? all : [...all, item])
  const now = world.now()
  if (offer === LIVE_TIME) addLiveTime(world, merchantCode, LIVE_TIME.hours! * 60)
  if (offer?.hours) {
    Object.assign(item, { timeCheck: 0, timeUnit: '小时', timeSum: (item.timeSum ?? 0) + offer.hours })
  } else {
    Object.assign(item, {
      timeCheck: 1,
      timeST: item.timeST ?? now,
      timeET: Math.max(now, item.timeET ?? 0) + YEAR,
    })
  }
}
