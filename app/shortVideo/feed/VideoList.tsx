import { useImperativeHandle, useRef, useState } from 'react'
import { Unplayable } from '../../component/media/Unplayable'
import { useAspectRatio } from '../../component/media/useAspectRatio'
import { VideoSurface } from '../../component/media/VideoSurface'
import type { VideoHandle } from '../../component/media/videoSurfaceProps'
import { useNetworkBack } from '../../core/hooks/useNetworkBack'
import type { VideoListProps } from '../../core/native/types'
import { fillsScreen, openingShot } from './feedVideo'

/** Players report the end of a file differently, by up to so many seconds. */
const END_TOLERANCE = 0.25

/** The video player of a feed. It changes its source with every video. */
export function VideoList(props: VideoListProps) {
  const { style, prepareAsyncParams, onPlayingCallback, onFirstFrame, onInterrupted, ref } = props
  const surface = useRef<VideoHandle>(null)
  const duration = useRef(Number.POSITIVE_INFINITY)
  const [sources] = useState(() => new Map<string, string>())
  const [uri, setUri] = useState(prepareAsyncParams.url)
  const [paused, setPaused] = useState(false)
  const [isBroken, setBroken] = useState(false)
  useNetworkBack(isBroken, () => setBroken(false))
  const ratio = useAspectRatio(openingShot(uri))

  useImperativeHandle(ref, () => ({
    addSource: (url, key) => void sources.set(key, url),
    moveTo(key) {
      const next = sources.get(key) ?? ''
      if (next === uri) surface.current?.seek(0)
      else duration.current = Number.POSITIVE_INFINITY
      setUri(next)
      setBroken(false)
      setPaused(false)
    },
    pause: () => setPaused(true),
    resume: () => setPaused(false),
  }))

  const report = (currentTime: number, buffered: number) => {
    // The video repeats, so a file that has loaded completely never has to wait again.
    const ahead = buffered >= duration.current - END_TOLERANCE ? Number.POSITIVE_INFINITY : buffered
    onPlayingCallback?.({ nativeEvent: { currentTime: currentTime * 1000, buffered: ahead * 1000 } })
  }

  if (isBroken) return <Unplayable {...style} />
  if (!uri) return null
  return (
    <VideoSurface
      {...style}
      ref={surface}
      uri={uri}
      paused={paused}
      repeat
      fit={fillsScreen(style.width / style.height, ratio) ? 'cover' : 'contain'}
      onLoad={seconds => {
        duration.current = seconds
      }}
      onProgress={(currentTime, buffered) => {
        if (currentTime > 0) onFirstFrame?.()
        report(currentTime, buffered)
      }}
      onWaiting={isWaiting => (isWaiting ? report(0, 0) : onFirstFrame?.())}
      onInterrupted={onInterrupted}
      onError={() => {
        setBroken(true)
        report(0, Number.POSITIVE_INFINITY)
        onFirstFrame?.()
      }}
    />
  )
}
