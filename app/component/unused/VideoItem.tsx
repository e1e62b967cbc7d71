import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useChange, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { ImageSurface } from '../media/ImageSurface'
import { PlayMark } from '../media/PlayMark'
import { Unplayable } from '../media/Unplayable'
import { VideoSurface } from '../media/VideoSurface'
import type { VideoHandle } from '../media/videoSurfaceProps'
import { MultiStateView } from '../states/MultiStateView'
import { colors } from '../theme'
import { VideoBase } from './VideoBase'

export interface VideoItemHandle {
  /** Stops it, or lets it play if it may by itself; either way from its start. */
  paused(flag: boolean): void
}

interface Props {
  ref?: Ref<VideoItemHandle>
  source?: { uri?: string | null } | null
  /** Its place in a list: a view that is given to another place loads anew. */
  positionKey?: number
  width?: number
  height?: number
  borderRadius?: number
  repeat?: boolean
  paused?: boolean
  muted?: boolean
  /** While it stands still, its cover shows in place of the video. */
  showPoster?: boolean
  autoPlay?: boolean
  /** Taken as pictures take it, but the cover always has the width of the window. */
  thumbnailRatio?: number
  onProgress?: (currentTime: number, buffered: number) => void
  /** Told the length of the video in seconds. */
  getDurationTime?: (seconds: number) => void
}

/** A video in a list or a page: its cover first, then the video. */
export function VideoItem({ ref, source, positionKey, autoPlay, ...props }: Props) {
  const { width = 100, height = 100, borderRadius = 0, showPoster = false } = props
  const [{ status, cover, video }, loader] = useModel(() => new VideoBase())
  const [isPaused, setPaused] = useState(props.paused ?? true)
  const [isMuted, setMuted] = useState(props.muted ?? false)
  const surface = useRef<VideoHandle>(null)

  const load = () => loader.start(source?.uri ?? '')
  useMount(load)
  useChange(`${positionKey} ${source?.uri}`, load)
  useUnmount(loader.stop)
  useImperativeHandle(ref, () => ({
    paused(flag) {
      const stops = flag || !autoPlay
      surface.current?.seek(0)
      setPaused(stops)
      setMuted(stops)
    },
  }))

  const size = { width, height }
  const renderCover = () =>
    cover && (
      <ImageSurface
        {...size}
        uri={cover}
        fit="contain"
        ground={colors.black}
        eager
        onLoad={loader.coverLoaded}
        onError={loader.failed}
      />
    )
  const renderContent = () => {
    if (showPoster && isPaused)
      return (
        <View style={size}>
          {renderCover()}
          <View style={[styles.mark, !cover && styles.black]}>
            <PlayMark size={32} />
          </View>
        </View>
      )
    if (!video) return renderCover()
    return (
      <VideoSurface
        {...size}
        ref={surface}
        uri={video}
        paused={isPaused}
        muted={isMuted}
        repeat={props.repeat}
        onLoad={props.getDurationTime}
        onProgress={props.onProgress}
        onError={loader.failed}
      />
    )
  }
  return (
    <MultiStateView
      {...size}
      borderRadius={borderRadius}
      status={status}
      loadingHint=""
      renderErrorView={() => <Unplayable {...size} />}
      renderContentView={renderContent}
    />
  )
}

const styles = StyleSheet.create({
  black: { backgroundColor: colors.black },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
