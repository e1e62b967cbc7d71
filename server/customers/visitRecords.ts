import type { VisitRecord } from '../../app/customerData/types'
import type { World } from '../core/world'
import { actions } from '../radar/endpoints'
import type { VisibleCustomer } from './scope'

/** One record for each thing that a customer looked at in the enterprise, the latest first. */
export const visitRecords = (
  world: World,
  { merchantCode, person, seen }: VisibleCustomer,
): VisitRecord[] => {
  const studied = actions(world)
    .filter(
      one =>
        one.kind === 'learning' && one.visitorId === person.id && one.record.merchantCode === merchantCode,
    )
    .map(({ record, time }) => {
      const title = record.sceneText ?? ''
      return { type: 'datum' as const, thingId: record.scene ?? title, title, lastTime: time }
    })
  const records = new Map<string, Required<VisitRecord>>()
  for (const { type, thingId, title, lastTime } of [...seen, ...studied]) {
    const key = `${type} ${thingId}`
    const { time = 0, views = 0 } = records.get(key) ?? {}
    records.set(key, { type, text: title, time: Math.max(time, lastTime), views: views + 1 })
  }
  return [...records.values()].sort((one, other) => other.time - one.time)
}
