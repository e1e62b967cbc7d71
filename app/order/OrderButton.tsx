import { StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius } from '../component/theme'
import type { ActionLook } from './orderActionRules'
import { orderColors } from './orderColors'

interface Props {
  text: string
  look: ActionLook
  onPress: () => void
  /** Draws a lower button, which fits into a row. */
  small?: boolean
  /** Milliseconds in which further taps are ignored. */
  guard?: number
}

/** A pill with one of the things that can be done with an order. */
export function OrderButton({ text, look, onPress, small = false, guard = 2000 }: Props) {
  return (
    <Press
      guard={guard}
      onPress={onPress}
      hitSlop={w1(6)}
      style={[styles.pill, small && styles.small, looks[look]]}
    >
      <AppText numberOfLines={1} style={[styles.text, small && styles.smallText, { color: letters[look] }]}>
        {text}
      </AppText>
    </Press>
  )
}

const letters: Record<ActionLook, string> = {
  blue: colors.onMain,
  blue_border: colors.main,
  gray: colors.text,
  plain: colors.text,
}

const looks = StyleSheet.create({
  blue: { borderColor: colors.main, backgroundColor: colors.main },
  blue_border: { borderColor: colors.main },
  gray: { borderColor: orderColors.idle },
  plain: { minWidth: 0, borderWidth: 0 },
})

const styles = StyleSheet.create({
  pill: {
    height: w1(32),
    minWidth: w1(80),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: w1(13),
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  small: { height: w1(26), minWidth: w1(68), paddingHorizontal: w1(10) },
  text: { fontSize: 13, fontWeight: '500' },
  smallText: { fontSize: 12 },
})
