/** Times are epoch milliseconds, formatted in the phone's time zone, unless a name says otherwise. */
const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

export const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Replaces YYYY, MM, DD, HH, mm and ss; every other character is copied. */
export const format = (time: number | string | Date, pattern = 'YYYY-MM-DD'): string => {
  const at = new Date(time)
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

export const date = (value?: number | string | Date): Date =>
  value === undefined ? new Date() : new Date(value)
export const timestamp = (): number => Date.now()

export const timeChangeDate = (time: number): string => format(time, 'YYYY年MM月DD日 HH:mm:ss')
export const timeChangeDateNotZi = (time: number): string => format(time, 'YYYY-MM-DD HH:mm:ss')
export const timeChangeDateNoTicket = (time: number): string => format(time, 'YYYY年MM月DD日')
export const timeChangeDateNoZiYear = (time: number): string => format(time, 'YYYY-MM-DD')
export const timeChangeDateNoZiYearPoint = (time: number): string => format(time, 'YYYY.MM.DD')
export const timeChangeDateWithHour = (time: number): string => format(time, 'YYYY-MM-DD HH:mm')

/** Month and day of a formatted date. */
export const simpleDay = (text: string): string => text.replace(/^\d{4}[-年/.]/, '')

export const startOfDay = (time: number) => new Date(time).setHours(0, 0, 0, 0)

/** When today began. */
export const getTimeByCurrentDay = (): number => startOfDay(Date.now())

/** Days between twoDigits times as a calendar counts them: yesterday evening is 1 day ago. */
export const getDifferentTimeDay = (earlier: number, now: number): number =>
  Math.round((startOfDay(now) - startOfDay(earlier)) / DAY)

const left = (nowInSeconds: number, endInSeconds: number) => Math.max(0, endInSeconds - nowInSeconds) * SECOND

/** What is left until an end, both in seconds: whole days, then hours and minutes of the last day. */
export const dayTimeChangeAll = (now: number, end: number): number => Math.floor(left(now, end) / DAY)
export const hoursTimeChange = (now: number, end: number): number => Math.floor((left(now, end) % DAY) / HOUR)
export const minTimeChange = (now: number, end: number): number =>
  Math.floor((left(now, end) % HOUR) / MINUTE)

/** Whole months between twoDigits times in seconds. */
export const MonthTimeChange = (start: number, end: number): number => {
  const from = new Date(start * SECOND)
  const to = new Date(end * SECOND)
  const months = (to.getFullYear() - from.getFullYear()) * 12 + to.getMonth() - from.getMonth()
  return to.getDate() < from.getDate() ? months - 1 : months
}

/** The start of the day that many days ahead. */
export const getNextDateTime = (days: number): number => {
  const day = new Date()
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days).getTime()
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
