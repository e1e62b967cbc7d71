import type { Address } from './types'

/** The platform serves the page, and tells in it on which port its push socket listens. */
const { protocol, hostname, origin } = globalThis.location ?? new URL('http://localhost:8600')
const port = globalThis.document?.querySelector('meta[name=push-port]')?.getAttribute('content') ?? '9091'

export const address: Address = {
  origin,
  push: `${protocol === 'https:' ? 'wss' : 'ws'}://${hostname}:${port}/`,
}
