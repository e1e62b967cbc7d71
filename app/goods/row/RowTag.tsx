import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

/** A small label on a pale ground of its own colour. Draws nothing without a text. */
export function RowTag({ text, color = colors.warning }: { text?: string; color?: string }) {
  if (!text) return null
  return <AppText style={[styles.tag, { color, backgroundColor: `${color}1A` }]}>{text}</AppText>
}

export function KindTag({ text }: { text: string }) {
  return <RowTag text={text} color={text === '到店商品' ? colors.main : colors.warning} />
}

export function PlayTag({ text }: { text?: string }) {
  return <RowTag text={text} color={text?.startsWith('原价') ? colors.muted : colors.price} />
}

const styles = StyleSheet.create({
  tag: {
    ...type.tiny,
    paddingHorizontal: w1(4),
    paddingVertical: w1(2),
    borderRadius: radius.tag,
    overflow: 'hidden',
  },
})
