import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'

/** A white card of labelled values. */
export function FactLines({
  lines,
  children,
}: {
  lines: [label: string, value: string][]
  children?: ReactNode
}) {
  return (
    <View style={styles.card}>
      {children}
      {lines.map(([label, value]) => (
        <View key={label} style={styles.line}>
          <AppText style={styles.label}>{label}</AppText>
          <AppText style={styles.value}>{value}</AppText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    marginTop: w1(12),
    padding: w1(16),
    gap: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  line: { flexDirection: 'row', gap: w1(20) },
  label: { ...type.body, flexShrink: 0, color: colors.muted },
  // Without a minimum, a long code breaks into lines and leaves the label its place.
  value: { ...type.body, flex: 1, minWidth: 0, textAlign: 'right' },
})
