import { clockTime, monthAndDay, nearDay } from '../core/utils/dates'

const SILENCE = 5 * 60_000

/** Formats a time for a list. A text of ten digits is in seconds, everything else in milliseconds. */
export const formatDate = (value: number | string, now = Date.now()): string => {
  const time = typeof value === 'string' && value.length === 10 ? Number(value) * 1000 : Number(value)
  const day = nearDay(time, now)
  if (!day) return monthAndDay(time)
  return day === '今天' ? clockTime(time) : `${day} ${clockTime(time)}`
}

/** The time label above the first message of a chat, and above a message that follows a pause of five minutes. */
export const whetherToDisplayTime = (
  list: readonly { time: number }[],
  { time }: { time: number },
  index: number,
  now = Date.now(),
): string | undefined => {
  if (!time || (index > 0 && time - list[index - 1].time < SILENCE)) return undefined
  const label = formatDate(time, now)
  return nearDay(time, now) === undefined ? `${label} ${clockTime(time)}` : label
}

/** Epoch seconds of a local time such as "2026年6月5日 9:30". */
export const dateConversionTimestamp = (text: string): number => {
  const [year, month, day, hour, minute] = (text.match(/\d+/g) ?? []).map(Number)
  return new Date(year, month - 1, day, hour, minute).getTime() / 1000
}
