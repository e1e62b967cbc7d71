import Maximize from 'lucide-react-native/icons/maximize'
import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useBackKey } from '../../core/hooks/lifetime'
import { statusBarHeight } from '../../core/native/insets'
import { orientation } from '../../core/native/orientation'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { formatTime } from './formatTime'
import { onItsSide } from './onItsSide'
import { PlayerTimeLine } from './PlayerTimeLine'
import { PlayerTitle } from './PlayerTitle'
import { Unplayable } from './Unplayable'
import { usePanel } from './usePanel'
import { usePlayer } from './usePlayer'
import { VideoSurface } from './VideoSurface'

interface Props {
  source?: { uri: string } | null
  width?: number
  height?: number
  titleStr?: string
  /** The back button, while the video is not in full screen. */
  exitViewOnPress?: (() => void) | null
}

/** A video player that fills its page, with a button for the full screen in landscape. */
export function PageVideoPlayer({ source, width = 100, height = 100, titleStr, exitViewOnPress }: Props) {
  const player = usePlayer()
  const panel = usePanel()
  const [full, setFull] = useState(false)
  /** The display has not turned with the video. */
  const [isAside, setAside] = useState(false)
  const turned = full && isAside
  useEffect(() => () => void orientation.portrait(), [])

  const leaveFull = () => {
    orientation.portrait()
    setFull(false)
  }
  const enterFull = async () => {
    setAside(false)
    setFull(true)
    setAside(!(await orientation.landscape()))
  }
  useBackKey(() => {
    if (full) leaveFull()
    return full
  })

  if (player.broken || !source?.uri) {
    return (
      <View>
        <Unplayable width={width} height={height} />
        {exitViewOnPress && <PlayerTitle onBack={exitViewOnPress} style={[styles.bar, styles.title]} />}
      </View>
    )
  }
  const size = turned ? { width: height, height: width } : { width, height }
  return (
    <View style={[size, styles.ground, turned && onItsSide(width, height)]}>
      <Press guard={300} activeOpacity={1} onPress={panel.toggle} accessibilityLabel="视频">
        <VideoSurface
          {...size}
          {...player.surface}
          uri={source.uri}
          turned={turned}
          onLoad={seconds => {
            player.surface.onLoad(seconds)
            panel.hideLater()
          }}
        />
        {player.waiting && !player.paused && (
          <ActivityIndicator color={colors.onMain} size="large" style={StyleSheet.absoluteFill} />
        )}
      </Press>
      {panel.shown && (
        <PlayerTitle
          title={titleStr}
          onBack={full ? leaveFull : exitViewOnPress}
          style={[styles.bar, styles.title, turned && styles.turned]}
        />
      )}
      {panel.shown && player.duration > 0 && (
        <PlayerTimeLine
          player={player}
          after={formatTime(player.duration - player.currentTime, player.duration)}
          action={{ icon: Maximize, label: '全屏', onPress: full ? leaveFull : enterFull }}
          onDrag={panel.hold}
          onRelease={panel.hideLater}
          turned={turned}
          style={[styles.bar, styles.timeLine, turned && styles.turned]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.black },
  bar: { position: 'absolute', left: 0, right: 0, backgroundColor: colors.shade },
  title: {
    top: 0,
    height: w1(50) + statusBarHeight(),
    paddingTop: statusBarHeight(),
    paddingHorizontal: w1(10),
  },
  /** The status bar lies at the left of a player that the client has turned. */
  turned: { left: statusBarHeight() },
  timeLine: { bottom: 0, paddingVertical: w1(6) },
})
