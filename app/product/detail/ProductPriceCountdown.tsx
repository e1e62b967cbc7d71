import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountdownTimer } from '../../component/text/CountdownTimer'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { monthsBetween } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { listPrice } from '../../home/goodsCard'
import { selectionIn } from '../productState'
import type { SkuPrice } from '../skuMap'
import { selectedSku } from '../skuSelection'

const seconds = (time: number) => Math.floor(time / 1000)

interface Props {
  data: GoodsEvent
  /** Called when the offer ends while it is shown; more than once. */
  onEnd: () => void
}

/** The price of the chosen SKU, and how long the offer lasts. */
export function ProductPriceCountdown({ data, onEnd }: Props) {
  const { endTime = 0 } = data
  const selection = useSelector((state: State) => selectionIn(state, data))
  const [isLong] = useState(() => !endTime || monthsBetween(Date.now(), endTime) >= 12)
  const [, setEnded] = useState(false)
  const end = () => {
    setEnded(true)
    onEnd()
  }
  // Until there is a choice, the price of the lists is shown.
  const sku = selection ? selectedSku(data, selection) : { price: listPrice(data) }
  const { price, referencePrice }: Partial<SkuPrice> = sku ?? {}
  const isReduced = referencePrice !== undefined && price !== undefined && price < referencePrice
  const hasEnded = Boolean(endTime) && seconds(endTime) < seconds(Date.now())

  return (
    <View style={styles.row}>
      <PriceText yuan={price === undefined ? '--' : fen2yuan(price)} size={28} />
      {isReduced && (
        <AppText accessibilityLabel={`原价 ¥${fen2yuan(referencePrice)}`} style={styles.struck}>
          ¥{fen2yuan(referencePrice)}
        </AppText>
      )}
      <View style={styles.gap} />
      {hasEnded && <AppText style={styles.end}>活动已结束</AppText>}
      {!hasEnded && isLong && <AppText style={styles.end}>长期有效</AppText>}
      {!hasEnded && !isLong && (
        <View style={styles.left}>
          <AppText style={styles.end}>距结束仅剩</AppText>
          <CountdownTimer endTime={endTime || Date.now()} callback={end} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: w1(6) },
  struck: { ...type.note, color: colors.hint, textDecorationLine: 'line-through' },
  gap: { flex: 1 },
  left: { flexDirection: 'row', alignItems: 'baseline', gap: w1(4) },
  end: { ...type.note, color: colors.muted },
})
