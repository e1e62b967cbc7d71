import { IM_CODES } from '../calls/messenger'
import type { ImClient } from '../native/im'

/** The last callback of every method is the one that hears of a failure. */
const fail = (...args: any[]) => args.findLast(arg => typeof arg === 'function')?.(IM_CODES.unreachable)

/** Without the host application's module, a release behaves as if the messaging service could not be reached. */
export const standIn = new Proxy({} as ImClient, {
  get: (_, method) => (method === 'then' ? undefined : fail),
})
