import { twoDigits } from '../../core/utils/dates'

/** The time left as "2天 03:04:05", or "03:04:05" on the last day; never below zero. */
export const countdownText = (seconds: number): string => {
  const left = Math.max(0, seconds)
  const days = Math.floor(left / 86400)
  const clock = [Math.floor(left / 3600) % 24, Math.floor(left / 60) % 60, left % 60].map(twoDigits).join(':')
  return days ? `${days}天 ${clock}` : clock
}
