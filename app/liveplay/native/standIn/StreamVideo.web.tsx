import type Hls from 'hls.js'
import { useEffect, useRef } from 'react'
import { soundGate } from '../../../core/native/soundGate'
import { useStage } from '../../room/stage'

/** Plays an HLS playlist. `onError` tells that the stream is over. */
export function StreamVideo({ uri, onError }: { uri: string; onError: () => void }) {
  const element = useRef<HTMLVideoElement>(null)
  const { isLandscape } = useStage()

  useEffect(() => {
    const video = element.current!
    let hls: Hls | undefined
    let isGone = false
    const stopWaiting = soundGate.onNextTap(() => {
      video.muted = false
    })
    const play = () =>
      video.play().catch(error => {
        if (error.name !== 'NotAllowedError' || video.muted) return
        video.muted = true
        play()
      })

    import('hls.js').then(({ default: Player }) => {
      if (isGone) return
      hls = new Player({
        enableWorker: false,
        liveSyncDurationCount: 2,
        liveMaxLatencyDurationCount: 6,
        backBufferLength: 10,
      })
      hls.on(Player.Events.MANIFEST_PARSED, play)
      hls.on(Player.Events.ERROR, (_, { fatal, response, frag }) => {
        // A missing segment has only been requested too late.
        if (fatal || (response?.code === 404 && !frag)) onError()
      })
      hls.loadSource(uri)
      hls.attachMedia(video)
    }, onError)

    return () => {
      isGone = true
      stopWaiting()
      hls?.destroy()
    }
  }, [uri, onError])

  return (
    <video
      ref={element}
      playsInline
      style={{ width: '100%', height: '100%', objectFit: isLandscape ? 'contain' : 'cover' }}
    />
  )
}
