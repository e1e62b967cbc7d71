import { format, getDifferentTimeDay } from './dates'

const NEAR_DAYS: Record<number, string> = { [-1]: '昨天', 0: '今天', 1: '明天', 2: '后天' }

/** The word for a day from yesterday to the day after tomorrow. */
export const nearDay = (time: number, now: number): string | undefined =>
  NEAR_DAYS[getDifferentTimeDay(now, time)]

export const clockTime = (time: number): string => `${new Date(time).getHours()}:${format(time, 'mm')}`

export const monthAndDay = (time: number): string => `${format(time, 'MM')}月${new Date(time).getDate()}日`

/** "今天 9:05" or "03月7日 14:30"; empty for what is no time. */
export const formatDate = (value?: number | string | null, now = Date.now()): string => {
  const time = Math.trunc(Number(value))
  return time ? `${nearDay(time, now) ?? monthAndDay(time)} ${clockTime(time)}` : ''
}
