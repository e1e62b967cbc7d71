import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import type { DemoGoods } from './galleryCalls'

const THUMB = w1(88)
const CARD = w1(171)
const LABEL = w1(58)
const GAP = w1(8)

interface Props<Item> {
  item: Item
}

export const GoodsRow = ({ item }: Props<DemoGoods>) => (
  <View testID="goods" style={styles.row}>
    <NetImage source={{ uri: item.picture }} width={THUMB} height={THUMB} borderRadius={radius.control} />
    <View style={styles.body}>
      <AppText numberOfLines={2} fontSize={15}>
        {item.name}
      </AppText>
      <View style={styles.tags}>
        <AppText style={styles.tag}>包邮</AppText>
        <AppText style={styles.tag}>七天无理由</AppText>
      </View>
      <Price item={item} />
    </View>
  </View>
)

export const GoodsCard = ({ item }: Props<DemoGoods & { height: number }>) => (
  <View testID="goods" style={styles.card}>
    <NetImage source={{ uri: item.picture }} width={CARD} height={item.height - LABEL - GAP} />
    <View style={styles.label}>
      <AppText numberOfLines={1}>{item.name}</AppText>
      <Price item={item} />
    </View>
  </View>
)

const Price = ({ item }: Props<DemoGoods>) => (
  <View style={styles.line}>
    <AppText style={styles.price}>¥{(item.price / 100).toFixed(2)}</AppText>
    <AppText style={styles.sold}>已售 {item.sold}</AppText>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    padding: w1(12),
    marginHorizontal: w1(12),
    marginTop: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  body: { flex: 1, marginLeft: w1(12), justifyContent: 'space-between' },
  tags: { flexDirection: 'row', gap: w1(6) },
  tag: {
    fontSize: 10,
    color: colors.price,
    borderWidth: 0.5,
    borderColor: colors.price,
    borderRadius: radius.tag,
    paddingHorizontal: 4,
  },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  price: { fontSize: 16, fontWeight: '600', color: colors.price },
  sold: { fontSize: 12, color: colors.hint },
  card: {
    width: CARD,
    marginBottom: GAP,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  label: { height: LABEL, padding: w1(8), justifyContent: 'space-between' },
})
