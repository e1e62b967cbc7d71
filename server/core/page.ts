import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import type { World } from './world'

/** Answers every address that begins with `path`, in its own way. */
export interface Page {
  path: string
  /** Shows what only the people who try the client may see: for this machine only, and absent from a release. */
  isPrivate?: boolean
  /** Requests may carry a file; others have a megabyte at most. */
  takesFiles?: boolean
  handle: (visit: {
    url: URL
    body: Buffer
    request: IncomingMessage
    response: ServerResponse
    world: World
  }) => void | Promise<void>
  /** Takes a WebSocket that is opened at the page's path. */
  upgrade?: (world: World, request: IncomingMessage, socket: Duplex, head: Buffer) => void
}
