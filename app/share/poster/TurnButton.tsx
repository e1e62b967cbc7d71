import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronLeftIcon, ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

interface Props {
  /** To the previous poster, or to the next. */
  step: -1 | 1
  onPress: (step: number) => void
}

/** A button at the side of the screen that turns to another poster. */
export function TurnButton({ step, onPress }: Props) {
  const Icon = step < 0 ? ChevronLeftIcon : ChevronRightIcon
  return (
    <Press
      guard={300}
      data={step}
      onPress={onPress}
      accessibilityLabel={step < 0 ? '上一张' : '下一张'}
      style={[styles.button, step < 0 ? styles.left : styles.right]}
    >
      <Icon width={w1(10)} height={w1(18)} strokeWidth={2} stroke={colors.onMain} />
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: '50%',
    width: w1(36),
    height: w1(54),
    marginTop: w1(-27),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.shade,
  },
  left: { left: 0, borderTopRightRadius: 8, borderBottomRightRadius: 8 },
  right: { right: 0, borderTopLeftRadius: 8, borderBottomLeftRadius: 8 },
})
