import { format } from '../../app/core/utils/dates'

const dayNumber = (day?: string) => Number(day?.replaceAll('-', ''))

/** Whether a time lies between two whole days, written YYYYMMDD or YYYY-MM-DD. A missing day sets no bound. */
export const inDays = (first: string | undefined, last: string | undefined, time?: number): boolean => {
  const [from, to] = [dayNumber(first), dayNumber(last)]
  if (!from && !to) return true
  if (!time) return false
  const day = Number(format(time, 'YYYYMMDD'))
  return day >= (from || day) && day <= (to || day)
}
