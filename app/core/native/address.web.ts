import type { Address } from './types'

/** The platform serves the page, and tells in it on which port its push socket listens. */
const { protocol, hostname, origin } = globalThis.location ?? new URL('http://localhost:8600')
const port = globalThis.document?.querySelector('meta[name=push-port]')?.getAttribute('content') ?? '9091'

/** The local machine answers to two names: pages under the other one cannot reach into the client. */
const other: Record<string, string> = { localhost: '127.0.0.1', '127.0.0.1': 'localhost' }

export const address: Address = {
  origin,
  push: `${protocol === 'https:' ? 'wss' : 'ws'}://${hostname}:${port}/`,
  pages: other[hostname] ? origin.replace(hostname, other[hostname]) : origin,
}
