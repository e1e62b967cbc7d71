import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { UNKNOWN } from '../../../core/utils/money'

/** A figure of a record that may not have been loaded. What a loaded one leaves out is 0. */
export const knownFigure = (record: object | undefined, figure = 0): number | string =>
  record ? figure : UNKNOWN

interface Props {
  label: string
  /** A missing number, or NaN, shows as 0. */
  value?: number | string
  unit?: string
  color?: string
}

/** A number with its label under it. A screen reader says the label first. */
export function Figure({ label, value, unit, color = colors.title }: Props) {
  return (
    <View style={styles.figure}>
      <AppText numberOfLines={1} style={styles.label}>
        {label}
      </AppText>
      <AppText numberOfLines={1} style={[styles.value, { color }]}>
        {typeof value === 'string' ? value : value || 0}
        {unit && <AppText style={styles.unit}> {unit}</AppText>}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  figure: {
    flex: 1,
    flexDirection: 'column-reverse',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: w1(4),
  },
  value: { fontSize: 20, lineHeight: 28, fontWeight: '700' },
  unit: { fontSize: 12, fontWeight: '400', color: colors.muted },
  label: { ...type.note, color: colors.muted },
})
