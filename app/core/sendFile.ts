import { sendFile as send } from './native/sendFile'
import type { SendFile } from './native/types'
import { stayAwake } from './stayAwake'

/** Milliseconds in which an upload may stand still. */
const PATIENCE = 60_000

/**
 * Sends a file as the body of a request. Rejects when no answer comes, also where the network only keeps silent. The
 * phone's screen stays on meanwhile: since Android 15 an app loses its network a few seconds after it has gone dark.
 */
export const sendFile: SendFile = async (uri, address, { onProgress, ...sending }) => {
  const rest = stayAwake()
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
    rest()
  }
}
