import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { toSource } from '../../core/utils/mediaAddress'

interface LineProps {
  /** Without a text nothing renders. */
  text?: string | false
  lines?: number
  style?: StyleProp<TextStyle>
}

export function Line({ text, lines = 1, style = rowStyles.text }: LineProps) {
  return text ? (
    <AppText numberOfLines={lines} style={style}>
      {text}
    </AppText>
  ) : null
}

/** A square picture, or an empty grey square. */
export function Thumb({ address, size, isRound }: { address?: string; size: number; isRound?: boolean }) {
  const shape = { width: w1(size), height: w1(size), borderRadius: isRound ? w1(size) / 2 : radius.control }
  if (!address) return <View style={[shape, { backgroundColor: colors.sunken }]} />
  return <NetImage source={toSource(address)} {...shape} />
}

export const rowStyles = StyleSheet.create({
  card: {
    gap: w1(10),
    marginHorizontal: pageMargin,
    marginTop: w1(10),
    paddingVertical: w1(12),
    paddingHorizontal: w1(10),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  top: { flexDirection: 'row', gap: w1(10) },
  column: { flex: 1, gap: w1(4) },
  fill: { flex: 1 },
  text: { ...type.body, color: colors.text },
  name: { ...type.body, flexGrow: 1, flexShrink: 1 },
  note: { ...type.note, flexShrink: 1, color: colors.muted },
  price: { ...type.strong, color: colors.price },
  tag: {
    ...type.tiny,
    paddingHorizontal: w1(6),
    paddingVertical: w1(2),
    overflow: 'hidden',
    borderRadius: radius.tag,
    color: colors.main,
    backgroundColor: colors.mainSoft,
  },
})
