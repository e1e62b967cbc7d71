import { StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors, pageMargin, radius, shadow, type } from '../../../component/theme'

/** Styles of a row that looks like a card. */
export const cardRow = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    marginTop: w1(12),
    marginHorizontal: pageMargin,
    padding: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  texts: { flex: 1, gap: w1(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  title: { ...type.title, flexShrink: 1 },
  note: { ...type.note, flexShrink: 1, color: colors.muted },
})

export const PLAIN_ROW_HEIGHT = w1(72)

/** Styles of a row of full width with a picture and a name. */
export const plainRow = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    height: PLAIN_ROW_HEIGHT,
    paddingHorizontal: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  name: { ...type.label, flex: 1 },
  note: { ...type.body, color: colors.hint },
})
