import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { toSource } from '../../core/utils/mediaAddress'
import { fen2yuan } from '../../core/utils/money'
import { isDepositKind } from '../../core/utils/productLabels'
import { openEvent } from '../newItem/openNews'

const SIDE = w1(165)

/** The goods of a post, two to a row. */
export function DetailGoods({ goods }: { goods: GoodsEvent[] }) {
  if (!goods.length) return null
  return (
    <View style={styles.section}>
      <AppText style={type.title}>商品</AppText>
      <View style={styles.grid}>
        {goods.map(one => (
          <Press key={`index${one.id}`} guard={2000} onPress={openEvent} data={one} style={styles.entry}>
            <NetImage
              source={toSource(goodsCover(one.fileJson))}
              width={SIDE}
              height={SIDE}
              borderRadius={radius.control}
            />
            <AppText numberOfLines={1} style={type.body}>
              {one.title}
            </AppText>
            <PriceText
              yuan={fen2yuan(one.minPrice)}
              size={16}
              isDeposit={isDepositKind(one.product?.typeCode)}
            />
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { marginTop: 16, padding: w1(16), gap: 12, borderTopWidth: 12, borderColor: colors.page },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16 },
  entry: { width: SIDE, gap: 4 },
})
