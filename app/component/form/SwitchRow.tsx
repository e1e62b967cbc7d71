import { StyleSheet, View } from 'react-native'
import type { Flag } from '../../core/types/basics'
import { SwitchButton } from '../inputs/SwitchButton'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { type } from '../theme'

interface Props {
  title: string
  state: Flag
  /** It may return a promise: see `SwitchButton`. */
  onChange: (state: Flag) => unknown
}

/** A row of a card that is on or off. */
export function SwitchRow({ title, state, onChange }: Props) {
  return (
    <View style={styles.row}>
      <AppText style={type.body}>{title}</AppText>
      <SwitchButton label={title} state={state} onCheckChangeListener={isOn => onChange(isOn ? 1 : 0)} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
})
