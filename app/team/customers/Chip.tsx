import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

/** A word on a pale ground of its colour. */
export function Chip({ text, color = colors.main }: { text: string; color?: string }) {
  return (
    <View style={[styles.chip, { backgroundColor: `${color}1A` }]}>
      <AppText style={[type.tiny, { color }]}>{text}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: w1(6), paddingVertical: w1(2), borderRadius: radius.tag },
})
