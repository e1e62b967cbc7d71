import { useEffect, useRef, useState } from 'react'
import { readDrawing } from './readCode.web'
import type { CodeCameraProps } from './types'

/** Milliseconds between two looks at the picture. */
const PAUSE = 150

export function CodeCamera({ torch, onCode, onDark }: CodeCameraProps) {
  const view = useRef<HTMLVideoElement>(null)
  const hear = useRef(onCode)
  hear.current = onCode
  const [isOn, setOn] = useState(false)

  useEffect(() => {
    let stream: MediaStream | undefined
    let isGone = false
    const look = () => {
      const { videoWidth = 0, videoHeight = 0 } = view.current ?? {}
      const code = videoWidth ? readDrawing(view.current!, videoWidth, videoHeight) : null
      if (code) hear.current(code)
    }
    const timer = setInterval(look, PAUSE)
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop()
    }
    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
      if (isGone) return stop()
      view.current!.srcObject = stream
      setOn(true)
    }
    start().catch(() => isGone || onDark())
    return () => {
      isGone = true
      clearInterval(timer)
      stop()
    }
  }, [])

  useEffect(() => {
    const [track] = (view.current?.srcObject as MediaStream | null)?.getVideoTracks() ?? []
    // Only phones have one, and not every browser knows it.
    track?.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }).catch(() => undefined)
  }, [torch, isOn])

  return (
    <video
      ref={view}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  )
}
