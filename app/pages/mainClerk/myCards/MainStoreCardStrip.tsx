import ChartColumn from 'lucide-react-native/icons/chart-column'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { type } from '../../../component/theme'
import type { ClerkCard } from '../../../core/types/card'
import { clerkListLogic } from './clerkListLogic'

interface Props {
  data: ClerkCard
  fontColor: string
  navOperatingPoint: () => void
  navStatistics: () => void
}

/** Closes the tile of a chain store, or of an enterprise with the visit radar. */
export function MainStoreCardStrip({ data, fontColor: color, navOperatingPoint, navStatistics }: Props) {
  const { isShowLeft, isShowRight } = clerkListLogic.stripOf(data)
  if (!isShowLeft && !isShowRight) return null
  const text = [styles.text, { color }]
  const arrow = <ChevronRight size={w1(12)} color={color} />
  return (
    <View style={styles.strip}>
      {isShowRight && (
        <Press onPress={navStatistics} style={styles.entry}>
          <ChartColumn size={w1(14)} color={color} />
          <AppText style={text}>数据分析</AppText>
          {arrow}
        </Press>
      )}
      {isShowLeft && isShowRight && <View style={[styles.divider, { backgroundColor: color }]} />}
      {isShowLeft && (
        <Press onPress={navOperatingPoint} style={styles.entry}>
          <Tag
            text={data.merchantType === 'mainStore' ? '智控总店' : '分店'}
            color={color}
            ground="#FFFFFF22"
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
    backgroundColor: 'rgba(1, 1, 1, 0.3)',
  },
  entry: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  divider: { width: 1, height: w1(16), opacity: 0.3 },
  text: { ...type.note, fontSize: 11 },
})
