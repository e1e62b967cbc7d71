import type { ErrorUtils as ErrorHandling } from 'react-native'
import { listenToErrors, reportError } from '../reportError'
import { hostModule } from './hostModule'

interface PhoneGlobals {
  ErrorUtils?: ErrorHandling
  HermesInternal?: {
    enablePromiseRejectionTracker?: (options: {
      allRejections: boolean
      onUnhandled: (id: number, error: unknown) => void
    }) => void
  }
}

/** Where the host application collects the client's exceptions, if it wants to. */
export const errorLog = hostModule('ErrorLog', {
  errorHappened: (_place: string, _message: string, _stack: string): void => {},
})

/** Reports exceptions and rejected promises that nobody has caught. */
const reportUncaughtErrors = () => {
  const { ErrorUtils, HermesInternal } = globalThis as PhoneGlobals
  // A browser prints them by itself. There, Metro also uses this handler for modules that it has yet to load.
  if (!HermesInternal) return
  const handle = ErrorUtils?.getGlobalHandler()
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    reportError('the client', error)
    // A fatal error would close the whole application on a phone, where the client could simply go on.
    handle?.(error, __DEV__ && isFatal)
  })
  HermesInternal.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => reportError('a promise', error),
  })
}

/** From now on the host application hears of every exception. */
export const startErrorLog = (): void => {
  listenToErrors((place, message, stack) => errorLog.errorHappened(place, message, stack))
  reportUncaughtErrors()
}
