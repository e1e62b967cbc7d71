import { StyleSheet } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors, pageMargin, radius, shadow, type } from '../component/theme'

/** Styles that the team's screens share. */
export const look = StyleSheet.create({
  page: { padding: pageMargin, gap: w1(12) },
  /** Keeps the end of a page clear of its floating button. */
  pageWithButton: { padding: pageMargin, paddingBottom: w1(160), gap: w1(12) },
  card: {
    padding: w1(14),
    gap: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  fill: { flex: 1 },
  band: { backgroundColor: colors.surface },
  /** The line of sorts and dates above a list. */
  conditions: {
    height: w1(36),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(14),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  note: { ...type.note, color: colors.muted },
})
