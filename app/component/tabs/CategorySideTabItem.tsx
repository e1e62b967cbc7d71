import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const idleColor = '#858C96'

interface Props {
  /** `selcted` is true for the category whose content shows. */
  data?: { item: { name: string; note?: string; selcted?: boolean; [field: string]: any }; index: number }
  onPress?: (index: number) => void
}

/** A cell of the column of categories at the left of a list. */
export function CategorySideTabItem({ data, onPress }: Props) {
  if (!data) return null
  const { item, index } = data
  return (
    <Press
      guard={2000}
      activeOpacity={0.9}
      aria-selected={item.selcted}
      onPress={() => onPress?.(index)}
      style={[styles.cell, item.selcted && styles.selected]}
    >
      <View style={[styles.box, item.selcted && styles.marked]}>
        <AppText numberOfLines={1} style={[styles.name, item.selcted && styles.selectedName]}>
          {item.name}
        </AppText>
        {item.note ? (
          <AppText style={[styles.name, item.selcted && styles.selectedName]}>{item.note}</AppText>
        ) : null}
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  cell: {
    width: w1(84),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  selected: {
    backgroundColor: colors.page,
    borderTopRightRadius: 3,
    borderBottomRightRadius: 3,
    boxShadow: '0px 1px 2px rgba(0, 0, 0, 0.16)',
  },
  box: { width: w1(75), alignItems: 'center' },
  marked: { borderLeftWidth: 2, borderColor: colors.main },
  name: { fontSize: 12, color: idleColor },
  selectedName: { color: colors.main },
})
