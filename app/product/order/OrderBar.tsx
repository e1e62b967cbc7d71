import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { fen2yuan, knownYuan } from '../../core/utils/money'

interface Props {
  /** The price in fen; null while the freight is not known. */
  total: number | null
  /** The discounts that `total` already contains, in fen. */
  saved: number
  /** Called at every tap. */
  onSubmit: () => void
}

/** What an order costs, and the button that places it. */
export function OrderBar({ total, saved, onSubmit }: Props) {
  return (
    <View style={styles.bar}>
      <View style={styles.texts}>
        <View style={styles.total}>
          <AppText style={type.body}>合计：</AppText>
          <PriceText yuan={knownYuan(total ?? undefined)} size={22} />
        </View>
        {saved > 0 && <AppText style={styles.saved}>{`优惠¥${fen2yuan(saved)}`}</AppText>}
      </View>
      <Press readsForm onPress={onSubmit} guard={0} style={styles.button}>
        <AppText style={styles.label}>提交订单</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: w1(60),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: pageMargin,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1 },
  total: { flexDirection: 'row', alignItems: 'baseline' },
  saved: { ...type.note, color: colors.price },
  button: {
    width: w1(124),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  label: { ...type.title, color: colors.onMain },
})
