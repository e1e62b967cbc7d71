import { hostModule } from './hostModule'

/** Where the host application collects the client's exceptions, if it wants to. */
export const errorLog = hostModule('ErrorLog', {
  errorHappened: (_place: string, _message: string, _stack: string): void => {},
})
