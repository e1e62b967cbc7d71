import type { LucideIcon } from 'lucide-react-native'
import Pause from 'lucide-react-native/icons/pause'
import Play from 'lucide-react-native/icons/play'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { PlayerSlider } from './PlayerSlider'
import type { Player } from './usePlayer'

interface Props {
  player: Player
  /** Texts before and after the slider. */
  before?: string
  after: string
  /** A further button at the end. */
  action?: { icon: LucideIcon; label: string; onPress: () => void }
  onDrag?: () => void
  onRelease?: () => void
  turned?: boolean
  style?: StyleProp<ViewStyle>
}

/** The play button, the slider and the times of a video player. */
export function PlayerTimeLine({ player, before, after, action, onDrag, onRelease, turned, style }: Props) {
  const { paused, currentTime, duration } = player
  const Icon = paused ? Play : Pause
  return (
    <View style={[styles.row, style]}>
      <Press
        guard={300}
        onPress={player.toggle}
        accessibilityLabel={paused ? '播放' : '暂停'}
        hitSlop={w1(8)}
      >
        <Icon size={w1(20)} color={colors.onMain} fill={colors.onMain} strokeWidth={1.5} />
      </Press>
      {before && <AppText style={styles.time}>{before}</AppText>}
      <PlayerSlider
        value={currentTime}
        max={duration}
        height={w1(40)}
        turned={turned}
        onDrag={value => {
          onDrag?.()
          player.drag(value)
        }}
        onRelease={value => {
          player.seek(value)
          onRelease?.()
        }}
      />
      <AppText style={styles.time}>{after}</AppText>
      {action && (
        <Press onPress={action.onPress} accessibilityLabel={action.label} hitSlop={w1(8)}>
          <action.icon size={w1(18)} color={colors.onMain} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12), paddingHorizontal: w1(12) },
  time: { color: colors.onMain, fontSize: 12, minWidth: w1(30), textAlign: 'center' },
})
