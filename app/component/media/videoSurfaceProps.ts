import type { Ref } from 'react'

export interface VideoHandle {
  seek: (seconds: number) => void
}

/** The bare picture of a video, on the phone and in a browser. Times are seconds. */
export interface VideoSurfaceProps {
  uri: string
  width: number
  height: number
  paused: boolean
  muted?: boolean
  /** Starts again at its end. */
  repeat?: boolean
  startAt?: number
  fit?: 'contain' | 'cover'
  onLoad?: (duration: number) => void
  onProgress?: (currentTime: number, buffered: number) => void
  /** Playing waits for data, or goes on. */
  onWaiting?: (waiting: boolean) => void
  onEnd?: () => void
  /** The phone has stopped it, for a call or another sound. */
  onInterrupted?: () => void
  onError?: () => void
  ref?: Ref<VideoHandle>
}
