import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { ProductFreight } from '../../core/types/freight'
import type { GoodsEvent } from '../../core/types/goods'
import { logisticsCharging } from '../../core/utils/freight'
import { fen2yuan } from '../../core/utils/money'
import { FREIGHT_LATER } from '../productFreight'
import { skuDataMap, skuOf } from '../skuMap'

/** Where the buyer lives, and what the goods' template charges there. */
export interface FreightQuote {
  provinceCode: string
  answer: ProductFreight
}

interface Props {
  data: GoodsEvent
  skuProperties?: string
  buyNum?: number
  /** Null while no address is known. */
  quote: FreightQuote | null
  pauseVideo?: () => void
}

const textOf = ({ data, skuProperties, buyNum = 1, quote }: Props): string => {
  const source = data.product.orderLogisticsTemple?.sourceProvinceName
  const from = source ? `${source}发货 ` : ''
  if (!quote) return from + (data.product.logistictempCode ? FREIGHT_LATER : '包邮')
  const skus = skuDataMap(data)
  // Before a SKU is chosen the first one counts: without a weight the goods would seem to be delivered nowhere.
  const sku = skuOf(skus, skuProperties) ?? [...skus.values()][0]
  const { price, logistic, provinceName } = logisticsCharging(quote.answer, quote.provinceCode, buyNum, sku)
  if (!logistic) return `该商品不支持 ${provinceName ?? ''} 地区`
  const to = provinceName ? `至 ${provinceName} ` : ''
  return from + to + (price > 0 ? `运费：¥${fen2yuan(price)}` : '包邮')
}

/** What it costs to send the goods to the buyer. */
export function ProductFreightLine(props: Props) {
  const { data, quote, pauseVideo } = props
  const { logistictempCode, orderLogisticsTemple } = data.product
  const isFreeFromSome = Number(quote?.answer.chargerDetailList?.[0]?.freePostageNum) > 0
  const openRules = () => {
    pauseVideo?.()
    if (logistictempCode) openView('LogisticsDetail', { code: logistictempCode })
  }
  return (
    <Press onPress={logistictempCode ? openRules : null} style={styles.row}>
      <AppText style={styles.label}>运费</AppText>
      <AppText style={styles.text}>{textOf(props)}</AppText>
      {orderLogisticsTemple?.sourceProvinceName && !isFreeFromSome && (
        <AppText style={styles.more}>详情</AppText>
      )}
      {isFreeFromSome && <AppText style={styles.badge}>满件包邮</AppText>}
      {logistictempCode ? <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} /> : <View />}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: w1(45), flexDirection: 'row', alignItems: 'center', gap: w1(6), paddingVertical: w1(2) },
  label: { ...type.body, width: w1(42), color: colors.muted },
  text: { ...type.body, flex: 1 },
  more: { ...type.note, color: colors.muted },
  badge: {
    ...type.note,
    paddingHorizontal: w1(8),
    paddingVertical: 2,
    borderRadius: radius.pill,
    overflow: 'hidden',
    color: colors.price,
    backgroundColor: `${colors.price}1A`,
  },
})
