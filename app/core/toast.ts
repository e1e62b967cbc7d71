import { emit } from './events'

export interface Toast {
  message: string
  /** Milliseconds; short by default. */
  duration?: number
}

/** Duration of a message that takes longer to read. */
export const LONG = 3500
/** Milliseconds in which a character is read. */
const READING = 120

/** A short message at the bottom of the screen. An empty one shows nothing, and a long text stands until it is read. */
export const toast = (message: string | null | undefined, duration = 2000): void => {
  if (message) emit('toast', { message, duration: Math.max(duration, message.length * READING) })
}
