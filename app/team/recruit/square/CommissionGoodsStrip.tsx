import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { BackKey } from '../../../component/dialogs/BackKey'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { GoodsEvent } from '../../../core/types/goods'
import { fen2yuan } from '../../../core/utils/money'
import type { Paging } from '../../../large_list/paging'
import { FirstPage } from '../../FirstPage'
import { look } from '../../look'
import { GoodsPicture } from '../../sales/GoodsPicture'

type Goods = GoodsEvent & { minPriceYuan?: number | string }

const lowestPrice = ({ onshelf, minPriceYuan = 0 }: Goods) => {
  const prices = onshelf?.onshelfSkus?.map(({ price }) => price) ?? []
  return prices.length ? fen2yuan(Math.min(...prices)) : minPriceYuan
}

interface Props {
  goods: Paging<Goods>
  onRetry: () => void
  onEndNear: () => void
  onClose: () => void
}

/** The goods on which a partner earns, at the lower edge of a dim layer that fills its parent. */
export function CommissionGoodsStrip({ goods, onRetry, onEndNear, onClose }: Props) {
  const onScroll = ({ nativeEvent: scroll }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (scroll.contentSize.width - scroll.contentOffset.x - scroll.layoutMeasurement.width <= 20) onEndNear()
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackKey onPress={onClose} />
      <Pressable accessibilityLabel="关闭" onPress={onClose} style={styles.dim} />
      <View style={look.band}>
        <FirstPage paging={goods} onRetry={onRetry} height={w1(200)}>
          <ScrollView
            horizontal
            onScroll={onScroll}
            scrollEventThrottle={16}
            contentContainerStyle={styles.strip}
          >
            {goods.items.map(one => (
              <View key={one.code} style={styles.goods}>
                <GoodsPicture media={one.fileJson} size={120} />
                <AppText numberOfLines={1} style={type.strong}>
                  {one.title}
                </AppText>
                <AppText numberOfLines={2} style={[look.note, styles.description]}>
                  {one.description}
                </AppText>
                <AppText style={styles.price}>{`售价 ¥${lowestPrice(one)}`}</AppText>
              </View>
            ))}
          </ScrollView>
        </FirstPage>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  dim: { flex: 1, backgroundColor: colors.mask },
  strip: { gap: w1(12), padding: w1(14) },
  goods: { width: w1(120), gap: w1(4) },
  description: { height: 32 },
  price: { ...type.strong, color: colors.price },
})
