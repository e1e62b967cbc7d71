import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { look } from '../look'

/** Styles that the customers' lists share. */
export const listLook = StyleSheet.create({
  card: { ...look.card, marginTop: w1(8), marginHorizontal: pageMargin },
  /** A white box that holds a list and takes the height that is left. */
  panel: {
    flex: 1,
    margin: pageMargin,
    marginTop: w1(12),
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  line: {
    marginHorizontal: w1(14),
    paddingVertical: w1(12),
    gap: w1(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  /** Holds the partners under goods or a customer. */
  box: { padding: w1(10), gap: w1(12), borderRadius: radius.control, backgroundColor: colors.page },
  texts: { flex: 1, gap: w1(4) },
  name: { ...type.strong, flexShrink: 1 },
  figures: {
    ...look.row,
    justifyContent: 'space-between',
    paddingTop: w1(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
