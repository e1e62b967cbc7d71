import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { SourceRecord } from '../../../core/types/source'
import { skuFigures } from '../../source/sourceFigures'

/** How a source is doing, between the body of its row and the buttons. */
export function SourceFigures({ data }: { data: SourceRecord }) {
  const { suggestedPrice, stock } = skuFigures(data.skus ?? [])
  const counts = { 库存: stock, 代理商: data.agentNum, 在售商品: data.onshelfNum }
  return (
    <View style={styles.block}>
      <AppText numberOfLines={1} style={styles.label}>
        {suggestedPrice
          ? `${data.isLockSku ? '固定' : '建议'}零售价：¥${suggestedPrice}`
          : '未设置建议零售价'}
      </AppText>
      <View style={styles.counts}>
        {Object.entries(counts).map(([label, count]) => (
          <View key={label} style={styles.count}>
            <AppText style={styles.label}>{label}</AppText>
            <AppText style={type.strong}>{count ?? 0}</AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { height: w1(92), gap: w1(8), paddingBottom: w1(12) },
  counts: { flex: 1, flexDirection: 'row', borderRadius: radius.control, backgroundColor: colors.sunken },
  /** The number stands above its label, and a screen reader says the label first. */
  count: { flex: 1, flexDirection: 'column-reverse', alignItems: 'center', justifyContent: 'center' },
  label: { ...type.note, color: colors.muted },
})
