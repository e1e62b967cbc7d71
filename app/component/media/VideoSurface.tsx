import { useEventListener } from 'expo'
import { setVideoCacheSizeAsync, useVideoPlayer, VideoView } from 'expo-video'
import { type RefObject, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { useAppState } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { extensionOf } from '../../core/utils/mediaAddress'
import { useIsCovered } from './useIsCovered'
import type { VideoSurfaceProps } from './videoSurfaceProps'

const PROGRESS = 0.25
const CACHE_SIZE = 256 * 1024 * 1024
/** Left to itself, `expo-video` keeps up to 138 MB of a video in Java's memory, of which small phones have 192 MB. */
const BUFFER_SIZE = 32 * 1024 * 1024

/** The list of a live stream changes while it plays. */
const isKept = (uri: string) => /^https?:/i.test(uri) && extensionOf(uri).toLowerCase() !== '.m3u8'

let isBounded = false
let bounding: Promise<void> | undefined

/** `expo-video` takes a size for its cache only while there is no player. */
const boundCache = () => {
  bounding ??= setVideoCacheSizeAsync(CACHE_SIZE)
    .catch(() => undefined)
    .then(() => {
      isBounded = true
    })
  return bounding
}

/** How far a video has played, in seconds. */
interface Place {
  uri: string
  seconds: number
}

/**
 * A paused video on a covered screen gives its player back: each one keeps a decoder, of which a phone has few, and
 * some of the video in memory.
 */
export function VideoSurface(props: VideoSurfaceProps) {
  const [isReady, setReady] = useState(isBounded)
  const isCovered = useIsCovered()
  const left = useRef<Place>(null)
  useEffect(() => {
    if (!isReady) boundCache().then(() => setReady(true))
  }, [isReady])
  const { width, height, paused } = props
  if (!isReady || (isCovered && paused)) return <View style={{ width, height }} />
  return <Player {...props} left={left} />
}

function Player({ left, ...props }: VideoSurfaceProps & { left: RefObject<Place | null> }) {
  const { uri, width, height, paused, muted = false, repeat = false, startAt = 0, fit = 'contain' } = props
  // Without the cache a video that repeats is loaded anew for every round.
  const player = useVideoPlayer({ uri, useCaching: isKept(uri) }, fresh => {
    fresh.bufferOptions = { maxBufferBytes: BUFFER_SIZE }
    fresh.timeUpdateEventInterval = PROGRESS
    fresh.currentTime = left.current?.uri === uri ? left.current.seconds : startAt
  })
  // Before `expo-video` releases the player, which it does in an effect.
  useLayoutEffect(
    () => () => {
      left.current = { uri, seconds: player.currentTime }
    },
    [player, uri, left],
  )
  const wanted = useLatest(paused)

  useEffect(() => {
    player.muted = muted
    player.loop = repeat
    if (paused) player.pause()
    else player.play()
  }, [player, paused, muted, repeat])

  // `expo-video` pauses every video when the app is left, and does not play it on afterwards.
  useAppState('active', () => {
    if (!paused) player.play()
  })

  useImperativeHandle(props.ref, () => ({
    seek: seconds => {
      player.currentTime = seconds
    },
  }))

  useEventListener(player, 'sourceLoad', ({ duration }) => props.onLoad?.(duration))
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) =>
    props.onProgress?.(currentTime, bufferedPosition),
  )
  useEventListener(player, 'statusChange', ({ status }) =>
    status === 'error' ? props.onError?.() : props.onWaiting?.(status === 'loading'),
  )
  // A player that repeats reports the end of every round.
  useEventListener(player, 'playToEnd', () => {
    if (!repeat) props.onEnd?.()
  })
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    const ended = player.duration > 0 && player.currentTime >= player.duration - PROGRESS
    if (!isPlaying && !player.playing && !wanted.current && !ended && player.status === 'readyToPlay')
      props.onInterrupted?.()
  })

  // `expo-video` reports touches with places within the video, where React Native expects places on the page.
  return (
    <View style={{ width, height, pointerEvents: 'none' }}>
      <VideoView
        player={player}
        nativeControls={false}
        contentFit={fit}
        // The usual surface is faster, but does not turn with the views around it.
        surfaceType={props.turned ? 'textureView' : 'surfaceView'}
        style={{ width, height }}
      />
    </View>
  )
}
