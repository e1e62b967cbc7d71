import { errorLog } from './native/errorLog'

/** Takes the exceptions of the whole client. `place` says what failed; the host application hears of it too. */
export const reportError = (place: string, error: unknown): void => {
  // Journeys fail on lines that begin so.
  console.error(`Error in ${place}:`, error)
  const { message = String(error), stack = '' } = error instanceof Error ? error : {}
  errorLog.errorHappened(place, message, stack)
}
