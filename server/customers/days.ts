import { DAY, format } from '../../app/core/utils/dates'
import type { World } from '../core/world'

/** The midnight that began today, or an earlier day. */
export const startOfDay = (world: World, daysAgo = 0): number => {
  const day = new Date(world.now())
  day.setDate(day.getDate() - daysAgo)
  return day.setHours(0, 0, 0, 0)
}

/** One record for each of the last days, oldest first, made from what happened on that day. */
export const daily = <T extends { time: number }, Day>(
  world: World,
  days: number,
  all: T[],
  show: (date: string, ofDay: T[]) => Day,
): Day[] =>
  Array.from({ length: days }, (_, place) => {
    const [start, end] = [startOfDay(world, days - 1 - place), startOfDay(world, days - 2 - place)]
    return show(
      format(start),
      all.filter(({ time }) => time >= start && time < end),
    )
  })

/** The days that a caller has chosen, or else the last ones. */
export const daysOrLast = (world: World, chosen: { beginDate?: string; endDate?: string }, days: number) =>
  Number(chosen.beginDate) ? chosen : { beginDate: String(world.now() - days * DAY) }
