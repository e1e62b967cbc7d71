import Maximize from 'lucide-react-native/icons/maximize'
import Minimize from 'lucide-react-native/icons/minimize'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { formatTime } from '../../../component/media/formatTime'
import { PlayerTimeLine } from '../../../component/media/PlayerTimeLine'
import { PlayerTitle } from '../../../component/media/PlayerTitle'
import { PlayMark } from '../../../component/media/PlayMark'
import { Unplayable } from '../../../component/media/Unplayable'
import { usePanel } from '../../../component/media/usePanel'
import { usePlayer } from '../../../component/media/usePlayer'
import { VideoSurface } from '../../../component/media/VideoSurface'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { isAudio, toUrl } from '../../../core/utils/mediaAddress'
import { darkColors } from '../../look'
import { AudioGround } from './AudioGround'

interface Props {
  width: number
  height: number
  source?: { uri: string }
  picture?: string
  title?: string
  isFullScreen: boolean
  onBack: () => void
  onFullScreen: () => void
}

/** Plays an audio or video lesson in a loop. */
export function LearningMediaPlayer({ width, height, source, isFullScreen, ...props }: Props) {
  const player = usePlayer()
  const panel = usePanel()
  const size = { width, height }
  const uri = toUrl(source?.uri)
  const plays = Boolean(uri) && !player.broken
  const { duration, currentTime, paused } = player
  return (
    <View style={[size, styles.ground]}>
      {player.broken && <Unplayable {...size} />}
      {plays && (
        <Press guard={300} activeOpacity={1} onPress={panel.toggle} accessibilityLabel="课程">
          <VideoSurface
            {...size}
            {...player.surface}
            uri={uri}
            repeat
            onLoad={seconds => {
              player.surface.onLoad(seconds)
              panel.hideLater()
            }}
          />
          {isAudio(uri) && <AudioGround {...size} picture={props.picture} paused={paused} />}
          {player.waiting && !paused && <ActivityIndicator color={colors.onMain} style={styles.layer} />}
        </Press>
      )}
      {plays && paused && (
        <View style={styles.layer}>
          <Press guard={300} onPress={player.toggle} accessibilityLabel="继续播放">
            <PlayMark size={w1(50)} />
          </Press>
        </View>
      )}
      {(panel.shown || !plays) && (
        <PlayerTitle title={props.title} onBack={props.onBack} style={[styles.bar, styles.title]} />
      )}
      {plays && panel.shown && duration > 0 && (
        <PlayerTimeLine
          player={player}
          after={formatTime(duration - currentTime, duration)}
          action={{
            icon: isFullScreen ? Minimize : Maximize,
            label: isFullScreen ? '退出全屏' : '全屏',
            onPress: props.onFullScreen,
          }}
          onDrag={panel.hold}
          onRelease={panel.hideLater}
          style={[styles.bar, styles.timeLine]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: darkColors.film },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  bar: { position: 'absolute', left: 0, right: 0, backgroundColor: darkColors.haze },
  title: { top: 0, height: w1(70), paddingHorizontal: w1(16) },
  timeLine: { bottom: 0 },
})
