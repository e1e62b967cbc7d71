import { StyleSheet, View } from 'react-native'
import { baseStyles } from '../baseStyles'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  labels: string[]
  open: number
  onOpen: (index: number) => void
}

export function CityTabs({ labels, open, onOpen }: Props) {
  return (
    <View style={styles.row} role="tablist">
      {labels.map((label, i) => (
        <Press
          key={label}
          role="tab"
          aria-selected={i === open}
          guard={0}
          onPress={() => onOpen(i)}
          style={styles.tab}
        >
          <AppText style={i === open ? baseStyles.fontTitle18 : baseStyles.fontTitleLight16}>{label}</AppText>
          <View style={[styles.bar, i === open && { backgroundColor: colors.main }]} />
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    backgroundColor: colors.surface,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  tab: { flex: 1, height: w1(44), alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: 20, height: 3, borderRadius: 2, marginTop: w1(4), marginBottom: w1(4) },
})
