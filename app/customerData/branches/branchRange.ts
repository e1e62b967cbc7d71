import { startOfDay } from '../../core/utils/dates'

export const FIRST_DAY = new Date(2017, 0, 1)

/** From the beginning of the first day to the last second of the last, or else to the present second. */
export const branchRange = (start = FIRST_DAY, end?: Date, now = Date.now()) => ({
  startTime: startOfDay(start.getTime()),
  endTime: end ? new Date(end).setHours(23, 59, 59, 0) : now - (now % 1000),
})
