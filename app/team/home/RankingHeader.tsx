import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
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
  onPress,
  onPeriod,
}: {
  text?: string
  /** Called after a tap on the text. */
  onPress?: () => void
  onPeriod: (bounds: Bounds) => void
}) {
  return (
    <View style={[look.conditions, styles.line]}>
      <Press onPress={onPress} hitSlop={8} style={look.fill}>
        <AppText style={[look.note, onPress && { color: colors.main }]}>{text}</AppText>
      </Press>
      <DateRangeBar onChange={(start, end) => onPeriod(boundsOf(start, end))} />
    </View>
  )
}

const styles = StyleSheet.create({ line: { height: w1(26), borderTopWidth: 0.6, borderColor: colors.line } })
