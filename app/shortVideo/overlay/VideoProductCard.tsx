import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import type { FeedVideo } from '../feed/feedVideo'

const kindColors = { amber: '#FFB74D', orange: '#FF6F00' }

const KINDS: Record<string, [label: string, color: string]> = {
  virtual: ['虚拟商品', kindColors.amber],
  deposit: ['定金商品', kindColors.amber],
  logistics: ['物流商品', kindColors.orange],
  service: ['到店商品', colors.main],
  estate: ['定金商品', colors.main],
}

/** The card of the goods that a video shows. */
export function VideoProductCard({ data: { orderEvent: goods } }: { data: FeedVideo }) {
  if (!goods) return null
  const [label, color] = KINDS[goods.typeCode ?? ''] ?? ['商品', kindColors.orange]
  const uri = goodsCover(goods.image)
  return (
    <View style={styles.card}>
      {uri && <NetImage source={{ uri }} width={w1(74)} height={w1(74)} borderRadius={radius.control} />}
      <View style={styles.facts}>
        <AppText numberOfLines={1} style={type.strong}>
          {goods.name || '名称'}
        </AppText>
        <View style={styles.foot}>
          <AppText style={styles.price}>{`¥${goods.minPrice ? fen2yuan(goods.minPrice) : ''}`}</AppText>
          <AppText style={[type.note, { color }]}>{label}</AppText>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(273),
    height: w1(83),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(5),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  facts: { flex: 1, height: w1(60), justifyContent: 'space-between', marginHorizontal: w1(8) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { ...type.title, color: colors.price },
})
