import type { Orientation } from './types'

/** On a desk the client shows in a frame of a phone's size, which turns in the phone's place. Null on a phone. */
const frame = window.frameElement

export const orientation: Orientation = {
  async landscape() {
    frame?.classList.add('turned')
    const isWide = Boolean(frame && frame.clientWidth > frame.clientHeight)
    // In a very narrow window the video lies on its side, and needs the whole height.
    if (!isWide) frame?.classList.remove('turned')
    return isWide
  },
  async portrait() {
    frame?.classList.remove('turned')
  },
}
