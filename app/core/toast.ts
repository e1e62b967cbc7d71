import { emit } from './events'

export interface Toast {
  message: string
  /** Milliseconds; short by default. */
  duration?: number
}

/** Duration of a message that takes longer to read. */
export const LONG = 3500

/** A short message at the bottom of the screen. An empty one shows nothing. */
export const toast = (message: string | null | undefined, duration = 2000): void => {
  if (message) emit('toast', { message, duration })
}
