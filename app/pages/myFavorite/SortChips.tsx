import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

interface Props<Order extends string> {
  /** The name of each order. */
  orders: Partial<Record<Order, string>>
  selected: Order
  onSelect: (order: Order) => void
}

/** The orders of a list as chips. */
export function SortChips<Order extends string>({ orders, selected, onSelect }: Props<Order>) {
  return (
    <View style={styles.chips}>
      {(Object.entries(orders) as [Order, string][]).map(([order, name]) => (
        <Press
          key={order}
          guard={0}
          data={order}
          onPress={onSelect}
          aria-selected={order === selected}
          style={[styles.chip, order === selected && styles.selected]}
        >
          <AppText style={[type.note, { color: order === selected ? colors.main : colors.muted }]}>
            {name}
          </AppText>
        </Press>
      ))}
    </View>
  )
}

/** The white bar over a list that holds its chips. */
export const filterBar = StyleSheet.create({
  bar: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
}).bar

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: w1(8) },
  chip: {
    height: w1(28),
    justifyContent: 'center',
    paddingHorizontal: w1(12),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.pill,
  },
  selected: { borderColor: 'transparent', backgroundColor: `${colors.main}1A` },
})
