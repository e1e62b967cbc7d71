import { StyleSheet, View } from 'react-native'
import { DateRangePicker } from '../../component/inputs/DateRangePicker'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { secondsOfDays } from '../../core/utils/dates'
import type { MoneyQuery } from '../calls'

export type Period = Pick<MoneyQuery, 'startTime' | 'endTime'>

/** The days that a list of money covers, and its totals. */
export function PeriodBar({ totals, onChange }: { totals: string; onChange: (period: Period) => void }) {
  return (
    <View>
      <DateRangePicker onChange={(start, end) => onChange(secondsOfDays(start, end))} />
      <View style={styles.totals}>
        <AppText trim={false} style={styles.text}>
          {totals}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  totals: { height: w1(34), alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: w1(16) },
  text: { ...type.note, color: colors.muted },
})
