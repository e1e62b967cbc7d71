import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { UNKNOWN } from '../../core/utils/money'
import { look } from '../frame/look'

export type Figure = [label: string, value: string | number | undefined, unit?: string]

interface Props {
  rows: Figure[][]
  /** Large blue values. */
  strong?: boolean
  /** False until the values have been loaded. */
  isKnown?: boolean
}

export const FIGURE_ROW = 53

/** Values under their labels. A short row keeps the columns of the longest. */
export function FigureGrid({ rows, strong, isKnown = true }: Props) {
  const width = `${100 / Math.max(...rows.map(row => row.length))}%` as const
  return rows.map(row => (
    <View key={row[0][0]} style={[styles.row, strong && styles.tall]}>
      {row.map(([label, value = 0, unit]) => (
        <View key={label} testID={label} style={[styles.cell, { width }]}>
          <AppText style={look.note}>{label}</AppText>
          <AppText numberOfLines={1} style={strong ? styles.strong : type.title}>
            {isKnown ? value : UNKNOWN}
            {unit && (
              <AppText trim={false} style={strong ? styles.strongUnit : look.note}>{` ${unit}`}</AppText>
            )}
          </AppText>
        </View>
      ))}
    </View>
  ))
}

const styles = StyleSheet.create({
  row: { height: w1(FIGURE_ROW), flexDirection: 'row', alignItems: 'center' },
  tall: { height: w1(62) },
  cell: { alignItems: 'center', gap: w1(2) },
  strong: { ...type.heading, color: colors.main },
  strongUnit: { ...type.body, color: colors.main },
})
