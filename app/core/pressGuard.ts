import { Keyboard } from 'react-native'
import { hasOpenRequests } from './openRequests'
import { reportError } from './reportError'
import { openView } from './routing/open'
import { newestOpening } from './routing/startOpening'
import { d } from './state'

type Handler = (data?: any) => unknown

/** Lets one call through, then none for a while; dropped calls are not made up for. */
export const pressWindow = (milliseconds: number): (() => boolean) => {
  let last = Number.NEGATIVE_INFINITY
  return () => {
    const now = Date.now()
    if (now - last < milliseconds) return false
    last = now
    return true
  }
}

/**
 * The window that the rows of a list share where a row goes once it is decided: the next one moves below the finger, and
 * the second half of a double tap would decide on it, too. A quick user decides one row after the other all the same.
 */
export const rowWindow = () => pressWindow(400)

/**
 * Knows whether the work of the last tap still waits for the platform, on the screen where it began. What the tap should
 * open does not count any more once the user has taken that back, or wants something else.
 */
export const workWatch = () => {
  let running: { scenes: unknown; opening: object | null } | null = null
  return {
    isWaiting: (): boolean =>
      running !== null &&
      running.scenes === d.scenes &&
      (!running.opening || running.opening === newestOpening()) &&
      hasOpenRequests(),
    run(tap: () => unknown): void {
      const before = newestOpening()
      const work = tap()
      if (!(work instanceof Promise)) return
      const opening = newestOpening()
      const own = { scenes: d.scenes, opening: opening === before ? null : opening }
      running = own
      work.finally(() => {
        if (running === own) running = null
      })
    },
  }
}

let isDrawn = true

/** Called at each typed text and each touch of a form's button: the next event may come in the same task. */
export const noteEvent = (): void => {
  isDrawn = false
  queueMicrotask(() => {
    isDrawn = true
  })
}

/**
 * Runs what depends on the last changes of a form. A busy phone hands over all waiting events in one task, and React
 * draws at its end: until then the handlers know only the former state.
 */
export const onceDrawn = (work: () => void): void => {
  if (isDrawn) work()
  else queueMicrotask(work)
}

/**
 * Runs a tap: closes the keyboard unless the user types on, leads a guest to the login when one is needed, survives
 * failures. Answers what the handler answers.
 */
export const press = (handler: Handler, data?: unknown, login = false, keepsKeyboard = false): unknown => {
  if (!keepsKeyboard) Keyboard.dismiss()
  if (login && !d.user) return openView('Login')
  try {
    return data === undefined ? handler() : handler(data)
  } catch (error) {
    reportError('a tap', error)
  }
}
