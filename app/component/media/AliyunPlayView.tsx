import { useRef } from 'react'
import { StatusBar } from 'react-native'
import { useUnmount } from '../../core/hooks/lifetime'
import { toSource } from '../../core/utils/mediaAddress'
import { MultiStateView } from '../states/MultiStateView'
import { type VideoPlayerHandle, VideoPlayerView } from './VideoPlayerView'

export interface VideoPageParams {
  url?: string
  /** Local file of a video that was just picked. */
  videoPath?: string
  /** Address of another form of the video, for phones that cannot play this one. */
  sourceConvert?: string
  /** Size of the video itself. */
  sizeWidth?: number
  sizeHeight?: number
  downLoadVideo?: boolean
  /** Seconds. */
  seekToTime?: number
  /** Called while the screen closes. */
  onClosed?: () => void
}

/** One video over the whole screen. */
export default function AliyunPlayView({
  url,
  videoPath,
  sourceConvert,
  sizeWidth,
  sizeHeight,
  downLoadVideo,
  seekToTime,
  onClosed,
}: VideoPageParams) {
  const player = useRef<VideoPlayerHandle>(null)
  useUnmount(() => {
    onClosed?.()
    player.current?.Stop()
  })
  return (
    <MultiStateView
      renderContentView={() => (
        <>
          <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
          <VideoPlayerView
            ref={player}
            source={toSource(url)}
            showTitle
            showTimeLine
            seekTo={seekToTime}
            videoPath={videoPath}
            sourceConvert={sourceConvert}
            sourceWidth={sizeWidth}
            sourceHeight={sizeHeight}
            downLoadVideo={downLoadVideo}
          />
        </>
      )}
    />
  )
}
