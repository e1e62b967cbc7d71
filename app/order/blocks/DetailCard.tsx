import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'

interface Props {
  title?: string
  onPress?: () => void
  /** One row instead of a column. */
  row?: boolean
  children?: ReactNode
}

/** One of the white cards that make up the detail of an order. */
export function DetailCard({ title, onPress, row = false, children }: Props) {
  return (
    <Press onPress={onPress} activeOpacity={0.95} style={[styles.card, row && styles.row]}>
      {Boolean(title) && <AppText style={type.title}>{title}</AppText>}
      {children}
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    padding: w1(14),
    gap: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
})
