import LocateFixed from 'lucide-react-native/icons/locate-fixed'
import PenLine from 'lucide-react-native/icons/pen-line'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

const ICONS = { place: LocateFixed, edit: PenLine }

interface Props {
  label?: string
  text: string
  /** The text only asks for an address. */
  isHint?: boolean
  /** At most so many. */
  lines: number
  icon: keyof typeof ICONS
  onPress: () => void
}

export function AddressLine({ label, text, isHint, lines, icon, onPress }: Props) {
  const Icon = ICONS[icon]
  return (
    <Press guard={2000} onPress={onPress} style={styles.row}>
      {label && <AppText style={styles.label}>{label}</AppText>}
      <AppText numberOfLines={lines} style={[styles.text, isHint && { color: colors.hint }]}>
        {text}
      </AppText>
      {icon === 'place' && <View style={styles.split} />}
      <Icon size={w1(18)} color={colors.main} />
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    minHeight: w1(44),
    paddingVertical: w1(8),
  },
  label: { ...type.body, color: colors.muted },
  text: { ...type.body, flex: 1 },
  split: { width: StyleSheet.hairlineWidth, height: w1(20), backgroundColor: colors.hint },
})
