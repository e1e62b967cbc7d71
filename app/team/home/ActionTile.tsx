import type { LucideIcon } from 'lucide-react-native'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

interface Props {
  label: string
  Icon: LucideIcon
  color: string
  hasDot?: boolean
  onPress: () => void
}

export function ActionTile({ label, Icon, color, hasDot, onPress }: Props) {
  return (
    <Press once guard={2000} onPress={onPress} style={styles.tile}>
      <View style={[styles.icon, { backgroundColor: `${color}1A` }]}>
        <Icon size={w1(22)} color={color} />
        {hasDot && <View style={styles.dot} />}
      </View>
      <AppText style={type.note}>{label}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  tile: { flex: 1, alignItems: 'center', gap: w1(6) },
  icon: { padding: w1(10), borderRadius: radius.card },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.badge,
  },
})
