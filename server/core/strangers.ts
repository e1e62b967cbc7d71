/** Tells the people at this machine from other hosts, and from web pages that their browser happens to show. */
import type { IncomingMessage } from 'node:http'
import { isIP } from 'node:net'

const hostOf = ({ headers }: IncomingMessage) =>
  (headers.host ?? '').replace(/:\d+$/, '').replace(/^\[|\]$/g, '')

/**
 * Whether the platform was asked for as `localhost` or by a number. Any other name may belong to a web site
 * that has pointed it at this machine, to read the answers as its own.
 */
export const isAskedDirectly = (request: IncomingMessage): boolean =>
  hostOf(request) === 'localhost' || isIP(hostOf(request)) > 0

/** From this machine, and not on behalf of a page of another origin. */
export const isLocal = (request: IncomingMessage): boolean => {
  const { origin, host } = request.headers
  return (
    ['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(request.socket.remoteAddress ?? '') &&
    isAskedDirectly(request) &&
    (origin === undefined || origin === `http://${host}`)
  )
}

/** No picture or form can send this, and a script of another origin must ask first, which is never granted. */
export const isJsonPost = ({ method, headers }: IncomingMessage): boolean =>
  method === 'POST' && /^application\/json\s*(;|$)/i.test(headers['content-type'] ?? '')
