/*
 * Draws a label in one of two colour sets, either filled or outlined. `colorType` picks the set
 * and `other` picks the look, while the rest of the properties pass through to `Press`. It keeps
 * no state: the owner switches it by passing another `colorType`.
 */
import { StyleSheet, View } from 'react-native'
import { Press, type PressContract } from '../buttons/Press'
import { w, w1 } from '../screenScale'
import { multiStateConfig } from '../states/multiStateConfig'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

type Props<Data> = PressContract<Data> & {
  label?: string
  /** The first set of colours, or the second. */
  colorType?: boolean
  /** Outlined, not filled. */
  other?: boolean
  /**
   * The two backgrounds count only for the filled look; an outlined button has the surface colour.
   */
  backgroundColor?: string
  backgroundColor1?: string
  borderColor?: string
  borderColor1?: string
  /**
   * Zero counts as not given, so the corners then get a radius of 3.
   */
  borderRadius?: number
  tWidth?: number
}

/** A small label button with two states. */
export function ToggleButton<Data>({
  label = '',
  colorType = true,
  other = false,
  backgroundColor = colors.main,
  backgroundColor1 = colors.hint,
  borderColor = colors.main,
  borderColor1 = colors.hint,
  borderRadius,
  tWidth = multiStateConfig.window.width / 4,
  ...contract
}: Props<Data>) {
  // Colours the label as well as the edge when the button is outlined.
  const border = colorType ? borderColor : borderColor1
  const look = other
    ? { backgroundColor: colors.surface, borderWidth: 1, borderColor: border }
    : { backgroundColor: colorType ? backgroundColor : backgroundColor1 }
  return (
    <View style={[styles.cell, { height: w(140) }]}>
      <Press {...contract} style={[styles.button, look, { width: tWidth, borderRadius: borderRadius || 3 }]}>
        <AppText style={[styles.label, { color: other ? border : colors.onMain }]}>{label}</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { padding: w1(6), alignItems: 'center', justifyContent: 'center' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 12, paddingVertical: w1(6) },
})
