import type { ErrorUtils as ErrorHandling } from 'react-native'

interface PhoneGlobals {
  ErrorUtils?: ErrorHandling
  HermesInternal?: {
    enablePromiseRejectionTracker?: (options: {
      allRejections: boolean
      onUnhandled: (id: number, error: unknown) => void
    }) => void
  }
}

/** Reports exceptions and rejected promises that nobody has caught. A browser prints its own, and has none of these globals. */
export const reportUncaughtErrors = (report: (place: string, error: unknown) => void): void => {
  const { ErrorUtils, HermesInternal } = globalThis as PhoneGlobals
  const handle = ErrorUtils?.getGlobalHandler()
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    report('the client', error)
    handle?.(error, isFatal)
  })
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => report('a promise', error),
  })
}
