import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarChart } from '../../component/charts/BarChart'
import { w1 } from '../../component/screenScale'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { look } from '../frame/look'
import type { Series } from '../rules'

interface Props {
  charts: (Series & { title: string; unit: '人数' | '次数' | '元' })[]
  legend?: ReactNode
  /** Stands above the tabs, in the same card. */
  children?: ReactNode
}

/** One bar chart for each tab. */
export function ChartCard({ charts, legend, children }: Props) {
  const [selected, setSelected] = useState(0)
  const { title, unit, labels, series } = charts[selected] ?? charts[0]
  return (
    <View style={look.card}>
      {children && <View style={[look.ruled, styles.figures]}>{children}</View>}
      <TopTabBar tabs={tabsOf(charts.map(chart => chart.title))} selected={selected} onSelect={setSelected} />
      <View style={[look.row, styles.caption]}>
        <AppText style={[look.note, look.fill]}>{unit}</AppText>
        {legend}
      </View>
      <BarChart
        key={title}
        labels={labels}
        series={series}
        whole={unit !== '元'}
        width={w1(347)}
        height={w1(210)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  figures: { paddingVertical: w1(10) },
  caption: { height: w1(28), paddingHorizontal: w1(14) },
})
