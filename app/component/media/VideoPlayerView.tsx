import Download from 'lucide-react-native/icons/download'
import Maximize from 'lucide-react-native/icons/maximize'
import { type Ref, useImperativeHandle, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { screenSize } from '../../core/native/screenSize'
import { exit } from '../../core/routing/open'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { statusBarSpace } from '../bars/StatusBarView'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { formatTime } from './formatTime'
import { GlassButton } from './GlassButton'
import { NetImage } from './NetImage'
import { PlayerTimeLine } from './PlayerTimeLine'
import { PlayerTitle } from './PlayerTitle'
import { PlayMark } from './PlayMark'
import { Unplayable } from './Unplayable'
import { usePanel } from './usePanel'
import { usePlayer } from './usePlayer'
import { useSaving } from './useSaving'
import { VideoSurface } from './VideoSurface'

export interface VideoPlayerHandle {
  /** Stops playing. */
  Stop: () => void
}

export interface VideoPlayerProps {
  source?: { uri: string } | null
  width?: number
  height?: number
  showTitle?: boolean
  titleStr?: string
  showTimeLine?: boolean
  /** Distance of the time line from the bottom. */
  timeLineBottom?: number
  /** Start position in seconds. */
  seekTo?: number
  repeat?: boolean
  startsPaused?: boolean
  /** Local file of the same video, which spares its download. */
  videoPath?: string
  /** Address of another form of the video, for phones that cannot play this one. */
  sourceConvert?: string
  /** Size of the video itself. The title keeps to its width. */
  sourceWidth?: number
  sourceHeight?: number
  downLoadVideo?: boolean
  callbackCurrentTime?: (seconds: number) => void
  /** Adds a button for the full screen to the time line. */
  onFullScreen?: () => void
  ref?: Ref<VideoPlayerHandle>
}

/** A video with its title, its time line and a way to keep it. */
export function VideoPlayerView({
  source,
  width = screenSize().width,
  height = screenSize().height,
  showTitle = false,
  titleStr,
  showTimeLine = false,
  timeLineBottom = w1(72),
  seekTo,
  repeat,
  startsPaused,
  videoPath,
  sourceConvert,
  sourceWidth,
  downLoadVideo = false,
  callbackCurrentTime,
  onFullScreen,
  ref,
}: VideoPlayerProps) {
  const player = usePlayer({ startsPaused, onProgress: callbackCurrentTime })
  const panel = usePanel()
  const save = useSaving()
  const [form, setForm] = useState(0)
  useImperativeHandle(ref, () => ({ Stop: player.pause }))

  const address = source?.uri || undefined
  // The title is the way back from a page whose video is missing.
  if (!address && !showTitle) return null
  const size = { width, height }
  const forms = [videoPath, address, sourceConvert].filter(uri => uri)
  const uri = player.broken ? undefined : forms[form]
  return (
    <View style={[size, styles.ground]}>
      {uri ? (
        <Press guard={300} activeOpacity={1} onPress={panel.toggle} accessibilityLabel="视频">
          <VideoSurface
            {...size}
            {...player.surface}
            uri={uri}
            startAt={player.surface.startAt ?? seekTo}
            repeat={repeat}
            onLoad={seconds => {
              player.surface.onLoad(seconds)
              panel.hideLater()
            }}
            onError={forms[form + 1] ? () => setForm(form + 1) : player.surface.onError}
          />
          {!player.duration && (
            <View style={styles.layer}>
              <NetImage {...size} source={{ uri: videoShotImg(address) }} resizeMode="contain" />
            </View>
          )}
          {player.waiting && !player.paused && (
            <ActivityIndicator color={colors.onMain} style={styles.layer} />
          )}
        </Press>
      ) : (
        <Unplayable {...size} />
      )}
      {player.paused && uri && (
        <View style={[styles.layer, styles.through]}>
          <Press guard={300} onPress={player.toggle} accessibilityLabel="播放">
            <PlayMark size={w1(60)} />
          </Press>
        </View>
      )}
      {showTitle && (panel.shown || !uri) && (
        <PlayerTitle
          title={titleStr}
          onBack={exit}
          style={[styles.title, { top: statusBarSpace(), maxWidth: sourceWidth || undefined }]}
        />
      )}
      {showTimeLine && panel.shown && player.duration > 0 && (
        <PlayerTimeLine
          player={player}
          before={formatTime(player.currentTime, player.duration)}
          after={formatTime(player.duration)}
          action={onFullScreen && { icon: Maximize, label: '全屏', onPress: onFullScreen }}
          onDrag={panel.hold}
          onRelease={panel.hideLater}
          style={[styles.timeLine, { bottom: timeLineBottom }]}
        />
      )}
      {downLoadVideo && address && (
        <GlassButton
          icon={Download}
          label="保存到相册"
          onPress={() => save(address, '开始下载视频到相册')}
          style={styles.download}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.black },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  through: { pointerEvents: 'box-none' },
  title: { position: 'absolute', left: w1(10), right: w1(10) },
  timeLine: {
    position: 'absolute',
    left: w1(15),
    right: w1(15),
    borderRadius: 4,
    backgroundColor: colors.shade,
  },
  download: { position: 'absolute', right: 16, bottom: 16 },
})
