import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'

const { control: corner } = radius

export const radarColors = {
  /** The lower end of the gradient behind the title. */
  sky: '#4F9BFF',
  badgeLine: '#FFFFFF99',
  /** Dots and lines of the chain of sources. */
  chain: '#DADEE2',
}

/** Styles that the radar's screens share. */
export const look = StyleSheet.create({
  card: { marginBottom: w1(10), overflow: 'hidden', borderRadius: corner, backgroundColor: colors.surface },
  /** The two ends of a card whose rows are those of a list. */
  top: { borderTopLeftRadius: corner, borderTopRightRadius: corner, backgroundColor: colors.surface },
  bottom: {
    height: w1(50),
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  fill: { flex: 1 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  note: { ...type.note, color: colors.muted },
  onPicture: { ...type.note, color: colors.onMain },
})
