import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'

interface Props {
  title: string
  /** Lays the pieces out in rows. */
  row?: boolean
  /** Takes the whole width of the page, for pieces that do so on a screen. */
  wide?: boolean
  children: ReactNode
}

/** One component of the gallery in its states. */
export function Sample({ title, row = false, wide = false, children }: Props) {
  return (
    <View style={[styles.sample, !wide && styles.inset]}>
      <AppText style={[styles.title, wide && styles.inset]}>{title}</AppText>
      {wide ? children : <View style={[styles.card, row && styles.row]}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  sample: { gap: w1(8) },
  inset: { paddingHorizontal: w1(16) },
  title: { ...type.note, color: colors.muted },
  card: { padding: w1(12), borderRadius: radius.card, backgroundColor: colors.surface, ...shadow.card },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: w1(12) },
})
