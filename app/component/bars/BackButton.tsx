import { StyleSheet } from 'react-native'
import { exit } from '../../core/routing/open'
import { Press } from '../buttons/Press'
import { ChevronLeftIcon } from '../icons'
import { w1 } from '../screenScale'
import { colors } from '../theme'

interface Props {
  /** Replaces closing the screen. */
  onPress?: () => void
  /** Draws a white arrow, for dark or transparent bars. */
  white?: boolean
}

/** The back button at the left end of a title bar. */
export function BackButton({ onPress = exit, white = false }: Props) {
  return (
    <Press onPress={onPress} accessibilityLabel="返回" style={styles.area}>
      <ChevronLeftIcon width={w1(10)} height={w1(18)} stroke={white ? colors.onMain : colors.text} />
    </Press>
  )
}

const styles = StyleSheet.create({
  area: { height: '100%', paddingLeft: w1(16), paddingRight: w1(24), justifyContent: 'center' },
})
