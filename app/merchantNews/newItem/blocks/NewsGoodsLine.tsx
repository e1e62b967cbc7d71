import type { ReactNode } from 'react'
import type { DimensionValue } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { GoodsEvent } from '../../../core/types/goods'
import { goodsCover } from '../../../core/utils/goodsMedia'
import { toSource } from '../../../core/utils/mediaAddress'
import { fen2yuan } from '../../../core/utils/money'
import { isDepositKind } from '../../../core/utils/productLabels'
import { eventItemHeight } from '../itemHeights'
import { BuyMark } from './NewsCard'

interface Props {
  data?: GoodsEvent | null
  onPress?: (goods: GoodsEvent) => void
  bShowBuyButton?: boolean
  width?: DimensionValue
  /** Shown at the right end of the line. */
  children?: ReactNode
}

/** Goods attached to a post. */
export function NewsGoodsLine({ data, onPress, bShowBuyButton = false, width = w1(343), children }: Props) {
  if (!data) return null
  const price = `¥ ${data.minPrice == null ? '0' : fen2yuan(data.minPrice, true)}`
  return (
    <Press guard={2000} onPress={onPress} data={data} style={[styles.line, { width }]}>
      <NetImage
        source={toSource(goodsCover(data.fileJson))}
        width={w1(40)}
        height={w1(40)}
        borderRadius={radius.tag}
      />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.body}>
          {data.title}
        </AppText>
        <View style={styles.figures}>
          <AppText style={styles.price}>
            {isDepositKind(data.product?.typeCode) ? `定金 ${price}` : price}
          </AppText>
          {Boolean(data.totalNum) && (
            <AppText numberOfLines={1} style={styles.sold}>{`已售：${data.totalNum}`}</AppText>
          )}
        </View>
      </View>
      {bShowBuyButton && <BuyMark />}
      {children}
    </Press>
  )
}

const styles = StyleSheet.create({
  line: {
    height: eventItemHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(10),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  texts: { flex: 1 },
  figures: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  price: { ...type.strong, color: colors.price },
  sold: { ...type.tiny, flexShrink: 1, color: colors.hint },
})
