import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { StyleSheet, type TextStyle } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { type } from '../../../../component/theme'

interface Props {
  label: string
  isOpen?: boolean
  textStyle?: TextStyle
  onPress: () => void
}

/** Names the present choice, and opens the others. */
export function UnfoldButton({ label, isOpen = false, textStyle = type.body, onPress }: Props) {
  const Arrow = isOpen ? ChevronUp : ChevronDown
  return (
    <Press guard={0} onPress={onPress} aria-expanded={isOpen} style={styles.button}>
      <AppText numberOfLines={1} style={[textStyle, styles.label]}>
        {label}
      </AppText>
      <Arrow size={w1(14)} color={textStyle.color} />
    </Press>
  )
}

const styles = StyleSheet.create({
  button: { height: w1(40), flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: w1(2) },
  label: { flexShrink: 1 },
})
