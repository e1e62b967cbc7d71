import { useImperativeHandle, useRef } from 'react'
import { useChange, useMount } from '../../core/hooks/lifetime'
import type { VideoSurfaceProps } from './videoSurfaceProps'

const bufferedUntil = ({ buffered, currentTime }: HTMLVideoElement) => {
  for (let i = 0; i < buffered.length; i++) {
    if (buffered.start(i) <= currentTime && currentTime <= buffered.end(i)) return buffered.end(i)
  }
  return currentTime
}

export function VideoSurface(props: VideoSurfaceProps) {
  const { uri, width, height, paused, muted = false, repeat = false, startAt = 0, fit = 'contain' } = props
  const video = useRef<HTMLVideoElement>(null)

  const playOrPause = () => {
    if (paused) return video.current?.pause()
    // A page that was never touched may not play with sound.
    video.current?.play().catch(error => {
      if (error.name === 'NotAllowedError') props.onInterrupted?.()
    })
  }
  useMount(playOrPause)
  useChange(`${paused} ${uri}`, playOrPause)

  useImperativeHandle(props.ref, () => ({
    seek: seconds => {
      if (video.current) video.current.currentTime = seconds
    },
  }))

  return (
    <video
      ref={video}
      src={uri}
      muted={muted}
      loop={repeat}
      playsInline
      preload="auto"
      style={{ width, height, objectFit: fit, display: 'block' }}
      onLoadedMetadata={({ currentTarget }) => {
        if (startAt) currentTarget.currentTime = startAt
        props.onLoad?.(currentTarget.duration)
      }}
      onTimeUpdate={({ currentTarget }) =>
        props.onProgress?.(currentTarget.currentTime, bufferedUntil(currentTarget))
      }
      onWaiting={() => props.onWaiting?.(true)}
      onCanPlay={() => props.onWaiting?.(false)}
      onPlaying={() => props.onWaiting?.(false)}
      onEnded={() => props.onEnd?.()}
      onError={() => props.onError?.()}
    />
  )
}
