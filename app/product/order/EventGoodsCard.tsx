import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { QuantityStepper } from '../choice/QuantityStepper'
import type { SkuPrice } from '../skuMap'
import { noRefundText } from './orderNotice'

interface Props {
  data: GoodsEvent
  sku?: SkuPrice
  /** The chosen values as one text. */
  chosen: string
  /** The buyer has a share discount. */
  isReduced: boolean
  buyNum: number
  onStep: (step: 1 | -1) => void
}

/** The goods of an order that follows a share, and how many of them. */
export function EventGoodsCard({ data, sku, chosen, isReduced, buyNum, onStep }: Props) {
  const { title, typeCodeName, discountPrice = 0, product } = data
  const price = sku?.price ?? product?.price
  const cover = sku?.url || goodsCover(product?.fileJson)
  const noRefund = noRefundText(data)
  return (
    <View style={styles.card}>
      <View style={styles.goods}>
        <NetImage source={{ uri: cover }} width={w1(88)} height={w1(88)} borderRadius={radius.control} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.title}>
            {title || '产品标题描述'}
          </AppText>
          <AppText numberOfLines={2} style={styles.note}>
            {chosen || product?.description}
          </AppText>
          <View style={styles.price}>
            <PriceText
              yuan={price === undefined ? '--' : fen2yuan(isReduced ? price - discountPrice : price)}
            />
            {isReduced && price !== undefined && (
              <AppText style={styles.struck}>{`¥${fen2yuan(price)}`}</AppText>
            )}
            {Boolean(typeCodeName) && <AppText style={styles.play}>{typeCodeName}</AppText>}
          </View>
        </View>
      </View>
      <View style={styles.quantity}>
        <AppText style={type.body}>购买数量</AppText>
        <QuantityStepper num={buyNum} onStep={onStep} />
      </View>
      {Boolean(noRefund) && <AppText style={styles.notice}>{noRefund}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    padding: w1(14),
    gap: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  goods: { flexDirection: 'row', gap: w1(12) },
  texts: { flex: 1, gap: w1(4) },
  title: { ...type.strong, color: colors.title },
  note: { ...type.note, flex: 1, color: colors.muted },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: w1(6) },
  struck: { ...type.note, color: colors.hint, textDecorationLine: 'line-through' },
  play: {
    ...type.tiny,
    marginLeft: 'auto',
    paddingHorizontal: w1(5),
    paddingVertical: 1,
    borderWidth: 1,
    borderColor: colors.price,
    borderRadius: radius.tag,
    color: colors.price,
  },
  quantity: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  notice: { ...type.note, color: colors.danger },
})
