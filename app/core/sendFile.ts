import { sendFile as send } from './native/sendFile'
import type { SendFile } from './native/types'

/** Milliseconds in which an upload may stand still. */
const PATIENCE = 60_000

/** Sends a file as the body of a request. Rejects when no answer comes, also where the network only keeps silent. */
export const sendFile: SendFile = async (uri, address, { onProgress, ...sending }) => {
  const stop = new AbortController()
  const wait = () => setTimeout(() => stop.abort(), PATIENCE)
  let timer = wait()
  const moved = (sent: number, total: number) => {
    clearTimeout(timer)
    timer = wait()
    onProgress?.(sent, total)
  }
  try {
    return await send(uri, address, { ...sending, signal: stop.signal, onProgress: moved })
  } finally {
    clearTimeout(timer)
  }
}
