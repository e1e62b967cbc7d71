import { Image, StyleSheet, View } from 'react-native'
import { AppText } from '../../component/AppText'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import type { DemoGoods } from './galleryCalls'

const tints = ['F7E3D0', 'DDEAF7', 'E6F2E1', 'F3E1EC', 'E9E4F6', 'FBF1CF', 'DCEFEF']

/** A picture for a demo goods, one of two hundred. */
const pictureOf = ({ id }: DemoGoods) => {
  const seed = id % 211
  const circle = `<circle cx="${60 + (seed % 80)}" cy="${70 + (seed % 50)}" r="${40 + (seed % 30)}" fill="#FFFFFFB0"/>`
  const ground = `<rect width="200" height="200" fill="#${tints[seed % tints.length]}"/>`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200">${ground}${circle}</svg>`
  return { uri: `data:image/svg+xml,${encodeURIComponent(svg)}` }
}

interface Props {
  item: DemoGoods
}

export const GoodsRow = ({ item }: Props) => (
  <View style={styles.row}>
    <Image source={pictureOf(item)} style={styles.thumb} />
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

export const GoodsCard = ({ item }: Props) => (
  <View style={styles.card}>
    <Image source={pictureOf(item)} style={styles.cover} />
    <View style={styles.label}>
      <AppText numberOfLines={1}>{item.name}</AppText>
      <Price item={item} />
    </View>
  </View>
)

const Price = ({ item }: Props) => (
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
  thumb: { width: w1(88), height: w1(88), borderRadius: radius.control },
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
    flex: 1,
    width: w1(171),
    marginBottom: w1(8),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  cover: { flex: 1 },
  label: { padding: w1(8), gap: 4 },
})
