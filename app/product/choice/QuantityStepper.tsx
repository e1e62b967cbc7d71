import Minus from 'lucide-react-native/icons/minus'
import Plus from 'lucide-react-native/icons/plus'
import { useEffect, useRef } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

/** Colour of a button that would do nothing. */
const idleColor = '#C4C8CE'

interface Props {
  num: number
  /** Called with 1 or -1. The owner of the number checks it, and tells why it does not change. */
  onStep: (step: 1 | -1) => void
}

/** The number of pieces, with a button at either side. */
export function QuantityStepper({ num, onStep }: Props) {
  const isPressed = useRef(false)
  const step = (by: 1 | -1) => {
    isPressed.current = true
    onStep(by)
  }
  useEffect(() => {
    // A screen reader is still on the button, which does not say the number.
    if (isPressed.current) AccessibilityInfo.announceForAccessibility(`${num}`)
    isPressed.current = false
  }, [num])
  return (
    <View style={styles.row}>
      <Press guard={0} onPress={() => step(-1)} accessibilityLabel="减少" style={styles.button}>
        <Minus size={w1(14)} color={num > 1 ? colors.title : idleColor} />
      </Press>
      <AppText testID="quantity" style={styles.num}>
        {num}
      </AppText>
      <Press guard={0} onPress={() => step(1)} accessibilityLabel="增加" style={styles.button}>
        <Plus size={w1(14)} color={colors.title} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  button: { width: w1(34), height: w1(32), alignItems: 'center', justifyContent: 'center' },
  num: { ...type.strong, minWidth: w1(32), textAlign: 'center', fontVariant: ['tabular-nums'] },
})
