import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { fen2yuan, UNKNOWN } from '../../core/utils/money'
import { common } from '../parts'

type Figure = [label: string, value?: number]

interface Props {
  /** The figures have been loaded. */
  isKnown: boolean
  /** In fen. The first figure of each tab is its main one; the others stand under it. */
  incomes: Figure[]
  counts: Figure[]
}

const TABS = tabsOf(['收入', '企业数'])

/** The figures of a person or a team, behind the tabs 收入 and 企业数. */
export function SummaryTabs({ isKnown, incomes, counts }: Props) {
  const [tab, setTab] = useState(0)
  const [main, ...parts] = tab ? counts : incomes
  const renderFigure = ([label, value = 0]: Figure, isMain = false) => (
    <View key={label} testID={label} style={styles.figure}>
      <AppText style={isMain ? type.strong : common.note}>{label}</AppText>
      <View style={styles.value}>
        <AppText style={isMain ? styles.main : type.title}>
          {!isKnown ? UNKNOWN : tab ? value : fen2yuan(value)}
        </AppText>
        <AppText style={common.note}>{tab ? '家' : '元'}</AppText>
      </View>
    </View>
  )
  return (
    <View style={styles.summary}>
      <TopTabBar tabs={TABS} selected={tab} onSelect={setTab} align="center" fontSize={15} />
      <View style={common.row}>{renderFigure(main, true)}</View>
      {parts.length > 0 && <View style={common.row}>{parts.map(part => renderFigure(part))}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  summary: { gap: w1(10), paddingBottom: w1(14), backgroundColor: colors.surface },
  figure: { flex: 1, alignItems: 'center', gap: w1(2) },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: w1(3) },
  main: { ...type.display, color: colors.main },
})
