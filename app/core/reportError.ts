type ErrorListener = (place: string, message: string, stack: string) => void

let listener: ErrorListener | undefined

/** Takes the exceptions of the whole client. `place` says what failed. */
export const reportError = (place: string, error: unknown): void => {
  console.error(`Error in ${place}:`, error)
  const { message = String(error), stack = '' } = error instanceof Error ? error : {}
  listener?.(place, message, stack)
}

/** Hands every reported exception to one listener more than the console. */
export const listenToErrors = (next: ErrorListener): void => {
  listener = next
}
