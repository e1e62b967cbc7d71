import Check from 'lucide-react-native/icons/check'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'

interface Props {
  icon?: ReactNode
  label: string
  /** Stands at the right, before an arrow. */
  children?: ReactNode
  /** For a row that is chosen among others: it has a tick in place of the arrow. */
  isSelected?: boolean
  onPress: () => void
}

export function RechargeRow({ icon, label, children, isSelected, onPress }: Props) {
  return (
    <Press onPress={onPress} accessibilityState={{ selected: isSelected }} style={styles.row}>
      {icon}
      <AppText numberOfLines={1} style={styles.label}>
        {label}
      </AppText>
      {children}
      {isSelected === undefined && <ChevronRight size={w1(16)} color={colors.hint} />}
      {isSelected && <Check size={w1(18)} color={colors.main} />}
    </Press>
  )
}

export const RechargeRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
)

const styles = StyleSheet.create({
  card: {
    marginTop: w1(12),
    marginHorizontal: pageMargin,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8), height: w1(50), paddingHorizontal: w1(16) },
  label: { ...type.body, flex: 1 },
})
