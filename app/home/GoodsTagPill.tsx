import { StyleSheet, View } from 'react-native'
import { fittedFont, w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import type { GoodsTag } from './goodsCard'

/** What kind of offer this is, on a tint of its own colour. */
export function GoodsTagPill({ text, color }: GoodsTag) {
  return (
    <View style={[styles.pill, { backgroundColor: `${color}0D` }]}>
      <AppText numberOfLines={1} style={[styles.text, { color }]}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    height: w1(14),
    justifyContent: 'center',
    paddingHorizontal: w1(5),
    borderRadius: w1(7),
  },
  text: { fontSize: fittedFont(12), lineHeight: w1(14) },
})
