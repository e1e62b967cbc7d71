import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { look } from '../look'
import type { OrderState } from './salesQueries'

const STATES = [
  ['ing', '进行中'],
  ['ed', '已完成'],
] as const

export function OrderStateChips({
  value,
  onChange,
}: {
  value: OrderState
  onChange: (state: OrderState) => void
}) {
  return (
    <View style={look.row}>
      {STATES.map(([state, name]) => (
        <Press
          key={state}
          guard={0}
          aria-selected={state === value}
          onPress={() => onChange(state)}
          style={[styles.chip, state === value && styles.chosen]}
        >
          <AppText style={[look.note, state === value && styles.chosenText]}>{name}</AppText>
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  chip: {
    width: w1(72),
    alignItems: 'center',
    paddingVertical: w1(5),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  chosen: { backgroundColor: colors.main },
  chosenText: { color: colors.onMain },
})
