import { type Ref, useImperativeHandle, useRef } from 'react'
import { type VideoPlayerHandle, type VideoPlayerProps, VideoPlayerView } from './VideoPlayerView'

interface Props extends Omit<VideoPlayerProps, 'ref' | 'startsPaused' | 'onFullScreen' | 'seekTo'> {
  /** Waits for a tap before it plays. */
  paused?: boolean
  btnFullScreen?: () => void
  ref?: Ref<{ pause: () => void }>
}

/** The video player inside a page. The page calls `pause` when it scrolls past it or opens a sheet. */
export function MediaSlider({ paused, btnFullScreen, ref, ...player }: Props) {
  const view = useRef<VideoPlayerHandle>(null)
  useImperativeHandle(ref, () => ({ pause: () => view.current?.Stop() }))
  return <VideoPlayerView {...player} ref={view} startsPaused={paused} onFullScreen={btnFullScreen} />
}
