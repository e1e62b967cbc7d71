import { useRef, useState } from 'react'
import { useAppState } from '../../core/hooks/lifetime'
import type { VideoHandle } from './videoSurfaceProps'

interface Order {
  /** Waits for a tap. */
  startsPaused?: boolean
  onProgress?: (currentTime: number) => void
}

/** What a player with a time line knows and does. At its end a video stops and stands at its start. */
export const usePlayer = ({ startsPaused = false, onProgress }: Order = {}) => {
  const surface = useRef<VideoHandle>(null)
  const dragged = useRef(false)
  const [paused, setPaused] = useState(startsPaused)
  const [duration, setDuration] = useState(0)
  const [currentTime, setCurrentTime] = useState(0)
  const [waiting, setWaiting] = useState(true)
  const [broken, setBroken] = useState(false)

  const pause = () => setPaused(true)
  useAppState('background', pause)

  const play = (from: number) => {
    setPaused(false)
    setCurrentTime(from)
  }

  return {
    paused,
    duration,
    currentTime,
    /** No picture yet, or none for the moment. */
    waiting,
    broken,
    pause,
    toggle: () => setPaused(!paused),
    /** The finger moves on the time line. */
    drag: (value: number) => {
      dragged.current = true
      play(value)
    },
    /** The finger has left the time line. */
    seek: (value: number) => {
      surface.current?.seek(value)
      play(value)
      dragged.current = false
    },
    /** For the `VideoSurface`. */
    surface: {
      ref: surface,
      paused,
      onLoad: (seconds: number) => {
        setDuration(seconds)
        setWaiting(false)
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
      onError: () => setBroken(true),
    },
  }
}

export type Player = ReturnType<typeof usePlayer>
