import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { QuantityStepper } from '../choice/QuantityStepper'
import { SkuAttachSpecSelector } from '../choice/SkuAttachSpecSelector'
import { SkuSpecSelector } from '../choice/SkuSpecSelector'
import { chosenText, type SpecTap, selectedSku } from '../skuSelection'
import { noRefundText } from './orderNotice'

interface Props {
  data: GoodsEvent
  selection: SkuSelection
  onSpecTap: (tap: SpecTap) => void
  onAttachedTap: (tap: SpecTap) => void
  onStep: (step: 1 | -1) => void
}

/** What is bought: the goods, their specifications and how many. */
export function OrderGoodsCard(props: Props) {
  const { data, selection, onSpecTap, onAttachedTap, onStep } = props
  const sku = selectedSku(data, selection)
  const noRefund = noRefundText(data)
  return (
    <View style={styles.card}>
      <View style={styles.store}>
        <NetImage
          source={{ uri: getMerchantInfoHeadimg(data.merchant) }}
          width={w1(20)}
          height={w1(20)}
          borderRadius={w1(10)}
        />
        <AppText numberOfLines={1} style={styles.name}>
          {data.merchant?.name}
        </AppText>
      </View>
      <View style={styles.goods}>
        <NetImage
          source={{ uri: sku?.url || goodsCover(data.fileJson) }}
          width={w1(88)}
          height={w1(88)}
          borderRadius={radius.control}
        />
        <View style={styles.texts}>
          <AppText numberOfLines={2} style={styles.title}>
            {data.title}
          </AppText>
          <View style={styles.foot}>
            <PriceText yuan={sku?.price === undefined ? '--' : fen2yuan(sku.price)} />
            <QuantityStepper num={selection.buyNum} onStep={onStep} />
          </View>
        </View>
      </View>
      {Boolean(chosenText(selection)) && (
        <View>
          <SkuSpecSelector data={data} onSpecTap={onSpecTap} />
          <SkuAttachSpecSelector data={data} onAttachedTap={onAttachedTap} />
        </View>
      )}
      {Boolean(noRefund) && <AppText style={styles.notice}>{noRefund}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    padding: w1(14),
    gap: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  store: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.strong, flex: 1, color: colors.title },
  goods: { flexDirection: 'row', gap: w1(12) },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: { ...type.body, color: colors.title },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  notice: { ...type.note, color: colors.danger },
})
