/**
 * Frames of the long-push line, both ways, integers big-endian:
 *   2 bytes  length of what follows
 *   4 bytes  command
 *   the rest UTF-8 text, absent in a heartbeat
 */
export const HEARTBEAT = 1
export const MESSAGE = 2
export const BIND = 3

export interface Frame {
  cmdType: number
  cmdStr: string
}

const HEADER = 6
const LONGEST = 0xffff - 4

/** Answers null for a body that the length field cannot hold. */
export const frame = (command: number, body = ''): Uint8Array | null => {
  const text = new TextEncoder().encode(body)
  if (text.length > LONGEST) return null
  const bytes = new Uint8Array(HEADER + text.length)
  const view = new DataView(bytes.buffer)
  view.setUint16(0, 4 + text.length)
  view.setUint32(2, command)
  bytes.set(text, HEADER)
  return bytes
}

/** Takes the pieces as they arrive and answers the frames that are complete, however they were cut. */
export const frameReader = () => {
  let pending = new Uint8Array()
  return (piece: Uint8Array): Frame[] => {
    const bytes = new Uint8Array(pending.length + piece.length)
    bytes.set(pending)
    bytes.set(piece, pending.length)
    const view = new DataView(bytes.buffer)
    const frames: Frame[] = []
    let at = 0
    while (bytes.length - at >= 2) {
      const end = at + 2 + view.getUint16(at)
      if (end > bytes.length) break
      // Shorter than a command: not a frame of ours.
      if (end - at >= HEADER) {
        const cmdStr = new TextDecoder().decode(bytes.subarray(at + HEADER, end))
        frames.push({ cmdType: view.getUint32(at + 2), cmdStr })
      }
      at = end
    }
    pending = bytes.slice(at)
    return frames
  }
}
