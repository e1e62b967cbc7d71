import type { LucideIcon } from 'lucide-react-native'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

interface Props {
  icon: LucideIcon
  label: string
  filled?: boolean
  onPress: () => void
}

/** An icon over its name, at the left of a bottom bar. */
export function BarEntry({ icon: Icon, label, filled = false, onPress }: Props) {
  const color = filled ? colors.warning : colors.text
  return (
    <Press onPress={onPress} style={styles.entry}>
      <Icon size={w1(20)} color={color} fill={filled ? color : 'none'} strokeWidth={1.6} />
      <AppText style={styles.label}>{label}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  entry: { width: w1(44), height: '100%', alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { fontSize: 11, lineHeight: 14, color: colors.text },
})
