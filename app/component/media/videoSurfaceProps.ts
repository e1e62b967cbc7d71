import type { Ref } from 'react'

export interface VideoHandle {
  seek: (seconds: number) => void
}

/** Props of the video view without controls, which has a version for the browser. Times are seconds. */
export interface VideoSurfaceProps {
  uri: string
  width: number
  height: number
  paused: boolean
  muted?: boolean
  /** Plays again from the start when it has ended. */
  repeat?: boolean
  startAt?: number
  fit?: 'contain' | 'cover'
  /** A view around the video turns it by 90 degrees. */
  turned?: boolean
  onLoad?: (duration: number) => void
  onProgress?: (currentTime: number, buffered: number) => void
  /** Called when the video begins to buffer, and when it goes on. */
  onWaiting?: (waiting: boolean) => void
  onEnd?: () => void
  /** Called when the phone has paused the video, for a call or another sound. */
  onInterrupted?: () => void
  onError?: () => void
  ref?: Ref<VideoHandle>
}
