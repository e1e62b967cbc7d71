import type { Address } from '../native/types'

const PUSH_PORT = 9091

/** Where the services, the push line and the web pages of the platform at this address are. */
export const addressOf = (host: string): Address => {
  const { protocol, hostname } = new URL(host)
  const origin = host.replace(/\/+$/, '')
  return {
    origin,
    push: `${protocol === 'https:' ? 'wss' : 'ws'}://${hostname}:${PUSH_PORT}/`,
    pages: origin,
  }
}
