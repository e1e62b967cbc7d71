import { useEffect, useRef, useState } from 'react'
import { useEffectEvent } from '../hooks/useEffectEvent'
import { CameraPicture, release, useTorch } from './cameraStream.web'
import { readDrawing } from './readCode.web'
import type { CodeCameraProps } from './types'

/** Milliseconds between two looks at the picture. */
const PAUSE = 150

export function CodeCamera({ torch, onCode, onUnavailable }: CodeCameraProps) {
  const view = useRef<HTMLVideoElement>(null)
  const hear = useEffectEvent(onCode)
  const fail = useEffectEvent(onUnavailable)
  const [stream, setStream] = useState<MediaStream>()

  useEffect(() => {
    let held: MediaStream | undefined
    let isGone = false
    const look = () => {
      const { videoWidth = 0, videoHeight = 0 } = view.current ?? {}
      const code = videoWidth ? readDrawing(view.current!, videoWidth, videoHeight) : null
      if (code) hear(code)
    }
    const timer = setInterval(look, PAUSE)
    const start = async () => {
      held = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
      if (isGone) return release(held)
      view.current!.srcObject = held
      setStream(held)
    }
    start().catch(() => isGone || fail())
    return () => {
      isGone = true
      clearInterval(timer)
      release(held)
    }
  }, [])

  useTorch(stream, torch)

  return <CameraPicture ref={view} />
}
