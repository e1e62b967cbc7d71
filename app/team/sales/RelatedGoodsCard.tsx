import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import type { PartnerGoods } from '../types'
import { GoodsPicture } from './GoodsPicture'

export function RelatedGoodsCard({ data, isBackground }: { data: PartnerGoods; isBackground?: boolean }) {
  return (
    <View style={[styles.card, isBackground && styles.white]}>
      <GoodsPicture media={data.url} size={96} />
      <AppText numberOfLines={2} style={styles.title}>
        {data.title}
      </AppText>
      <View style={styles.figures}>
        {[
          ['总数量', data.num],
          ['总收益', fen2yuan(data.orderAmount)],
        ].map(([label, value]) => (
          <View key={label} accessible accessibilityRole="text" style={styles.figure}>
            <AppText style={styles.tag}>{label}</AppText>
            <AppText style={styles.value}>{value}</AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: w1(96), gap: w1(6) },
  white: { width: w1(108), padding: w1(6), borderRadius: radius.control, backgroundColor: colors.surface },
  title: { ...type.note, height: 32 },
  figures: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: w1(6),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  /** The number stands above its label, and a screen reader says the label first. */
  figure: { flexDirection: 'column-reverse', alignItems: 'center', gap: w1(2) },
  value: { ...type.note, fontWeight: '600' },
  tag: {
    ...type.tiny,
    paddingHorizontal: w1(3),
    borderRadius: radius.tag,
    color: colors.muted,
    backgroundColor: colors.sunken,
  },
})
