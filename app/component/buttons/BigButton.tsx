import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { Press, type PressContract } from './Press'

const widths: Record<string, number> = { small: 100, middle: 160, large: 230, supLarge: 343 }

type Props<Data> = PressContract<Data> & {
  label?: string
  /** The width of the button. With any other word it fits the label. */
  type?: 'small' | 'middle' | 'large' | 'supLarge' | (string & {})
  height?: number
  backgroundColor?: string
  textColor?: string
  borderWidth?: number
  borderRadius?: number
  borderColor?: string
}

/** The main button of a page or a form. */
export function BigButton<Data>({
  label = '',
  type: size = 'supLarge',
  height = w1(44),
  backgroundColor = colors.main,
  textColor = colors.onMain,
  borderWidth = 0,
  borderRadius = 22,
  borderColor = colors.hint,
  ...contract
}: Props<Data>) {
  const width = widths[size] && w1(widths[size])
  const look = { width, height, backgroundColor, borderWidth, borderRadius, borderColor }
  return (
    <View style={styles.row}>
      <Press {...contract} once readsForm activeOpacity={0.85} style={[styles.button, look]}>
        <AppText style={[type.label, { color: textColor }]}>{label}</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingVertical: w1(16) },
  button: { alignItems: 'center', justifyContent: 'center' },
})
