import { StyleSheet, View } from 'react-native'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { w1 } from '../../../component/screenScale'
import { radius } from '../../../component/theme'

/** The check mark of a row. A `blocked` row cannot be chosen. */
export type Mark = 'on' | 'off' | 'blocked'

export function PickMark({ mark }: { mark: Mark }) {
  return mark === 'blocked' ? (
    <View style={styles.blocked} />
  ) : (
    <SelectedMark size={w1(20)} selected={mark === 'on'} />
  )
}

/** The accessibility props of a row with this mark. */
export const checkboxProps = (mark?: Mark) =>
  mark ? ({ accessibilityRole: 'checkbox', 'aria-checked': mark === 'on' } as const) : {}

const blockedColor = '#D9DCE1'

const styles = StyleSheet.create({
  blocked: { width: w1(20), height: w1(20), borderRadius: radius.pill, backgroundColor: blockedColor },
})
