import { StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors, pageMargin, radius, type } from '../../../component/theme'

/** Styles that the rows of cards share. */
export const common = StyleSheet.create({
  /** Room at the end of a list, which the floating tab bar would cover. */
  aboveTabs: { paddingBottom: w1(100) },
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.page },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  columns: { flex: 1, flexDirection: 'row' },
  texts: { flex: 1, gap: w1(4) },
  name: { ...type.title, flexShrink: 1 },
  grey: { ...type.note, flexShrink: 1, color: colors.muted },
  card: {
    marginHorizontal: pageMargin,
    marginTop: w1(12),
    padding: w1(12),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  beside: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
})
