import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'

const lightLineColor = '#FFFFFF4D'

interface Props {
  figures: [label: string, value: string | number][]
  /** Light text, for a ground in the main colour. */
  light?: boolean
}

/** Figures side by side, each over its label. A screen reader says the label first. */
export function Figures({ figures, light = false }: Props) {
  return (
    <View style={styles.row}>
      {figures.map(([label, value], place) => (
        <Fragment key={label}>
          {place > 0 && <View style={[styles.line, light && styles.lightLine]} />}
          <View testID={label} accessible accessibilityRole="text" style={styles.figure}>
            <AppText style={[styles.label, light && styles.lightLabel]}>{label}</AppText>
            <AppText
              numberOfLines={1}
              style={light ? [styles.lightValue, String(value).length > 7 && styles.long] : type.title}
            >
              {value}
            </AppText>
          </View>
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  figure: { flex: 1, flexDirection: 'column-reverse', alignItems: 'center', gap: w1(2) },
  line: { width: 1, height: w1(24), backgroundColor: colors.line },
  lightLine: { backgroundColor: lightLineColor },
  lightValue: { fontSize: 24, lineHeight: 32, fontWeight: '600', color: colors.onMain },
  long: { fontSize: 19 },
  label: { fontSize: 11, color: colors.muted },
  lightLabel: { color: colors.onMainMuted },
})
