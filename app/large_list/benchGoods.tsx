import { Image, StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { w1 } from '../component/screenScale'
import { colors, radius } from '../component/theme'

export interface Goods {
  id: number
  name: string
  price: string
  sold: number
  /** Of its card in a waterfall. */
  height: number
  picture: string
}

const names = [
  '高山乌龙茶礼盒',
  '手工羊毛围巾',
  '儿童防晒帽',
  '陶瓷咖啡杯两只装',
  '新疆阿克苏苹果五斤',
  '无线降噪耳机',
]
const tints = ['F7E3D0', 'DDEAF7', 'E6F2E1', 'F3E1EC', 'E9E4F6', 'FBF1CF', 'DCEFEF']

const picture = (seed: number) => {
  const shape = `<circle cx="${60 + (seed % 80)}" cy="${70 + (seed % 50)}" r="${40 + (seed % 30)}" fill="white" fill-opacity=".7"/>`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200"><rect width="200" height="200" fill="#${tints[seed % tints.length]}"/>${shape}</svg>`
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}

export const goods: Goods[] = Array.from({ length: 10_000 }, (_, id) => ({
  id,
  name: `${names[id % names.length]} ${id + 1}`,
  price: (((id * 37) % 900) + 9.9).toFixed(2),
  sold: (id * 131) % 5000,
  height: w1(230 + ((id * 53) % 5) * 20),
  picture: picture(id % 211),
}))

export const GoodsRow = ({ item }: { item: Goods }) => (
  <View style={styles.row}>
    <Image source={{ uri: item.picture }} style={styles.thumb} />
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

export const GoodsCard = ({ item }: { item: Goods }) => (
  <View style={[styles.card, { height: item.height - w1(8) }]}>
    <Image source={{ uri: item.picture }} style={styles.cover} />
    <View style={styles.label}>
      <AppText numberOfLines={1}>{item.name}</AppText>
      <Price item={item} />
    </View>
  </View>
)

const Price = ({ item }: { item: Goods }) => (
  <View style={styles.line}>
    <AppText style={styles.price}>¥{item.price}</AppText>
    <AppText style={styles.sold}>已售 {item.sold}</AppText>
  </View>
)

const styles = StyleSheet.create({
  row: {
    height: w1(112),
    flexDirection: 'row',
    padding: w1(12),
    marginHorizontal: w1(12),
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
  card: { width: w1(171), borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
  cover: { flex: 1 },
  label: { padding: w1(8), gap: 4 },
})
