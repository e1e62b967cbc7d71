import { format } from './dates'

/** A day as text, YYYY-MM-DD, from what a service or a picker gives. Empty for none. */
export const dayText = (value?: string | number | Date | null): string => {
  if (!value) return ''
  const [day] = /^\d{4}-\d\d-\d\d/.exec(String(value)) ?? []
  return day ?? format(value)
}

/** The day at midnight of the phone's time zone. */
export const dayDate = (day: string): Date => new Date(`${day}T00:00`)
