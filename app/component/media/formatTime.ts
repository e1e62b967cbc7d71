import { twoDigits } from '../../core/utils/dates'

/** Minutes and seconds: 1:05, 62:05. */
export const formatTime = (seconds: number, duration = Number.POSITIVE_INFINITY): string => {
  const time = Math.max(0, Math.min(seconds || 0, duration))
  return `${Math.floor(time / 60)}:${twoDigits(Math.floor(time % 60))}`
}
