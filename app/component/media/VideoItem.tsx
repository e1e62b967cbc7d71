import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { mediaCalls } from '../../core/calls/media'
import { screenSize } from '../../core/native/screenSize'
import { service } from '../../core/service'
import { processed } from '../../core/utils/mediaAddress'
import { MultiStateView } from '../states/MultiStateView'
import { PageStatus } from '../states/multiStateConfig'
import { ImageSurface } from './ImageSurface'
import { PlayMark } from './PlayMark'
import { Unplayable } from './Unplayable'
import { FIRST_STAGE, VideoBase, type VideoBaseProps } from './VideoBase'
import { VideoSurface } from './VideoSurface'
import type { VideoHandle } from './videoSurfaceProps'

const { converInfo } = service(mediaCalls)
const CONVERTED = 1

interface Props extends VideoBaseProps {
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
export class VideoItem extends VideoBase<Props, { paused: boolean; muted: boolean }> {
  state = { ...FIRST_STAGE, paused: this.props.paused ?? true, muted: this.props.muted ?? false }
  private surface = createRef<VideoHandle>()

  /** Stops it, or lets it play if it may by itself; either way from its start. */
  paused(flag: boolean): void {
    const paused = flag || !this.props.autoPlay
    this.surface.current?.seek(0)
    this.setState({ paused, muted: paused })
  }

  uriCache(address: string): string {
    if (this.cacheKey === 'video') return address
    return processed(address, `video/snapshot,t_1000,f_jpg,w_${Math.round(screenSize().width)},m_fast`)
  }

  onErrorNext(): boolean {
    if (this.cacheKey === 'video') return false
    this.cacheKey = 'video'
    return true
  }

  onLoadImage = (): void => {
    if (this.cacheKey === 'video') return
    this.cacheKey = 'video'
    this.loadNext(false, 100)
  }

  onErrorFormat(): boolean {
    const address = this.props.source?.uri
    if (!address) return false
    this.show({ status: PageStatus.loading })
    converInfo(address).then(({ success, data }) => {
      if (this.unmount || address !== this.props.source?.uri) return
      const converted = success && data?.status === CONVERTED && data.desUri
      if (converted) this.realUri = converted
      this.loadNext(true, converted ? 1000 : 10_000)
    })
    return true
  }

  private renderCover(size: { width: number; height: number }) {
    return (
      this.state.cache && (
        <ImageSurface
          {...size}
          uri={this.state.cache.uri}
          fit="contain"
          ground="#000000"
          eager
          onLoad={this.onLoadImage}
          onError={this.error}
        />
      )
    )
  }

  private renderVideo(size: { width: number; height: number }) {
    const { video, paused, muted } = this.state
    if (!video?.uri) return this.renderCover(size)
    return (
      <VideoSurface
        {...size}
        ref={this.surface}
        uri={video.uri}
        paused={paused}
        muted={muted}
        repeat={this.props.repeat}
        onLoad={this.props.getDurationTime}
        onProgress={this.props.onProgress}
        onError={this.error}
      />
    )
  }

  render() {
    const { width = 100, height = 100, borderRadius = 0, showPoster = false } = this.props
    const { status, paused, cache } = this.state
    const size = { width, height }
    const still = showPoster && paused
    return (
      <MultiStateView
        {...size}
        borderRadius={borderRadius}
        status={status}
        loadingHint=""
        renderErrorView={() => <Unplayable {...size} />}
        renderContentView={() =>
          still ? (
            <View style={size}>
              {this.renderCover(size)}
              <View style={[styles.mark, !cache && styles.black]}>
                <PlayMark size={32} />
              </View>
            </View>
          ) : (
            this.renderVideo(size)
          )
        }
      />
    )
  }
}

const styles = StyleSheet.create({
  black: { backgroundColor: '#000000' },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
