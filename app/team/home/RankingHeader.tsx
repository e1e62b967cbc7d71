import { StyleSheet, View } from 'react-native'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { Bounds } from '../calls'
import { boundsOf } from '../lists'
import { look } from '../look'

/** The line above the two rankings of the team's home. */
export function RankingHeader({
  text = '',
  onPeriod,
}: {
  text?: string
  onPeriod: (bounds: Bounds) => void
}) {
  return (
    <View style={[look.conditions, styles.line]}>
      <AppText style={[look.note, look.fill]}>{text}</AppText>
      <DateRangeBar tiemBack={(start, end) => onPeriod(boundsOf(start, end))} />
    </View>
  )
}

const styles = StyleSheet.create({ line: { height: w1(26), borderTopWidth: 0.6, borderColor: colors.line } })
