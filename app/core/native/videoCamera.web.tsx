import fixWebmDuration from 'fix-webm-duration'
import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { useEffectEvent } from '../hooks/useEffectEvent'
import { CameraPicture, release, useTorch } from './cameraStream.web'
import { named } from './editPicture'
import type { VideoCameraProps } from './types'

/** Safari records MP4 only. */
const FORMATS = ['video/webm;codecs=vp8,opus', 'video/webm', 'video/mp4']

/** A browser writes no length into the WebM files that it records. */
const fileOf = async (chunks: Blob[], milliseconds: number): Promise<string> => {
  if (!chunks.length) throw new Error('nothing was recorded')
  const extension = chunks[0].type.includes('mp4') ? 'mp4' : 'webm'
  const raw = new Blob(chunks, { type: `video/${extension}` })
  const film = extension === 'webm' ? await fixWebmDuration(raw, milliseconds, { logger: false }) : raw
  return named(URL.createObjectURL(film), `video_${Date.now()}.${extension}`)
}

export function VideoCamera({ facing, torch, onReady, onUnavailable, ref }: VideoCameraProps) {
  const view = useRef<HTMLVideoElement>(null)
  const recorder = useRef<MediaRecorder>(null)
  const [stream, setStream] = useState<MediaStream>()
  const begin = useEffectEvent(onReady)
  const fail = useEffectEvent(onUnavailable)

  useEffect(() => {
    let held: MediaStream | undefined
    let isGone = false
    const start = async () => {
      const video = { facingMode: facing === 'back' ? 'environment' : 'user', width: 1280, height: 720 }
      held = await navigator.mediaDevices.getUserMedia({ video, audio: true })
      if (isGone) return release(held)
      view.current!.srcObject = held
      setStream(held)
      begin()
    }
    start().catch(() => isGone || fail())
    return () => {
      isGone = true
      recorder.current?.stop()
      release(held)
    }
  }, [facing])

  useTorch(stream, torch)

  useImperativeHandle(ref, () => ({
    record: longestSeconds =>
      new Promise((resolve, reject) => {
        const mimeType = FORMATS.find(format => MediaRecorder.isTypeSupported(format))
        const running = new MediaRecorder(stream!, { mimeType })
        const chunks: Blob[] = []
        const start = Date.now()
        const limit = setTimeout(() => running.stop(), longestSeconds * 1000)
        running.ondataavailable = ({ data }) => data.size && chunks.push(data)
        running.onerror = reject
        running.onstop = () => {
          clearTimeout(limit)
          resolve(fileOf(chunks, Date.now() - start))
        }
        recorder.current = running
        running.start(1000)
      }),
    stop: () => recorder.current?.stop(),
  }))

  return <CameraPicture ref={view} />
}
