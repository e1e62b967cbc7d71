import ChartColumn from 'lucide-react-native/icons/chart-column'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { type } from '../../../component/theme'
import type { ClerkCard } from '../../../core/types/card'
import { hasRadar, isMainStore } from './clerkListLogic'
import { tileColors } from './tileColors'

interface Props {
  data: ClerkCard
  fontColor: string
  onStores: () => void
  onStatistics: () => void
}

/** The strip at the end of a tile: to the stores of a chain, and to the statistics that the visit radar brings. */
export function MainStoreCardStrip({ data, fontColor: color, onStores, onStatistics }: Props) {
  const hasStores = isMainStore(data)
  const hasStatistics = hasRadar(data)
  if (!hasStores && !hasStatistics) return null
  const text = [styles.text, { color }]
  const arrow = <ChevronRight size={w1(12)} color={color} />
  return (
    <View style={styles.strip}>
      {hasStatistics && (
        <Press onPress={onStatistics} style={styles.entry}>
          <ChartColumn size={w1(14)} color={color} />
          <AppText style={text}>数据分析</AppText>
          {arrow}
        </Press>
      )}
      {hasStores && hasStatistics && <View style={[styles.divider, { backgroundColor: color }]} />}
      {hasStores && (
        <Press onPress={onStores} style={styles.entry}>
          <Tag
            text={data.merchantType === 'mainStore' ? '智控总店' : '分店'}
            color={color}
            ground={tileColors.stripTag}
          />
          <AppText style={text}>{`公司经营点: ${data.branchCount ?? 0}`}</AppText>
          {arrow}
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    height: w1(32),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(12),
    backgroundColor: tileColors.strip,
  },
  entry: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  divider: { width: 1, height: w1(16), opacity: 0.3 },
  text: { ...type.note, fontSize: 11 },
})
