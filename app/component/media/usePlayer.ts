import { useRef, useState } from 'react'
import { useAppState } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { useNetworkBack } from '../../core/hooks/useNetworkBack'
import type { VideoHandle } from './videoSurfaceProps'

interface Order {
  /** Does not play before the user taps. */
  startsPaused?: boolean
  onProgress?: (currentTime: number) => void
}

/**
 * State and controls of a player with a time line. It pauses when another screen covers it. A video that has ended
 * returns to its start and pauses.
 */
export const usePlayer = ({ startsPaused = false, onProgress }: Order = {}) => {
  const surface = useRef<VideoHandle>(null)
  const dragged = useRef(false)
  const [paused, setPaused] = useState(startsPaused)
  const [duration, setDuration] = useState(0)
  const [currentTime, setCurrentTime] = useState(0)
  const [waiting, setWaiting] = useState(true)
  const [broken, setBroken] = useState(false)
  /** Where a video that the network has broken off goes on. */
  const [startAt, setStartAt] = useState<number>()
  useNetworkBack(broken, () => setBroken(false))

  const pause = () => setPaused(true)
  useAppState('background', pause)
  useFocus(undefined, pause)

  const play = (from: number) => {
    setPaused(false)
    setCurrentTime(from)
  }

  return {
    paused,
    duration,
    currentTime,
    /** The video is loading or buffering. */
    waiting,
    broken,
    pause,
    toggle: () => setPaused(!paused),
    /** Called while the finger moves on the time line. */
    drag: (value: number) => {
      dragged.current = true
      play(value)
    },
    /** Called when the finger has left the time line. */
    seek: (value: number) => {
      surface.current?.seek(value)
      play(value)
      dragged.current = false
    },
    /** Props for the `VideoSurface`. */
    surface: {
      ref: surface,
      paused,
      startAt,
      onLoad: (seconds: number) => {
        setDuration(seconds)
        setWaiting(false)
        setStartAt(undefined)
      },
      onProgress: (seconds: number) => {
        onProgress?.(seconds)
        if (!dragged.current) setCurrentTime(seconds)
      },
      onWaiting: setWaiting,
      onEnd: () => {
        pause()
        surface.current?.seek(0)
        setCurrentTime(0)
      },
      onInterrupted: pause,
      onError: () => {
        setStartAt(currentTime)
        setBroken(true)
      },
    },
  }
}

export type Player = ReturnType<typeof usePlayer>
