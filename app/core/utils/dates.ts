import type { EpochSeconds } from '../types/basics'

/** Times are epoch milliseconds, formatted in the phone's time zone, unless a name says otherwise. */
const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

export const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Replaces YYYY, MM, DD, HH, mm and ss; every other character is copied. Empty without a time. */
export const format = (time?: number | string | Date | null, pattern = 'YYYY-MM-DD'): string => {
  const at = new Date(time ?? Number.NaN)
  if (Number.isNaN(at.getTime())) return ''
  const fields: Record<string, string> = {
    YYYY: String(at.getFullYear()),
    MM: twoDigits(at.getMonth() + 1),
    DD: twoDigits(at.getDate()),
    HH: twoDigits(at.getHours()),
    mm: twoDigits(at.getMinutes()),
    ss: twoDigits(at.getSeconds()),
  }
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, token => fields[token])
}

/** A day as text, YYYY-MM-DD, from what a service or a picker gives, which may be a time in another zone. Empty for none. */
export const dayText = (value?: string | number | Date | null): string => {
  if (!value) return ''
  const [day] = /^\d{4}-\d\d-\d\d(?!T)/.exec(String(value)) ?? []
  return day ?? format(value)
}

/** The day at midnight of the phone's time zone. */
export const dayDate = (day: string): Date => new Date(`${day}T00:00`)

/** Month and day of a formatted date. */
export const simpleDay = (text: string): string => text.replace(/^\d{4}[-年/.]/, '')

/** For the few services that take their times in seconds. */
export const epochSeconds = (time: number): EpochSeconds => Math.floor(time / 1000) as EpochSeconds

/** The first and the last second of a range of days, as the platform's lists take them; undefined where it was cleared. */
export const secondsOfDays = (start?: Date, end?: Date) => ({
  startTime: start && `${format(start)} 00:00:00`,
  endTime: end && `${format(end)} 23:59:59`,
})

export const startOfDay = (time: number) => new Date(time).setHours(0, 0, 0, 0)

/** The start of the day that many days ahead. */
export const getNextDateTime = (days: number): number => {
  const day = new Date()
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days).getTime()
}

/** Days as a calendar counts them: from yesterday evening until now it is 1. */
export const daysBetween = (earlier: number, later: number): number =>
  Math.round((startOfDay(later) - startOfDay(earlier)) / DAY)

/** Whole months between two times. */
export const monthsBetween = (start: number, end: number): number => {
  const from = new Date(start)
  const to = new Date(end)
  const months = (to.getFullYear() - from.getFullYear()) * 12 + to.getMonth() - from.getMonth()
  return to.getDate() < from.getDate() ? months - 1 : months
}

const NEAR_DAYS: Record<number, string> = { [-1]: '昨天', 0: '今天', 1: '明天', 2: '后天' }

/** The word for a day from yesterday to the day after tomorrow. */
export const nearDay = (time: number, now: number): string | undefined => NEAR_DAYS[daysBetween(now, time)]

export const clockTime = (time: number): string => `${new Date(time).getHours()}:${format(time, 'mm')}`

export const monthAndDay = (time: number): string => `${format(time, 'MM')}月${new Date(time).getDate()}日`

/** "今天 9:05" or "03月7日 14:30"; empty for what is no time. */
export const formatDate = (value?: number | string | null, now = Date.now()): string => {
  const time = Math.trunc(Number(value))
  return time ? `${nearDay(time, now) ?? monthAndDay(time)} ${clockTime(time)}` : ''
}

export interface CountDown {
  strEndTime: string
  day: number
  hour: number
  minute: number
  second: number
}

/** Time left until `end`, in parts and as the text to show. */
export const getEndTimeSrt = (end?: number | null, now = Date.now(), prefix = ''): CountDown => {
  const parts = { day: 0, hour: 0, minute: 0, second: 0 }
  if (!end) return { strEndTime: '', ...parts }
  if (end <= now) return { strEndTime: `${prefix}已结束`, ...parts }
  const rest = end - now
  const day = Math.floor(rest / DAY)
  const hour = Math.floor((rest % DAY) / HOUR)
  const minute = Math.floor((rest % HOUR) / MINUTE)
  const second = Math.floor((rest % MINUTE) / SECOND)
  const clock = [hour, minute, second].map(twoDigits).join(' : ')
  const strEndTime = day > 365 ? '长期有效' : `${day ? `${day}天 ` : ''}${clock}`
  return { strEndTime, day, hour, minute, second }
}

// Older names of the functions above. The client's own code calls `format`, `startOfDay` and the others
// directly. The last four take seconds; three of them answer the parts of what is left until `end`.
export const timeChangeDate = (time: number): string => format(time, 'YYYY年MM月DD日 HH:mm:ss')
export const timeChangeDateNotZi = (time: number): string => format(time, 'YYYY-MM-DD HH:mm:ss')
export const timeChangeDateNoTicket = (time: number): string => format(time, 'YYYY年MM月DD日')
export const timeChangeDateNoZiYear = (time: number): string => format(time, 'YYYY-MM-DD')
export const timeChangeDateNoZiYearPoint = (time: number): string => format(time, 'YYYY.MM.DD')
export const timeChangeDateWithHour = (time: number): string => format(time, 'YYYY-MM-DD HH:mm')
export const date = (value: number | string | Date = Date.now()): Date => new Date(value)
export const timestamp = (): number => Date.now()
export const getTimeByCurrentDay = (): number => startOfDay(Date.now())
export const getDifferentTimeDay = daysBetween
export const dayTimeChangeAll = (now: number, end: number): number => secondsLeft(now, end).day
export const hoursTimeChange = (now: number, end: number): number => secondsLeft(now, end).hour
export const minTimeChange = (now: number, end: number): number => secondsLeft(now, end).minute
export const MonthTimeChange = (start: number, end: number): number =>
  monthsBetween(start * SECOND, end * SECOND)
const secondsLeft = (now: number, end: number) => getEndTimeSrt(end * SECOND, now * SECOND)
