import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import { CheckoutPicture } from './CheckoutPicture'
import type { CheckoutItem } from './checkoutItem'

/** One choice that is about to be bought. */
export function CheckoutItemRow({ item }: { item: CheckoutItem }) {
  return (
    <View style={styles.row}>
      <CheckoutPicture item={item} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.body}>
          {item.title}
        </AppText>
        <AppText numberOfLines={3} style={styles.note}>
          {item.skuproperty}
        </AppText>
        <View style={styles.foot}>
          <PriceText yuan={item.price} size={15} color={colors.title} />
          <AppText style={styles.note}>{`x${item.num}`}</AppText>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: w1(10) },
  texts: { flex: 1, minHeight: w1(60), justifyContent: 'space-between' },
  note: { ...type.note, color: colors.muted },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
