import ChevronDown from 'lucide-react-native/icons/chevron-down'
import Funnel from 'lucide-react-native/icons/funnel'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { common } from '../parts'
import { dayLabels, isFiltered } from './listQuery'
import type { EnterpriseList } from './useEnterpriseList'

export const FILTER_BAR_HEIGHT = w1(45)

/** Shows the chosen filters; a tap anywhere opens or closes their panel. */
export function FilterBar({ list: { filters, isPanelOpen, setPanelOpen } }: { list: EnterpriseList }) {
  return (
    <Press guard={0} activeOpacity={1} onPress={() => setPanelOpen(!isPanelOpen)} style={styles.bar}>
      <View style={styles.chip}>
        <AppText style={styles.chipText}>{isFiltered(filters) ? '自定' : '总览'}</AppText>
        <ChevronDown size={w1(12)} color={colors.main} />
      </View>
      <AppText style={[common.note, common.fill]}>{dayLabels(filters).join(' 至 ')}</AppText>
      <Funnel size={w1(13)} color={colors.text} />
      <AppText style={type.note}>筛选</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  bar: {
    ...common.row,
    height: FILTER_BAR_HEIGHT,
    paddingHorizontal: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  chip: {
    ...common.row,
    gap: w1(2),
    height: w1(24),
    paddingHorizontal: w1(10),
    borderRadius: radius.pill,
    backgroundColor: colors.mainSoft,
  },
  chipText: { ...type.note, color: colors.main },
})
